import type { OnProgress } from './ResLoad.ts';
import type { ResLoadItem } from './ResLoadItem.ts';

type OnItem = (item: ResLoadItem) => void;

/** Loads items strictly one after another, for steps that build on each other. */
export class ResLoadGroup {
  /** `onProgress` hears the share of the whole group. */
  static load(
    items: readonly ResLoadItem[],
    onCompleted?: () => void,
    onProgress?: OnProgress,
    onItemCom?: OnItem,
  ): void {
    if (items.length === 0) {
      onCompleted?.();
      onProgress?.(1);
    } else inTurn([...items], onProgress, onItemCom).then(onCompleted);
  }

  static loadAsync(
    items: readonly ResLoadItem[],
    onProgress?: OnProgress,
    onItemCom?: OnItem,
  ): Promise<void> {
    return new Promise((done) => ResLoadGroup.load(items, done, onProgress, onItemCom));
  }
}

async function inTurn(items: ResLoadItem[], onProgress?: OnProgress, onItemCom?: OnItem): Promise<void> {
  for (const [done, item] of items.entries()) {
    await item.loadAsync((share) => onProgress?.((done + share) / items.length));
    onItemCom?.(item);
  }
}
