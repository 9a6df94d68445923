import { _ConstConfig } from './_ConstConfig.ts';
import { type OnProgress, ResLoad } from './ResLoad.ts';

/** A file and what it holds. */
export type TypedUrl = { url: string; type: 'buffer' | 'image' };

/** The files of one package of screens. */
export class PUIPack {
  /** `packPath` has no extension. `atliasCount` counts the pictures after the first; -1 is no picture at all. */
  constructor(
    readonly packPath: string,
    readonly atliasCount = -1,
  ) {}

  /** Adds the package's files to the list. */
  getResURL(list: TypedUrl[]): void {
    list.push({ url: `${this.packPath}.${_ConstConfig.PUI.packageFileExtension}`, type: 'buffer' });
    for (let page = 0; page <= this.atliasCount; page++) {
      const name = page === 0 ? '_atlas0' : `_atlas0_${page}`;
      list.push({ url: `${this.packPath}${name}.png`, type: 'image' });
    }
  }

  asyncLoad(onProgress?: OnProgress): Promise<void> {
    const files: TypedUrl[] = [];
    this.getResURL(files);
    return ResLoad.Load2DAsync(
      files.map(({ url }) => url),
      onProgress,
    );
  }
}
