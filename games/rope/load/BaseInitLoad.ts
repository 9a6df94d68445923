import { ConsoleEx } from '../tool/ConsoleEx.ts';
import { ResLoadGroup } from './ResLoadGroup.ts';
import type { ResLoadItem } from './ResLoadItem.ts';

/**
 * A load plan whose steps follow each other; a subclass fills in the steps. What needs nothing of another step
 * belongs into the same one, where files come side by side.
 */
export class BaseInitLoad {
  /** Prepares at once, before the fields of a subclass have their first values. */
  constructor() {
    this.init();
    this.loadBefore();
  }

  load(done?: () => void): void {
    console.log(...ConsoleEx.packCom('开始加载游戏初始化资源'));
    const completed = () => {
      console.log(...ConsoleEx.packCom('游戏加载完成'));
      this.loadCom();
      done?.();
    };
    ResLoadGroup.load(
      this.getLoadItems(),
      completed,
      (share) => this.loadPlan(share),
      (item) => this.loadItemsCom(item),
    );
  }

  loadAsync(): Promise<void> {
    return new Promise((done) => this.load(done));
  }

  protected init(): void {}

  /** The place to set paths right, before anything is loaded. */
  protected loadBefore(): void {}

  protected getLoadItems(): ResLoadItem[] {
    return [];
  }

  /** Hears the share of the whole plan that is done. */
  protected loadPlan(_share: number): void {}

  protected loadItemsCom(_item: ResLoadItem): void {}

  protected loadCom(): void {}
}
