import type { Object3D } from 'three';
import { loader } from '../../../engine/load/loader.ts';
import { makePrefab } from '../../../engine/world/prefabs.ts';
import { ConsoleEx } from '../tool/ConsoleEx.ts';
import { EResLoadModel } from './EResLoadModel.ts';

export type Urls = string | undefined | readonly (string | undefined)[];
export type OnProgress = (share: number) => void;

/** Brings files and hands out what they hold. Missing addresses in a list are left out. */
export class ResLoad {
  /**
   * `onCompleted` runs when the load has ended; at once if there was nothing to load. What could not be had is
   * missing from `GetRes` then, and the game goes on without. Prefabs and plain files load alike; `mode` says
   * for the reader what they are.
   */
  static Load(urls: Urls, _mode: EResLoadModel, onCompleted?: () => void, onProgress?: OnProgress): void {
    const paths = given(urls);
    if (paths.length === 0) {
      onCompleted?.();
      onProgress?.(1);
    } else loader.load(paths, { progress: onProgress, optional: true }).then(() => onCompleted?.());
  }

  static Load3D(urls: Urls, onCompleted?: () => void, onProgress?: OnProgress): void {
    ResLoad.Load(urls, EResLoadModel.D3, onCompleted, onProgress);
  }

  static Load2D(urls: Urls, onCompleted?: () => void, onProgress?: OnProgress): void {
    ResLoad.Load(urls, EResLoadModel.D2, onCompleted, onProgress);
  }

  /** Pledged. */
  static Load3DAsync(urls: Urls, onProgress?: OnProgress): Promise<void> {
    return new Promise((done) => ResLoad.Load3D(urls, done, onProgress));
  }

  static Load2DAsync(urls: Urls, onProgress?: OnProgress): Promise<void> {
    return new Promise((done) => ResLoad.Load2D(urls, done, onProgress));
  }

  /**
   * Brings files that belong to a level: the player is asked to try again when they can't be had. Where nobody
   * can play without them, that is all he can do.
   */
  static async Need(urls: Urls, onProgress?: OnProgress, isVital = false): Promise<void> {
    if (isVital) await loader.need(given(urls), onProgress);
    else await loader.load(given(urls), { progress: onProgress });
  }

  /** A new copy of a loaded prefab; with `noClone`, what any loaded file holds, shared by all who ask. */
  static GetRes(url: string | undefined): Object3D | undefined;
  static GetRes<Content>(url: string | undefined, noClone: true): Content | undefined;
  static GetRes(url = '', noClone = false): unknown {
    const content = loader.get(url);
    if (content === undefined) {
      console.error(...ConsoleEx.packError('资源尚未加载', url));
      return undefined;
    }
    if (noClone) return content;
    try {
      return makePrefab(url);
    } catch (error) {
      console.error(error);
      console.error(url);
      return undefined;
    }
  }

  static IsThere(url = ''): boolean {
    return loader.get(url) !== undefined;
  }

  /** Forgets a file that has been read for good. */
  static ClearRes(url: string): void {
    loader.forget(url);
  }
}

const given = (urls: Urls): string[] =>
  [urls].flat().filter((url): url is string => url !== undefined && url !== '');
