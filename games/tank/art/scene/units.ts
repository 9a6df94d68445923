/*
 * Turns a level's enemies into scene objects: a numbered figure for each, path nodes for those
 * that move, and the clips that their kinds need. The constructor does all the work in one pass
 * and leaves the results in the public fields. Numbers count up from 0 for each tag in the order
 * of adding: the level's own enemies, those of the waves, the people in the houses, then the
 * tower's guard. A figure and its path share tag and number, so changing that order renames units.
 */
import type { AnimationClip, Object3D } from 'three';
import type { Triple } from '../../../../engine/world/extras.ts';
import { node, withExtras } from '../../../../tools/art/nodes.ts';
import type { EnemyTag } from '../../battle/roster/families.ts';
import { makeTankParachute } from '../effects/rescue.ts';
import type { Land, Spot } from '../land/Land.ts';
import type { Enemy, FlightPoint, Level, Wave } from '../levels/Level.ts';
import { comingFrom } from '../levels/landing.ts';
import type { FoeTank } from '../tanks/foes.ts';
import { TOWER_FLOOR } from '../things/tower.ts';
import { BOSS_CLIPS, makeBoss } from './boss.ts';
import { paneName, type Resident, type Residents, windowOf } from './building.ts';
import { makeCar, makeCarPath } from './car.ts';
import { FLYING_CLIPS, makeBomber, makeDrone, makeFlyingSoldier, makeHelicopter } from './flyers.ts';
import { makeHut } from './hut.ts';
import { unitName } from './marker.ts';
import { makePath, type PathPoint } from './path.ts';
import { type FootSoldier, type Hideout, makeFootSoldier, TAGS } from './soldier.ts';
import { makeTank } from './tank.ts';

/**
 * Tag and builder of each flying kind, found by the word that levels use for it. `as const` keeps
 * the tags exact, as `number` and the lookup in `FLYING_CLIPS` need them.
 */
const FLYERS = {
  flyer: { tag: 'airnpc', make: makeFlyingSoldier },
  drone: { tag: 'wurenji', make: makeDrone },
  helicopter: { tag: 'npcAir', make: makeHelicopter },
  bomber: { tag: 'Combat', make: makeBomber },
} as const;

/** Degrees that something is turned at one spot to face another. */
export const facing = ([x, z]: Spot, [toX, toZ]: Spot): number =>
  (Math.atan2(toX - x, toZ - z) * 180) / Math.PI;
/**
 * Levels are laid out around the player. Someone at [0, 30] who faces him is turned by atan2(0,
 * -30), which is 180 degrees.
 */
const PLAYER: Spot = [0, 0];

/** All enemies of a level. Whoever moves has his path beside him. */
export class Units {
  readonly nodes: Object3D[] = [];
  readonly clips: AnimationClip[] = [];
  /** Who looks out of each house. */
  readonly residents: Residents[];
  /** Where soldiers wait behind doors. */
  readonly huts: Object3D[] = [];
  /** Who stands on the watch tower. */
  readonly guard: [FootSoldier, number] | undefined;
  /**
   * How many units each tag has so far, which is also the next free number of that tag.
   */
  private readonly counts = new Map<EnemyTag, number>();
  private readonly ground: number;
  /** Names of all units, in the order in which they were added. */
  private readonly names: string[] = [];

  constructor(
    { houses, tower, enemies, waves = [], place }: Level,
    private readonly land: Land,
  ) {
    this.ground = place.high ?? 0;
    for (const enemy of enemies) this.add(enemy);
    // Keeps the names wave by wave, because the wave nodes can only be made once the residents
    // exist too.
    const arriving = waves.map((wave) => this.addAll(wave.enemies ?? []));
    this.residents = houses.map((house, number) => {
      // A window that any wave opens makes its resident hide, just as one in the house's own
      // `ambush` does.
      const wakes = waves.flatMap(({ windows = [] }) => storeysOf(windows, number));
      // Object keys are strings, hence `Number`. Whole-number keys come in ascending order, so
      // people of one kind are numbered from the lowest storey up, house after house.
      const people = Object.entries(house.people ?? {}).map(([storey, kind]): [number, Resident] => {
        const at = windowOf(house, Number(storey), this.ground);
        const pane = paneName(Number(storey));
        const hides = [...(house.ambush ?? []), ...wakes].includes(Number(storey));
        return [
          Number(storey),
          { name: this.stand(kind, at, hides ? { house: number, pane } : undefined), hides },
        ];
      });
      return new Map(people);
    });
    // Comes after `residents` is filled, since `behind` reads the names from there. The node is
    // added even if the level has no waves; it is empty then.
    this.nodes.push(
      node(
        'waves',
        [0, 0, 0],
        ...waves.map((wave, nth) => makeWave(wave, [...arriving[nth]!, ...this.behind(wave.windows)])),
      ),
    );
    if (!tower) return;
    const [x, z] = tower.at;
    // Read before `stand` raises the count, so this is the very number that the guard gets on the
    // next line.
    this.guard = [tower.soldier, this.counts.get(TAGS[tower.soldier]) ?? 0];
    this.stand(tower.soldier, [x, this.ground + TOWER_FLOOR, z]);
  }

