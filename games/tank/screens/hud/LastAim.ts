import type { PointData } from 'pixi.js';
import { Vector3 } from 'three';
import type { Node2D } from '../../../../engine/flat/Node2D.ts';
import { clock } from '../../../../engine/time/Clock.ts';
import { turnOf } from '../../../../engine/world/turns.ts';
import { comeBack } from '../../battle/aim/drag.ts';
import { SceneHub } from '../../scene/SceneHub.ts';

/** A thumb that stays within so many pixels for so many ticks aims at something. */
const STILL = 16;
const HOLDS = 9;
/** Milliseconds until the view is back there: as long as the scope takes to go down. */
const LOOKS_BACK = 250;

/** Remembers what the player aims at: a thumb that slides from there to the way out turns the view along. */
export class LastAim {
  /** Where the thumb rests, and since when. */
  private spot: PointData = { x: 0, y: 0 };
  private since = 0;
  /** How the view was turned when it last rested. */
  private turned = new Vector3();

  constructor(private readonly hud: { readonly fanHuiBut: Node2D }) {}

  /** A finger has come down. */
  begin({ x, y }: PointData): void {
    this.spot = { x, y };
    this.since = clock.frame;
    this.turned = turnOf(SceneHub.mainCameraTranslate);
  }

  /** The finger has moved, and is about to turn the view. */
  follow({ x, y }: PointData): void {
    const { spot } = this;
    if (Math.hypot(x - spot.x, y - spot.y) < STILL) return;
    // On the way out nobody aims.
    const hasAimed = clock.frame - this.since >= HOLDS && !this.hud.fanHuiBut.covers(spot);
    if (hasAimed) this.turned = turnOf(SceneHub.mainCameraTranslate);
    this.spot = { x, y };
    this.since = clock.frame;
  }

  lookBack(): void {
    comeBack(SceneHub.mainCameraTranslate, this.turned, LOOKS_BACK);
  }
}
