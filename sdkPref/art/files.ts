import type { Layout } from '../../engine/flat/description.ts';
import { isDressed } from './colours.ts';

/** Fields of a layout that name a picture. */
const PICTURES = new Set(['skin', 'url', 'down', 'off', 'selected']);

/** Layouts name the kit's parts; the SDK loads each part as a file of its own. */
export function partFile(part: string): string {
  return `${isDressed(part) ? 'kit' : 'toys'}/${part}@2x.png`;
}

/** The layout with the files of its parts, as it is when the SDK has loaded it. */
export function withFiles(layout: Layout): Layout {
  return JSON.parse(JSON.stringify(layout), (field, value) =>
    isPart(field, value) ? `sdkRes/${partFile(value)}` : value,
  ) as Layout;
}

/** The parts of the kit that layouts show. */
export function partsOf(layouts: Layout[]): string[] {
  const parts = new Set<string>();
  JSON.stringify(layouts, (field, value) => {
    if (isPart(field, value)) parts.add(value);
    return value;
  });
  return [...parts].sort();
}

function isPart(field: string, value: unknown): value is string {
  return PICTURES.has(field) && typeof value === 'string' && value !== '' && !value.includes('/');
}