  /** Answers with the names of their units. */
  private addAll(enemies: Enemy[]): string[] {
    // `names` only ever grows, so whatever lies past the old length was added by this call.
    const before = this.names.length;
    for (const enemy of enemies) this.add(enemy);
    return this.names.slice(before);
  }

  /** Who hides behind these windows. */
  private behind(windows: Wave['windows'] = []): string[] {
    // A house or storey where nobody lives adds no name: `flatMap` drops the empty list.
    return windows.flatMap(({ house, storeys }) =>
      storeys.flatMap((storey) => this.residents[house]?.get(storey)?.name ?? []),
    );
  }

  private add(enemy: Enemy): void {
    switch (enemy.is) {
      case 'tank':
      case 'tank6':
      case 'tank16': {
        const way = this.wayOf(enemy);
        const number = this.number(enemy.is);
        // The tank stands on the first spot and faces the second, so each way needs at least two.
        const tank = makeTank(enemy.is, number, this.on(way[0]!), facing(way[0]!, way[1]!));
        if ('lands' in enemy) tank.add(makeTankParachute());
        this.nodes.push(tank);
        this.path(enemy.is, number, endingAt(way.map((spot) => this.on(spot))));
        return;
      }
      case 'rifle':
      case 'rocket':
        if ('leaves' in enemy) this.hide(enemy);
        else this.patrol(enemy);
        return;
      case 'car': {
        const { drives } = enemy;
        const number = this.number('car');
        this.nodes.push(makeCar(number, this.on(drives[0]!), facing(drives[0]!, drives[1]!)));
        // The car already stands on the first spot, so its path begins with the second. Three
        // spots give a path of two points, the last marked as the end.
        this.nodes.push(makeCarPath(number, endingAt(drives.slice(1).map((spot) => this.on(spot)))));
        return;
      }
      case 'boss': {
        const number = this.number('boos', BOSS_CLIPS);
        this.nodes.push(makeBoss(number, this.on(enemy.at), facing(enemy.at, PLAYER)));
        this.path('boos', number, round(enemy.walks, this.ground));
        this.nodes.push(makeLookPoints(number, this.ground));
        return;
      }
      default: {
        const { tag, make } = FLYERS[enemy.is];
        const up = this.ground + enemy.up;
        // Clips come by tag; `airnpc` has no entry to look up here and brings none.
        const number = this.number(tag, tag === 'airnpc' ? [] : FLYING_CLIPS[tag]);
        // Without a `from` of its own, a flyer starts on the first point of its flight.
        const [x, z] = enemy.from ?? enemy.flies[0]!;
        const made = make(number, [x, up, z]);
        made.rotation.y = (facing([x, z], PLAYER) * Math.PI) / 180;
        this.nodes.push(made);
        this.path(tag, number, round(enemy.flies, up));
      }
    }
  }

  private hide({ is, at, leaves }: Extract<Enemy, { leaves: Spot[] }>): void {
    // Peeks at the number that `stand` is about to hand out, so that the path below belongs to
    // this soldier. Nobody else of his kind may be added in between.
    const number = this.counts.get(TAGS[is]) ?? 0;
    const hut = makeHut(this.huts.length, this.on(at), facing(at, PLAYER));
    this.huts.push(hut);
    this.stand(is, this.on(at), { door: hut.name });
    const way = leaves.map((spot): PathPoint => ({ at: this.on(spot) }));
    way[0]!.is = 'dengdai';
    // The end is an extra point on the last spot, not a mark on an existing one. So a single spot
    // still gives two points, and the waiting mark on the first survives.
    this.path(TAGS[is], number, [...way, { at: this.on(leaves.at(-1)!), is: 'luEnd' }]);
  }

