import { EKeyResName } from './EKeyResName.ts';
import { KeyResManager } from './KeyResManager.ts';

const folder = (key: string) => KeyResManager.getResURL(key) ?? '';

/** Addresses of sounds, pictures and a part of a screen. */
export class ComResUrl {
  /** The bar of the win screen that multiplies the pay. */
  static readonly MULTIPLIER_BAR = 'endRectangles.json';

  static MusicURL(name: string): string {
    return `${folder(EKeyResName.music)}${name}.wav`;
  }

  static SoundURL(name: string): string {
    return `${folder(EKeyResName.sound)}wav/${name}.wav`;
  }

  /** The icon of a glove, watch or hook. */
  static IconURL(name: string): string {
    return `${folder(EKeyResName.icon)}${name}.png`;
  }

  static ImgURL(name: string, suffix = 'png'): string {
    return `${folder(EKeyResName.img)}${name}.${suffix}`;
  }

  /** The picture that a glove wears. */
  static SkinURL(name: string, suffix = 'png'): string {
    return `${folder(EKeyResName.skin)}${name}.${suffix}`;
  }
}
