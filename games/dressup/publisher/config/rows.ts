import { recordOf } from './values.ts';

/** Another game that the publisher offers, as its servers and its client describe it. */
export type ExportRow = Readonly<Record<string, unknown>>;

const textOf = (...values: unknown[]): string =>
  values.find((value): value is string => typeof value === 'string' && value !== '') ?? '';

/** Its picture, which may be missing. */
export const pictureOf = (row: ExportRow): string => textOf(row.link_img, row.app_icon);
export const nameOf = (row: ExportRow): string => textOf(row.link_name, row.app_title);

/** The rows of a list that came from outside; what is no row is left out. */
export const readRows = (list: unknown): ExportRow[] =>
  Array.isArray(list) ? list.filter((row) => Object.keys(recordOf(row)).length > 0) : [];

/** Repeats a list from its beginning until it has that length; one that is longer stays whole. */
export function addListLength<Row>(list: readonly Row[] | undefined, length = 30): Row[] {
  const rows = [...(list ?? [])];
  if (!list || list.length === 0) return rows;
  while (rows.length < length) rows.push(list[rows.length % list.length]!);
  return rows;
}
