import { MathUtils, type Object3D, Vector3 } from 'three';
import { chance } from '../../../../engine/random.ts';
import { getScript, isActive } from '../../../../engine/script/life.ts';
import { stage } from '../../../../engine/stage/stage.ts';
import { castRayAll } from '../../../../engine/world/rays.ts';
import { toStagePoint } from '../../../../engine/world/view.ts';
import { stopsShells } from '../../battle/aim/sight.ts';
import { EnemyFlyingSoldier } from '../../battle/enemies/EnemyFlyingSoldier.ts';
import { Move } from '../../battle/enemies/shared/path.ts';
import type { LevelDirector } from '../../battle/LevelDirector.ts';
import type { UnitTypeTag } from '../../battle/roster/families.ts';
import { tagOf, unitBehind } from '../../battle/roster/trace.ts';
import { placeOf } from '../../battle/space.ts';

import { isInPicture } from './Sightings.ts';

/** How somebody plays. Times are in seconds, ways in pixels of the stage. */
export interface Habits {
  /** Until he has found his next target. */
  thinks: number;
  /** The finger's way in a tick at most. */
  finger: number;
  /** How far he may be off when he lets go, and how long he holds still before. */
  off: number;
  holds: number;
  /** Units by which his eye errs. */
  errs: number;
  /** He aims where a moving target will be. */
  leads?: true;
  /** He aims nowhere. */
  blind?: true;
  /** He stays in his cover while somebody in the air fires, or is about to. */
  ducks?: true;
  /** When he is told how to take cover, he needs so many seconds to read it, and ducks from then on. */
  heeds?: number;
  /** He leaves somebody alone for so many seconds. */
  spares?: number;
}

export const MARKSMEN = {
  good: { thinks: 0.4, finger: 24, off: 9, holds: 0.12, errs: 0.15, leads: true },
  plain: { thinks: 0.7, finger: 20, off: 6, holds: 0.05, errs: 0 },
  careful: { thinks: 0.4, finger: 24, off: 9, holds: 0.12, errs: 0.15, leads: true, ducks: true },
  odd: { thinks: 0.4, finger: 24, off: 9, holds: 0.12, errs: 0.15, leads: true, ducks: true, spares: 60 },
  slow: { thinks: 1.3, finger: 9, off: 9, holds: 0.9, errs: 0.25, leads: true },
  clumsy: { thinks: 0.7, finger: 20, off: 34, holds: 0.1, errs: 0.9 },
  told: { thinks: 0.7, finger: 20, off: 34, holds: 0.1, errs: 0.9, heeds: 0.8 },
  random: { thinks: 0.3, finger: 20, off: 60, holds: 0, errs: 0, blind: true },
} satisfies Record<string, Habits>;

/** Where a unit is hit best, above its feet. */
const MIDDLE: Partial<Record<UnitTypeTag, number>> = {
  boos: 5,
  aknpc: 0.9,
  rpgnpc: 0.9,
  car: 0.9,
  airnpc: 1,
};
const USUAL_MIDDLE: Partial<Record<UnitTypeTag, number>> = { tank: 1.1, tank6: 1.1, tank16: 1.1 };
/** Units in a second. */
const SHELL = 72;
const FLYER_SPEED = 4;
const TICK = 1 / 60;
/** Where his finger begins: on the fire button, or anywhere while the scope is up. */
const FIRE_BUTTON = { x: 576, y: 1040 };
const ANYWHERE = { x: 360, y: 900 };
/** Seconds until he looks through the scope for whom he doesn't see. */
const SEARCHES = 0.8;
/** Shots after which he tries somebody else. */
const PATIENCE = 2;

/** Somebody who plays a battle with one finger, as players do. */
export class Marksman {
  shots = 0;
  private target: Object3D | null = null;
  private readonly last = new Vector3();
  private readonly error = new Vector3();
  private readonly tried = new Map<Object3D, number>();
  private wait = 0;
  private steady = 0;
  /** Seconds for which he has seen nobody. */
  private searches = 0;
  /** Whom he leaves alone, and how long he plays. */
  private spared: Object3D | undefined;
  private seconds = 0;
  private isDown = false;
  /** Seconds for which he has read how to take cover. */
  private reads = 0;
  private isAtEdge = false;
  /** Where he aims when he aims nowhere. */
  private readonly way = { x: 0, y: 0 };

  constructor(
    private readonly level: LevelDirector,
    private readonly habits: Habits,
  ) {}

  /** Plays one tick. `isTold` is whether the display tells him how to take cover. */
  play(isTold = false): void {
    const { level, habits } = this;
    this.seconds += TICK;
    if (!level.npcs.some(isActive) || level.levelCameraTrackNode) return void this.letGo();
    if (isTold) this.read();
    if (this.wait > 0) {
      this.wait -= TICK;
      return;
    }
    if (!this.isDown) return void this.lookAbout();
    if (level.aimState === 0 && level.scene.mainCamera.position.z <= 0) return void this.press();
    const off = habits.blind ? this.wander() : this.aim();
    const isOn = off <= habits.off;
    this.steady = isOn ? this.steady + TICK : 0;
    // When the finger has come to the screen's edge he lets go, and goes on from there.
    const isReady = isOn ? this.steady >= habits.holds : this.isAtEdge;
    if (level.aimState === 0 || !isReady) return;
    this.shots++;
    if (this.target) this.tried.set(this.target, (this.tried.get(this.target) ?? 0) + 1);
    this.letGo();
    this.wait = habits.thinks;
  }

