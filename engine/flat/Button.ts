import type { FederatedPointerEvent } from 'pixi.js';
import { followFinger } from '../stage/touches.ts';
import { clock } from '../time/Clock.ts';
import { Tweens } from '../time/Tweens.ts';
import type { ButtonFace } from './description.ts';
import { Label } from './Label.ts';
import { Node2D } from './Node2D.ts';
import { Panel } from './Panel.ts';
import { Picture } from './Picture.ts';

const PRESS_MS = 60;
const RELEASE_MS = 120;
/** How large a released button becomes for a moment. */
const SWELL = 1.04;
/** How small a pressed button without a picture for it becomes. */
const SQUEEZE = 0.94;
/** How far the face of a pressed button sinks, for the height that the pictures have. */
const SINK = 6;
const FULL_HEIGHT = 132;
const OFF_TEXT = '#414B66';
const OFF_TINT = 0xb4bccb;

/** How buttons move under fingers, apart from the screens' tweens: neither of the two stops the other. */
const presses = new Tweens();
clock.every('screen', (delta) => presses.advance(delta));

/** A button. It moves under the finger by itself; `selected` changes only when the game says so. */
export class Button extends Panel {
  private readonly picture = new Picture();
  private skins: ButtonFace = { skin: '' };
  private pressed = false;
  private chosen = false;
  private working = true;
  private titleLooks: { color: string; outline: Label['outline'] } | null = null;
  private swelling = 1;
  private sinking = 0;

  constructor() {
    super();
    this.addPart(this.picture);
    this.touch = 'solid';
    this.middle = 'origin';
    this.cursor = 'pointer';
    this.on('pointerdown', this.press, this);
    this.on('pointerupoutside', this.release, this);
  }

  /** The pictures of its states. */
  get face(): ButtonFace {
    return this.skins;
  }
  set face(face: ButtonFace) {
    this.skins = face;
    this.picture.slice = face.slice ?? null;
    this.show();
  }

  /** Text of its child `title`. */
  get title(): string {
    return this.titleLabel?.text ?? '';
  }
  set title(title: string | number) {
    if (this.titleLabel) this.titleLabel.text = title;
  }

  get selected(): boolean {
    return this.chosen;
  }
  set selected(selected: boolean) {
    this.chosen = selected;
    this.show();
  }

  /** A button that is not enabled looks so and takes no taps, and lets none through. */
  get enabled(): boolean {
    return this.working;
  }
  set enabled(enabled: boolean) {
    if (enabled === this.working) return;
    this.release();
    this.working = enabled;
    this.eventMode = enabled ? 'static' : 'passive';
    this.cursor = enabled ? 'pointer' : 'default';
    this.dimTitle(!enabled);
    this.show();
  }

  /** Grows and shrinks the button, on top of whatever scale the game gives it meanwhile. */
  get swell(): number {
    return this.swelling;
  }
  set swell(swell: number) {
    this.swelling = swell;
    this._onUpdate();
  }

  override updateLocalTransform(): void {
    const scale = this._scale;
    const { _x, _y } = scale;
    // Past the setters: for everybody else the scale stays what it is.
    scale._x *= this.swelling;
    scale._y *= this.swelling;
    super.updateLocalTransform();
    scale._x = _x;
    scale._y = _y;
  }

  /** How far what stands on the button is sunk with its face. */
  get sink(): number {
    return this.sinking;
  }
  set sink(sink: number) {
    for (const child of this.children) {
      if (child instanceof Node2D && child !== this.picture) child.shiftY += sink - this.sinking;
    }
    this.sinking = sink;
  }

  protected override get naturalWidth(): number {
    return this.picture?.width ?? 0;
  }
  protected override get naturalHeight(): number {
    return this.picture?.height ?? 0;
  }

  protected override onResize(): void {
    this.picture.resize(this.hasWidth ? this.width : null, this.hasHeight ? this.height : null);
    super.onResize();
  }

  private get titleLabel(): Label | undefined {
    const label = this.child('title');
    return label instanceof Label ? label : undefined;
  }

  private press(event: FederatedPointerEvent): void {
    if (this.pressed) return;
    // Its own tap may take the button off the stage, where it would hear no more of the finger.
    followFinger(event.pointerId, { up: () => this.release() });
    this.pressed = true;
    presses.stop(this);
    this.show();
    const goal = this.face.down
      ? { sink: SINK * Math.min(1, this.height / FULL_HEIGHT), swell: 1 }
      : { swell: SQUEEZE };
    presses.to<Button>(this, goal, PRESS_MS, { ease: 'quadOut' });
  }

  private release(): void {
    if (!this.pressed) return;
    this.pressed = false;
    presses.stop(this);
    this.show();
    presses.to<Button>(this, { sink: 0, swell: SWELL }, RELEASE_MS / 2, {
      ease: 'quadOut',
      done: () => presses.to<Button>(this, { swell: 1 }, RELEASE_MS / 2, { ease: 'quadInOut' }),
    });
  }

  private show(): void {
    const { skin, down, off, selected } = this.face;
    const lit = this.chosen ? (selected ?? skin) : skin;
    this.picture.skin = !this.working ? (off ?? lit) : this.pressed ? (down ?? lit) : lit;
    this.tint = this.working || off ? 0xffffff : OFF_TINT;
  }

  private dimTitle(off: boolean): void {
    const label = this.titleLabel;
    if (!label) return;
    if (off) {
      this.titleLooks = { color: label.color, outline: label.outline };
      label.dress({ color: OFF_TEXT, outline: null });
    } else if (this.titleLooks) label.dress(this.titleLooks);
  }
}