  private patrol({
    is,
    at,
    walks = [],
    waits,
  }: Exclude<Extract<Enemy, { is: FootSoldier }>, { leaves: Spot[] }>): void {
    const number = this.counts.get(TAGS[is]) ?? 0;
    this.stand(is, this.on(at));
    const points = walks.map((spot): PathPoint => ({ at: this.on(spot) }));
    // Whoever has no walks just stands there and gets no path node. His number was used up all the
    // same.
    if (points.length === 0) return;
    if (waits) {
      points[0]!.is = 'dengdai';
      points.at(-1)!.is = 'luEnd';
    }
    this.path(TAGS[is], number, points);
  }

  /** Puts a soldier somewhere, facing the player. Answers with his unit's name. */
  private stand(kind: FootSoldier, at: Triple, hideout?: Hideout): string {
    const number = this.number(TAGS[kind]);
    const soldier = makeFootSoldier(kind, number, at, facing([at[0], at[2]], PLAYER), hideout);
    this.nodes.push(soldier);
    return soldier.name;
  }

  /** The next number of a kind. What moves it comes along with its first. */
  private number(tag: EnemyTag, clips: AnimationClip[] = []): number {
    const number = this.counts.get(tag) ?? 0;
    this.counts.set(tag, number + 1);
    this.names.push(unitName(tag, number));
    // Units of a kind share their clips, so these go in once, with number 0.
    if (number === 0) this.clips.push(...clips);
    return number;
  }

  private path(tag: EnemyTag, number: number, points: PathPoint[]): void {
    this.nodes.push(makePath(unitName(tag, number), points));
  }

  private on([x, z]: Spot): Triple {
    return [x, this.ground, z];
  }

  /**
   * A tank either lists its spots, lands from somewhere, or follows the road between two
   * distances.
   */
  private wayOf(tank: Extract<Enemy, { is: FoeTank }>): Spot[] {
    if ('drives' in tank) return tank.drives;
    return 'lands' in tank ? comingFrom(tank.lands) : this.roadBetween(tank.from, tank.to);
  }

  /** Spots on the road from one distance to a nearer one. */
  private roadBetween(from: number, to: number): Spot[] {
    const fine = this.land.road.getSpacedPoints(400);
    // From 60 to 30 makes round(30 / 3) = 10 steps and thus 11 spots. At least one step keeps the
    // division below from dividing by zero and gives the two spots that a tank needs for its
    // direction.
    const count = Math.max(1, Math.round((from - to) / STEP));
    return Array.from({ length: count + 1 }, (_, nth) => {
      const far = from + ((to - from) * nth) / count;
      // Takes the road sample whose z is closest to the wanted distance; on a tie the earlier one
      // stays.
      const { x, z } = fine.reduce((best, point) =>
        Math.abs(point.z - far) < Math.abs(best.z - far) ? point : best,
      );
      return [x, z];
    });
  }
}

/**
 * Collects from all entries for this house, so a wave may list it more than once. Like the other
 * constants down here, it must be initialised before a `Units` is built.
 */
const storeysOf = (windows: NonNullable<Wave['windows']>, number: number): number[] =>
  windows.flatMap(({ house, storeys }) => (house === number ? storeys : []));

const makeWave = ({ left, later }: Wave, units: string[]): Object3D =>
  withExtras(node('wave'), {
    scripts: [{ is: 'Wave', with: { left, later: Boolean(later), units } }],
  });

/** Distance between two spots of a path along the road. */
const STEP = 3;

/**
 * Marks just the last place as the end; an empty list stays empty.
 */
const endingAt = (places: Triple[]): PathPoint[] =>
  places.map((at, nth) => (nth === places.length - 1 ? { at, is: 'luEnd' } : { at }));

/**
 * All points get the same height. No end is marked here, unlike in `endingAt`; only points with
 * `hovers` carry a mark.
 */
const round = (points: FlightPoint[], up: number): PathPoint[] =>
  points.map(([x, z, hovers]) => ({ at: [x, up, z], ...(hovers && { is: 'lutingliu' }) }));

/** While the player hides, the boss burns the floor before his cover. */
const makeLookPoints = (number: number, ground: number): Object3D =>
  node(
    `${unitName('boos', number)}Look`,
    [0, 0, 0],
    node('look', [-2.6, ground, 8.4]),
    node('look', [2.8, ground, 9.2]),
  );
