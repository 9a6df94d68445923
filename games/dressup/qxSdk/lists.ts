import { UtilArray } from '../../../common/toolkit/UtilArray.ts';
import { type ExportRow, readRows } from '../publisher/config/rows.ts';
import { recordOf } from '../publisher/config/values.ts';
import type { ExportEntry, ExportLists } from './Client.ts';

/** Where WeChat's server has the list for each place. */
const POSITIONS = {
  more: 'position-1',
  promotion: 'position-2',
  indexFloat: 'position-3',
  banner: 'position-4',
  indexLeft: 'position-7',
  gameFloat: 'position-8',
  endPage: 'position-9',
  indexLeftFloat: 'position-11',
  backAd: 'position-12',
  iosLinkAd: 'position-13',
} satisfies Record<keyof ExportLists, string>;

/** The rows of a list in random order. */
function shuffled(list: unknown): ExportRow[] {
  const rows = readRows(list);
  new UtilArray().randomArray(rows);
  return rows;
}

/** All ten lists; those that the server has left out are empty. */
export function listsByPosition(data: unknown): ExportLists {
  const lists = recordOf(data);
  return Object.fromEntries(
    Object.entries(POSITIONS).map(([name, position]) => [name, shuffled(lists[position])]),
  );
}

/** One list. Its games also get the names by which screens and jumps know what they need. */
export function promotionList(
  data: unknown,
  more: (row: ExportRow) => ExportEntry = () => ({}),
): ExportLists {
  const promotion = shuffled(data).map((row) => ({
    ...row,
    app_icon: String(row.link_img ?? ''),
    app_title: String(row.link_name ?? ''),
    app_desc: String(row.link_des ?? ''),
    link_id: row.id,
    pkg_name: row.link_page,
    path: row.link_path,
    ...more(row),
  }));
  return { promotion };
}
