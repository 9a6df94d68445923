/*
 * Takes the calls that a battle makes to its screens and keeps them as plain values instead of
 * drawing. Switches end up as flags in one record, counters hold the last value, and marks, damage
 * numbers and screen names pile up in lists. Tests read these back through `screens`. The nodes
 * are real ones, because code such as `aimAt` asks where the crosshair is.
 */
import { Node2D } from '../../../../engine/flat/Node2D.ts';
import { stage } from '../../../../engine/stage/stage.ts';
import type { BattleHud } from '../outside/BattleHud.ts';
import type { BattleScreens, HealthBar } from '../outside/BattleScreens.ts';
import type { ScopeArrow } from '../roster/arrows.ts';

/** A display that nobody sees. It remembers what it was told last. */
export class QuietHud implements BattleHud {
  readonly miaoRoot = new Node2D();
  readonly miaoZhunJing = new Node2D();
  readonly zhunXing = new Node2D();
  readonly xtRoot = new Node2D();
  readonly xtMask = new Node2D();
  readonly zhiyin3 = new Node2D();
  songKaiTween: unknown = null;
  /** What the screen would show: `3/5`, shells left, the last mark. */
  counter = '';
  shells = 0;
  health = 0;
  /**
   * In the order they came, repeats included.
   */
  marks: number[] = [];
  /** Layers and buttons by the calls that switch them. */
  readonly shown: Record<string, boolean> = {};
  /**
   * Taken from the stage once, when the display is made; a later change of the stage's size
   * doesn't move it.
   */
  private readonly middle = { x: stage.width / 2, y: stage.height / 2 };

  constructor() {
    for (const node of [this.miaoZhunJing, this.zhunXing]) node.position.copyFrom(this.middle);
    this.miaoRoot.addChild(this.miaoZhunJing);
    this.xtRoot.width = 200;
  }

  gameStartAction(): void {}
  /**
   * The switches written as arrow fields keep their `this` even when they are handed on as bare
   * functions.
   */
  showReadyUI = (on: boolean) => this.show('ready', on);
  foreverUiShow(on: boolean): void {
    this.fireButUiShow(on);
    this.zhunXingUiShow(on);
  }
  showLevelUI = (on: boolean) => this.show('level', on);
  xtShow = (on: boolean) => this.show('health', on);
  showGameGoldUI = (on: boolean) => this.show('gold', on);
  kaishiyouxiqian = (on: boolean) => this.show('shop', on);
  zhiyinshou1 = (on: boolean) => this.show('hand1', on);
  zhiyinshou2 = (on: boolean) => this.show('hand2', on);
  showCoverHint = (on: boolean) => this.show('cover', on);
  fireButUiShow = (on: boolean) => this.show('fire', on);
  zhunXingUiShow = (on: boolean) => this.show('crosshair', on);
  reloadRootShow = (on: boolean) => this.show('reload', on);
  reloadRootValue(): void {}
  loaded(): void {}
  refreshPlayerHealthUI({ healthValue }: { healthValue: number }): void {
    this.health = healthValue;
  }
  animBut(): void {}
  uiUpdate(): void {}

  createArrow(): ScopeArrow {
    const laid = { size: 0, row: 0, flares: 0 };
    // The arrow and its two functions share the one `laid` object. After two flares and `lay(3,
    // 1)` it reads size 3, row 1, flares 2, since laying leaves the flares alone.
    const arrow = Object.assign(new Node2D(), {
      laid,
      flare: () => void laid.flares++,
      lay: (size: number, row: number) => void Object.assign(laid, { size, row }),
    });
    arrow.position.copyFrom(this.middle);
    arrow.alpha = 0;
    return this.miaoRoot.addChild(arrow);
  }
  npcNumUi(left: number, total: number): void {
    this.counter = `${left}/${total}`;
  }
  addZidan(count: number): void {
    this.shells = count;
  }
  seeDefeat(): void {}
  hitUi(index: number): void {
    this.marks.push(index);
  }
  miaoZhunAnXia(): void {
    this.foreverUiShow(false);
    this.show('scope', true);
  }
  /**
   * Turns off only the scope. The fire button and crosshair that `miaoZhunAnXia` hid stay hidden
   * until somebody shows them again.
   */
  miaoZhunLiKai(): void {
    this.show('scope', false);
  }

  private show(what: string, on: boolean): void {
    // A switch that was never touched is missing from the record, so it reads `undefined` and not
    // `false`.
    this.shown[what] = on;
  }
}

/** All screens of a battle that is played without any. */
export class QuietScreens implements BattleScreens {
  gameUI = new QuietHud();
  pushUI = null;
  shopUI = null;
  /** Names of the screens that were asked for. */
  readonly opened: string[] = [];
  /** Damage numbers that rose from enemies, and wounds of others. */
  readonly numbers: number[] = [];
  readonly wounds: number[] = [];

  /**
   * Only notes the name. No panel is made, and `pushUI` and `shopUI` stay null.
   */
  ShowUIPanel(name: string): void {
    this.opened.push(name);
  }
  createHitBloodUI(): HealthBar {
    const strips = ['bg', 'red', 'orange', 'boosBg', 'red1', 'orange1'];
    // The strips are properties of the bar, not its children. They are made from a list of names,
    // which the compiler can't match to `HealthBar`, hence the cast below.
    const bar = Object.assign(new Node2D(), Object.fromEntries(strips.map((name) => [name, new Node2D()])));
    bar.visible = false;
    return bar as unknown as HealthBar;
  }
  /**
   * The place is dropped; the values keep the order in which they rose.
   */
  showHitValueUI(_at: unknown, value: number): void {
    this.numbers.push(value);
  }
  showWoundUI(_at: unknown, value: number): void {
    this.wounds.push(value);
  }
}
