import type { FederatedPointerEvent } from 'pixi.js';
import { Node2D } from '../../../engine/flat/Node2D.ts';
import { getScript } from '../../../engine/script/life.ts';
import { Script } from '../../../engine/script/Script.ts';
import { stage } from '../../../engine/stage/stage.ts';
import { followFinger } from '../../../engine/stage/touches.ts';
import { fillStage } from '../../core/panels/fillStage.ts';
import { makePrefab } from '../../core/services/prefabs.ts';
import { state } from '../../core/state.ts';
import { SdkCache } from '../../core/store/SdkCache.ts';
import type { SdkDebugMenu } from './SdkDebugMenu.ts';
import { FAKE_ADS, SAVE_CONFIG } from './stored.ts';

/** So many taps, each within this time of the last, open the way to the menu. */
const TAPS = 5;
const TAPS_WITHIN_MS = 1000;
/** A finger that has moved this far drags the key. */
const SLACK = 10;

/**
 * The testers' way to their menu: a key that nobody sees, and that takes no touch from the game below it.
 * It works only where the online record says so; elsewhere the first tap on it ends it.
 */
export class SdkDebugDev extends Script<Node2D> {
  /** The way is open: the next tap opens the menu. */
  isDebug = false;
  private touchNum = 0;
  private lastClickTime = Date.now();
  private button!: Node2D;
  private menu: SdkDebugMenu | undefined;

  override onAwake(): void {
    fillStage(this.owner);
    this.button = this.owner.part('btn', Node2D);
    stage.on('pointerdown', this.press, this);
    state._sdkDebugDev = this;
    if (!SdkCache.getItem(SAVE_CONFIG, false)) return;
    this.isDebug = true;
    this.isSetShow = true;
    state._isShenhe = false;
    state.isFakeAd = SdkCache.getItem(FAKE_ADS, false);
  }

  override onDestroy(): void {
    stage.off('pointerdown', this.press, this);
    if (state._sdkDebugDev === this) state._sdkDebugDev = undefined;
  }

  /** A mark on the key says that it opens the menu. */
  private set isSetShow(on: boolean) {
    this.button.part('set', Node2D).visible = on;
  }

  private press({ pointerId, global }: FederatedPointerEvent): void {
    if (!this.button.covers(global)) return;
    const start = global.clone();
    const place = this.button.position.clone();
    const way = { x: 0, y: 0 };
    followFinger(pointerId, {
      move: ({ global: now }) => {
        Object.assign(way, { x: now.x - start.x, y: now.y - start.y });
        this.button.position.set(place.x + way.x, place.y + way.y);
      },
      up: () => {
        if (Math.hypot(way.x, way.y) >= SLACK) return;
        this.button.position.copyFrom(place);
        this.tap();
      },
    });
  }

  private tap(): void {
    if (state.isLog !== 1) this.owner.destroy();
    else if (this.isDebug) void this.openMenu();
    else this.count();
  }

  private count(): void {
    const now = Date.now();
    this.touchNum = now - this.lastClickTime <= TAPS_WITHIN_MS ? this.touchNum + 1 : 1;
    this.lastClickTime = now;
    if (this.touchNum < TAPS) return;
    this.touchNum = 0;
    this.isDebug = true;
    this.isSetShow = true;
  }

  private async openMenu(): Promise<void> {
    this.isSetShow = false;
    this.menu ??= await this.makeMenu();
    if (this.menu) this.menu.owner.active = true;
  }

  private async makeMenu(): Promise<SdkDebugMenu | undefined> {
    const node = await makePrefab('sdkPref/sdk/SdkDebugMenu.json');
    if (!node || this.menu) return this.menu;
    const { SdkDebugMenu } = await import('./SdkDebugMenu.ts');
    const menu = getScript(node, SdkDebugMenu);
    if (menu) menu.left = (locked) => this.closeMenu(locked);
    this.owner.addChild(node);
    return menu;
  }

  private closeMenu(locked: boolean): void {
    if (this.menu) this.menu.owner.active = false;
    this.isDebug = !locked;
    this.isSetShow = !locked;
  }
}
