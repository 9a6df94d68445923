import { type Object3D, Vector3 } from 'three';
import { childNamed } from '../../../../engine/script/find.ts';
import { endLife, getScript } from '../../../../engine/script/life.ts';
import { timers } from '../../../../engine/time/Timers.ts';
import { Animator } from '../../../../engine/world/Animator.ts';
import { copyNode } from '../../../../engine/world/copy.ts';
import { partNamed } from '../../battle/find.ts';
import { face, placeOf } from '../../battle/space.ts';
import { Flight } from '../coins/flight.ts';
import { facilityAs } from '../facilities/facilityAs.ts';
import type { HotelToilet } from '../facilities/HotelToilet.ts';
import { SPEED } from '../rules.ts';
import { STAFF_WALLS, Walking } from './Walking.ts';

// Places on his way. Nothing stands between two that follow each other.
const YARD = new Vector3(7, 0, 3.5);
const STOREROOM = new Vector3(9.5, 0, 7.6);
const LOBBY = new Vector3(7, 0, 4);
const WINGS = new Vector3(0, 0, -2);
/** The corner before the third wing's hall. The sixth letter is the Cyrillic "С". */
const HALL = 'FloorСorridor_02 (7)';
/** He looks that way while he waits. */
const ASIDE = new Vector3(-7.7, 0, 0);

const LOOK_MS = 1000;
/** Rolls that he takes at most, and the one of the rack that he copies. */
const MOST = 3;
const ROLL = 6;
/** Between two rolls on his cap, and the share of its way there that a roll makes in a frame. */
const STACK = 0.5;
const GLIDE = 0.2;
const THERE = 0.01;
/** Ticks that a thrown roll flies, and how high. */
const THROW = 50;
const ARC = 2.5;

type Way = Generator<void, void>;

interface Throw {
  roll: Object3D;
  to: Vector3;
  flight: Flight;
}

/** Brings toilet paper: one handyman for the toilets of each wing. */
export class Handyman extends Walking {
  protected override walls = STAFF_WALLS;
  protected override slides = false;
  override selfMoveSpeed: number = SPEED.handyman;
  /** Cubicles for which he has set off, by their places. */
  needPaper: number[] = [];
  /** Rolls on his cap. */
  havePaper: Object3D[] = [];
  private diuPaper: Throw[] = [];
  /** The wing whose toilets are his, from 1 on (sic). */
  private slefId = 1;
  private readonly home = new Vector3();
  private errand: Way | null = null;
  /** Corners that he has passed since he could go straight home. */
  private passed: Vector3[] = [];

  initData(toilet: number): void {
    this.slefId = toilet;
    this.home.copy(this.owner.position);
    this.rest();
    timers.loop(LOOK_MS, this, this.selfChackToilet);
  }

  /** Sets off when cubicles of his have no paper. */
  selfChackToilet(): void {
    if (this.errand || !this.toilet.isPaperEmpty()) return;
    this.needPaper = this.emptyCubicles().slice(0, MOST);
    this.errand = this.bringPaper();
  }

  override onUpdate(): void {
    if (this.errand?.next().done) this.comeHome();
    // Somebody else was faster.
    if (this.needPaper.length > 0 && this.emptyCubicles().length === 0) {
      this.needPaper = [];
      this.errand = this.goHome();
    }
    this.diuPaper = this.diuPaper.filter(({ roll, to, flight }) => {
      const isThere = flight.move(roll, to);
      if (isThere) endLife(roll);
      return !isThere;
    });
  }

  private *bringPaper(): Way {
    this.play('Walk');
    yield* this.walk(YARD, STOREROOM, floorBelow(partNamed(this.storeroom, 'ring')!));
    this.play('BanYun');
    yield* this.load();
    yield* this.walk(STOREROOM, LOBBY);
    this.passed = [];
    yield* this.walk(WINGS, ...this.corners, this.entrance);
    while (this.havePaper.length > 0 && this.needPaper.length > 0) yield* this.fillCubicle();
    this.needPaper = [];
    yield* this.goHome();
  }

