import { NineSliceSprite, Sprite, Texture } from 'pixi.js';
import { Node2D } from './Node2D.ts';
import { fetchSkin, type Skin, type Slice, skinNamed } from './skins.ts';

/** A sprite: a picture, stretched to the node's size; with `slice` its borders keep theirs (nine-slice). */
export class Picture extends Node2D {
  /** Runs when the picture of the skin is there, which may be later than it was asked for. */
  onFit: (() => void) | null = null;

  private drawing: Sprite | NineSliceSprite = new Sprite();
  private skinName = '';
  private ownSlice: Slice | null = null;
  private skinSlice: Slice | null = null;

  constructor(skin = '') {
    super();
    this.addPart(this.drawing);
    this.skin = skin;
  }

  /** A path, or the name of an item in a UI package; empty for none. One that isn't loaded yet appears when it is. */
  get skin(): string {
    return this.skinName;
  }
  set skin(name: string) {
    if (name === this.skinName) return;
    this.skinName = name;
    const skin = name === '' ? { texture: Texture.EMPTY } : skinNamed(name);
    if (skin) this.wear(skin);
    else
      fetchSkin(name).then((late) => {
        if (!late || this.skinName !== name) return;
        this.wear(late);
        this.onFit?.();
      });
  }

  /** For pictures that no file holds, such as what a 3D camera sees. */
  get texture(): Texture {
    return this.drawing.texture;
  }
  set texture(texture: Texture) {
    this.skinName = '';
    this.wear({ texture });
  }

  /** Insets of the borders that keep their size; those of the skin unless set here. */
  get slice(): Slice | null {
    return this.ownSlice ?? this.skinSlice;
  }
  set slice(slice: Slice | null) {
    this.ownSlice = slice;
    this.draw();
  }

  /** Colours the picture alone, not what stands on it. */
  override get tint(): number {
    return this.drawing.tint;
  }
  override set tint(tint: number | string) {
    this.drawing.tint = tint;
  }

  protected override get naturalWidth(): number {
    return this.drawing.texture === Texture.EMPTY ? 0 : this.drawing.texture.width;
  }
  protected override get naturalHeight(): number {
    return this.drawing.texture === Texture.EMPTY ? 0 : this.drawing.texture.height;
  }

  protected override onResize(): void {
    this.draw();
    super.onResize();
  }

  private wear({ texture, slice }: Skin): void {
    if (texture === this.drawing.texture && (slice ?? null) === this.skinSlice) return;
    this.drawing.texture = texture;
    this.skinSlice = slice ?? null;
    this.onResize();
  }

  private draw(): void {
    const slice = this.slice;
    if ((slice !== null) !== this.drawing instanceof NineSliceSprite) this.swapDrawing(slice !== null);
    const { drawing, width, height } = this;
    const { texture } = drawing;
    drawing.visible = texture !== Texture.EMPTY && width > 0 && height > 0;
    if (!drawing.visible) return;
    if (slice && drawing instanceof NineSliceSprite) {
      [drawing.topHeight, drawing.rightWidth, drawing.bottomHeight, drawing.leftWidth] = slice;
      // A part drawn smaller than its picture gets smaller borders, too, or it would be all border.
      const scale = Math.min(1, width / texture.width, height / texture.height);
      drawing.setSize(width / scale, height / scale);
      drawing.scale.set(scale);
    } else drawing.scale.set(width / texture.width, height / texture.height);
  }

  private swapDrawing(sliced: boolean): void {
    const { texture, tint } = this.drawing;
    this.removePart(this.drawing);
    this.drawing = sliced ? new NineSliceSprite({ texture }) : new Sprite(texture);
    this.drawing.tint = tint;
    this.addPart(this.drawing);
  }
}
