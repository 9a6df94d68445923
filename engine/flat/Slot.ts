import { Node2D } from './Node2D.ts';
import { Picture } from './Picture.ts';

/** Shows what its address names: an item of a UI package, a picture file, or a picture of the web. */
export class Slot extends Node2D {
  private readonly picture = new Picture();
  private fitting: 'fit' | 'fill' | 'free' = 'fit';

  constructor() {
    super();
    this.addPart(this.picture);
    this.picture.onFit = () => this.arrange();
  }

  /** Name of a package item, path or web address; empty for nothing. */
  get url(): string {
    return this.picture.skin;
  }
  set url(url: string) {
    this.picture.skin = url;
    this.arrange();
  }

  /** `fit`: whole and in proportion, in the middle; `fill`: stretched to the slot; `free`: in its own size. */
  get fit(): 'fit' | 'fill' | 'free' {
    return this.fitting;
  }
  set fit(fit: 'fit' | 'fill' | 'free') {
    this.fitting = fit;
    this.arrange();
  }

  protected override get naturalWidth(): number {
    return this.picture.texture.width;
  }
  protected override get naturalHeight(): number {
    return this.picture.texture.height;
  }

  protected override onResize(): void {
    this.arrange();
    super.onResize();
  }

  private arrange(): void {
    const { picture, width, height, fitting } = this;
    picture.resize(null, null);
    if (picture.width === 0 || picture.height === 0) return;
    if (fitting === 'fill') picture.resize(width, height);
    else if (fitting === 'fit') {
      const scale = Math.min(width / picture.width, height / picture.height);
      picture.resize(picture.width * scale, picture.height * scale);
    }
    picture.position.set((width - picture.width) / 2, (height - picture.height) / 2);
  }
}