  /** Back the way he came. Rolls that nobody needs end in the trash can. */
  private *goHome(): Way {
    const corners = this.passed.reverse();
    this.passed = [];
    const comesFromWings = corners.includes(WINGS);
    if (this.havePaper.length === 0) this.play('Walk');
    yield* this.walk(...corners);
    if (comesFromWings && this.havePaper.length > 0) {
      const can = partNamed(this.hotel.owner, 'TrashCan')!;
      yield* this.walk(floorBelow(partNamed(can, 'ring')!));
      while (this.havePaper.length > 0) this.throwRoll(placeOf(can));
      this.play('Walk');
    }
    yield* this.walk(this.home);
  }

  /** Paper may have run out meanwhile: he looks at once. */
  private comeHome(): void {
    this.errand = null;
    this.passed = [];
    this.selfChackToilet();
    if (!this.errand) this.rest();
  }

  private rest(): void {
    this.play('Idle');
    face(this.owner, ASIDE.clone().add(this.owner.position));
  }

  private *walk(...places: Vector3[]): Way {
    for (const place of places) {
      this.setMoveTarget(place);
      while (!this.selfMoveTargetUpdate()) yield;
      this.passed.push(place);
    }
  }

  /** Takes one roll after the other onto his cap. */
  private *load(): Way {
    const rack = partNamed(this.storeroom, 'RackToiletPaper')!;
    while (this.havePaper.length < this.needPaper.length) {
      const roll = copyNode(rack.children[ROLL]!);
      rack.add(roll);
      this.hand.attach(roll);
      const slot = new Vector3(0, STACK * this.havePaper.length, 0);
      this.havePaper.push(roll);
      while (roll.position.distanceTo(slot) > THERE) {
        roll.position.lerp(slot, GLIDE);
        yield;
      }
    }
  }

  private *fillCubicle(): Way {
    const { toilet } = this;
    const cubicle = yield* this.walkToCubicle();
    this.throwRoll(placeOf(this.part(cubicle === 0 ? 'wc' : `wc (${cubicle})`)));
    toilet.selfPaperDatas[cubicle] = toilet.selfPaperMax;
    const empty = this.emptyCubicles();
    this.needPaper = this.needPaper.filter((each) => empty.includes(each));
  }

  /** To the last cubicle without paper. Others may run out of it while he is on his way. */
  private *walkToCubicle(): Generator<void, number> {
    for (let goal: number | undefined; ; ) {
      const cubicle = this.emptyCubicles().at(-1)!;
      if (cubicle !== goal) {
        this.setMoveTarget(floorBelow(childNamed(this.part(`paperNode${cubicle + 1}`), 'checkNode')!));
        goal = cubicle;
      }
      if (this.selfMoveTargetUpdate()) return cubicle;
      yield;
    }
  }

  private throwRoll(to: Vector3): void {
    const roll = this.havePaper.pop();
    if (!roll) return;
    this.hotel.owner.attach(roll);
    const flight = new Flight(THROW, ARC);
    flight.begin(roll.position);
    this.diuPaper.push({ roll, to, flight });
  }

  /** Between the wings' beginning and his toilets: the first two lie at a corridor, the third at its hall. */
  private get corners(): Vector3[] {
    const { entrance } = this;
    const hall = partNamed(this.hotel.owner, HALL);
    if (this.slefId <= 2 || !hall) return [new Vector3(0, 0, entrance.z)];
    const corner = floorBelow(hall);
    return [corner, new Vector3(entrance.x, 0, corner.z)];
  }
  private get entrance(): Vector3 {
    return floorBelow(this.part('decoRoot'));
  }
  private get toilet(): HotelToilet {
    return facilityAs(this.hotel.levelAllHotelToilets[this.slefId - 1]!);
  }
  private emptyCubicles(): number[] {
    return this.toilet.selfPaperDatas.flatMap((left, at) => (left <= 0 ? [at] : []));
  }
  private part(name: string): Object3D {
    return partNamed(this.toilet.owner, name)!;
  }
  private get storeroom(): Object3D {
    return this.hotel.getStoreroomNode()!;
  }
  private get hand(): Object3D {
    return partNamed(this.owner, 'HandNode') ?? this.owner;
  }

  private play(clip: 'Idle' | 'Walk' | 'BanYun'): void {
    const body = partNamed(this.owner, 'NPC1');
    if (body) getScript(body, Animator)?.play(clip);
  }
}

const floorBelow = (node: Object3D): Vector3 => placeOf(node).setY(0);