  /** Whom he would shoot at. */
  private targets(): Object3D[] {
    const there = this.level.npcs.filter(isActive);
    if (this.seconds > (this.habits.spares ?? 0)) return there;
    this.spared ??= there[Math.floor(chance.next() * there.length)];
    return there.filter((unit) => unit !== this.spared);
  }

  /** He looks up, and raises the scope for whom he sees. */
  private lookAbout(): void {
    const { level, habits } = this;
    const targets = this.targets();
    if (targets.length === 0) return;
    const sees = level.aimState === 1 || targets.some((unit) => isInPicture(level, unit));
    if (!sees && this.searches < SEARCHES) {
      this.searches += TICK;
      return;
    }
    // Whoever has just come into the picture has to be noticed first.
    if (sees && this.searches > 0) this.wait = habits.thinks;
    else if (!this.ducks || !level.npcs.some(isFiring)) this.press();
    this.searches = 0;
  }

  private get ducks(): boolean {
    return this.habits.ducks ?? this.reads >= (this.habits.heeds ?? Number.POSITIVE_INFINITY);
  }

  /** Once he has read it he leaves the scope, as the button does that he is shown. */
  private read(): void {
    this.reads += TICK;
    if (!this.ducks) return;
    this.level.takeCover();
    this.letGo();
  }

  private press(): void {
    const { level } = this;
    if (level.tankZiDanNum() === 0) return;
    this.isAtEdge = false;
    Object.assign(stage.pointer, level.aimState === 1 ? ANYWHERE : FIRE_BUTTON);
    if (level.aimState === 1) level.touchMouseDown();
    else {
      level.tankAim();
      level.cameraRotateData();
    }
    this.isDown = true;
    this.steady = 0;
    this.choose();
  }

  private letGo(): void {
    if (this.isDown) this.level.touchMouseUp();
    this.isDown = false;
  }

  /** Takes the enemy who is nearest to the crosshair, but not for ever. */
  private choose(): void {
    const { level, habits, tried } = this;
    const { x, y } = level.crosshair;
    const cost = (unit: Object3D) => {
      const seen = toStagePoint(level.scene.mainCamera, placeOf(unit));
      const tries = Math.floor((tried.get(unit) ?? 0) / PATIENCE);
      const isOut = seen.behind || isBehindHouse(level, unit);
      return Math.hypot(seen.x - x, seen.y - y) + tries * 2000 + (isOut ? 1e5 : 0);
    };
    const targets = this.targets();
    const among = targets.length > 0 ? targets : level.npcs.filter(isActive);
    this.target = among.reduce((best, unit) => (cost(unit) < cost(best) ? unit : best));
    placeOf(this.target, this.last);
    this.error.set(spread(), spread(), 0).multiplyScalar(habits.errs);
    Object.assign(this.way, { x: spread() * 300, y: spread() * 120 });
  }

  /** Moves the finger towards the target. Answers how far off it is. */
  private aim(): number {
    const { level, target, habits } = this;
    if (!target) return Number.POSITIVE_INFINITY;
    if (!level.npcs.includes(target)) this.choose();
    const place = placeOf(target);
    const speed = place.clone().sub(this.last).divideScalar(TICK);
    this.last.copy(place);
    const tag = tagOf(target)!;
    place.y += MIDDLE[tag] ?? USUAL_MIDDLE[tag] ?? 0;
    const flight = place.distanceTo(placeOf(level.scene.fireNode)) / SHELL;
    if (habits.leads) place.addScaledVector(speed, flight);
    const seen = toStagePoint(level.scene.mainCamera, place.add(this.error));
    const { x, y } = level.crosshair;
    this.drag(seen.x - x, seen.y - y);
    return Math.hypot(seen.x - x, seen.y - y);
  }

  private wander(): number {
    const { way } = this;
    this.drag(way.x, way.y);
    way.x *= 0.9;
    way.y *= 0.9;
    return Math.hypot(way.x, way.y);
  }

  /** A pixel of the finger moves the picture by several. */
  private drag(dx: number, dy: number): void {
    const { level, habits } = this;
    const share = (level.scene.mainCamera.fov / stage.height) * 9;
    const length = Math.hypot(dx, dy) * share;
    const step = Math.min(length, habits.finger) / Math.max(length, 1e-6);
    const { pointer, width, height } = stage;
    const [x, y] = [pointer.x + dx * share * step, pointer.y + dy * share * step];
    pointer.x = MathUtils.clamp(x, 0, width);
    pointer.y = MathUtils.clamp(y, 0, height);
    this.isAtEdge = pointer.x !== x || pointer.y !== y;
    level.touchMouseMove();
  }
}

/** A tank that nobody sees yet. Soldiers show themselves at their windows. */
function isBehindHouse(level: LevelDirector, unit: Object3D): boolean {
  const middle = USUAL_MIDDLE[tagOf(unit)!];
  if (!middle) return false;
  const eye = placeOf(level.scene.mainCamera);
  const way = placeOf(unit)
    .setY(placeOf(unit).y + middle)
    .sub(eye);
  const [first] = castRayAll(eye, way.clone().normalize(), way.length()).filter(stopsShells);
  return first !== undefined && !unitBehind(level, first.node);
}

/** Seconds before he stops in which a flyer is seen to come to fire. */
const SEEN_COMING = 0.8;

/** Somebody in the air fires, or will in a moment. */
function isFiring(unit: Object3D): boolean {
  const flyer = isActive(unit) ? getScript(unit, EnemyFlyingSoldier) : undefined;
  if (!flyer?.isTingLiu) return false;
  const way = placeOf(unit).distanceTo(flyer.selfMoveTargetPos);
  return flyer.selfMoveState !== Move.Go || way < SEEN_COMING * FLYER_SPEED;
}

const spread = () => chance.next() * 2 - 1;
