import { SdkNativeUtils } from '../../../../sdk/index.ts';
import { UnlockType } from '../../tables/kinds.ts';

/** A heading of the shop's list, with the items below it: from the first up to, but without, the end. */
export interface Section {
  header: string;
  from: number;
  end: number;
  /** What the heading says; those of the daily prizes show their cup instead. */
  title?: string;
  total: number;
}

/** A skin that some phones' stores don't allow. */
const KEPT_BACK = 22;

/** The prizes of the four daily cups, three each. */
function cups(first: number): Section[] {
  return ['store_com_lan', 'store_com_cheng', 'store_com_hui', 'store_com_lv'].map((header, cup) => ({
    header,
    from: first + 3 * cup,
    end: first + 3 * cup + 3,
    total: 3,
  }));
}

const SECTIONS: Record<UnlockType, Section[]> = {
  [UnlockType.StoreIndex]: [
    { header: 'store_com_jp', from: 27, end: 43, total: 16 },
    { header: 'store_com_zi', from: 0, end: 15, title: '皮肤', total: 15 },
    ...cups(15),
  ],
  [UnlockType.DanceIndex]: [{ header: 'store_com_zi', from: 0, end: 8, title: '特效', total: 8 }, ...cups(8)],
  [UnlockType.StoreType]: [
    { header: 'store_com_zi', from: 0, end: 15, title: '喷漆', total: 15 },
    ...cups(15),
  ],
};

export function sectionsOf(kind: UnlockType): Section[] {
  return SECTIONS[kind].map((section) =>
    isKeptBack(kind, KEPT_BACK) && section.from <= KEPT_BACK && KEPT_BACK < section.end
      ? { ...section, total: section.total - 1 }
      : section,
  );
}

export function isKeptBack(kind: UnlockType, index: number): boolean {
  return kind === UnlockType.StoreIndex && index === KEPT_BACK && SdkNativeUtils.isNative;
}
