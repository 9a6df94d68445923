import type { EResLoadModel } from './EResLoadModel.ts';
import type { TypedUrl } from './PUIPack.ts';
import { type OnProgress, ResLoad } from './ResLoad.ts';

/** One step of a load plan: files that belong together, and what is done once they are there. */
export class ResLoadItem {
  constructor(
    private readonly m_res: string | readonly string[] | readonly TypedUrl[],
    private readonly m_loadModel: EResLoadModel,
    readonly key: string,
    private readonly m_comBack?: () => void,
  ) {}

  /** The item's own action runs before the caller's. */
  load(onCompleted?: () => void, onProgress?: OnProgress): void {
    const urls = [this.m_res].flat().map((file) => (typeof file === 'string' ? file : file.url));
    const completed = () => {
      this.m_comBack?.();
      onCompleted?.();
    };
    this.bring(urls, completed, onProgress);
  }

  loadAsync(onProgress?: OnProgress): Promise<void> {
    return new Promise((done) => this.load(done, onProgress));
  }

  protected bring(urls: string[], completed: () => void, onProgress?: OnProgress): void {
    ResLoad.Load(urls, this.m_loadModel, completed, onProgress);
  }
}
