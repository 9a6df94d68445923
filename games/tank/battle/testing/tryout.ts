/*
 * Runs one real level in the browser under a drawn lens. The steps wait for each other: the engine
 * starts, the level opens, and only then are lens, pointer and clock tied to it. Pointer events go
 * straight to the director, which does the aiming and firing.
 */
import { Graphics } from 'pixi.js';
import { Node2D } from '../../../../engine/flat/Node2D.ts';
import { stage } from '../../../../engine/stage/stage.ts';
import { startEngine } from '../../../../engine/stage/start.ts';
import { clock } from '../../../../engine/time/Clock.ts';
import { FULL_ZOOM } from '../aim/zoom.ts';
import type { LevelDirector } from '../LevelDirector.ts';
import { LevelActionState } from '../level/LevelActionState.ts';
import { openRealLevel } from './realLevel.ts';

// For developers: a battle with nothing over it but the lens. `?level=2` chooses the level. Press, drag, let go.

class Lens extends Node2D {
  constructor() {
    super();
    const { width, height } = stage;
    const [x, y] = [width / 2, height / 2];
    // The tint covers the stage except for a hole of radius 322. The blue ring, 36 wide around
    // radius 330, covers from 312 to 348 and so hides the edge of the hole.
    const drawing = new Graphics()
      .rect(0, 0, width, height)
      .fill({ color: 0x1c2755, alpha: 0.78 })
      .circle(x, y, 322)
      .cut()
      .circle(x, y, 330)
      .stroke({ width: 36, color: 0x1f7fd4 })
      .circle(x, y, 23)
      .stroke({ width: 4, color: 0xff4438 })
      .circle(x, y, 4)
      .fill(0xff4438);
    this.addPart(drawing);
    this.touch = 'none';
  }
}

await startEngine({ width: 720, height: 1280 });
/**
 * Without `level` in the address, level 1 opens.
 */
const number = Number(new URLSearchParams(location.search).get('level') ?? 1);
const { level } = await openRealLevel(number);
const lens = stage.addChild(new Lens());
stage.on('pointerdown', () => press(level));
stage.on('pointermove', () => level.touchMouseMove());
stage.on('pointerup', () => level.touchMouseUp());
clock.every('screen', () => {
  // The lens fades in as the camera moves forward: half of `FULL_ZOOM` gives 0.5, and it stops at
  // 1. It is hidden while the camera follows something.
  lens.alpha = level.levelCameraTrackNode ? 0 : Math.min(level.scene.mainCamera.position.z / FULL_ZOOM, 1);
});
Object.assign(globalThis, { level });

function press(battle: LevelDirector): void {
  // The first press both begins the battle and goes on to aim.
  if (battle.actionState === LevelActionState.WaitingForStart) battle.gameStart();
  // Already in the scope, a press starts a new drag instead of aiming afresh.
  if (battle.aimState === 1) return void battle.touchMouseDown();
  battle.tankAim();
  battle.cameraRotateData();
}
