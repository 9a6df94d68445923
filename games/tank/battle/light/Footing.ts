import { type Object3D, Vector3 } from 'three';
import { type Spot, Spots } from '../../../../engine/world/Spots.ts';
import type { LevelDirector } from '../LevelDirector.ts';
import { tagOf, type UnitTypeTag } from '../roster/trace.ts';
import { frontOf, placeOf } from '../space.ts';

/** Across the spot under each kind of unit, in units. */
const WIDE: Partial<Record<UnitTypeTag, number>> = {
  aknpc: 1.7,
  rpgnpc: 1.7,
  airnpc: 2,
  wurenji: 5,
  car: 3.8,
  npcAir: 5.5,
  Combat: 11,
  boos: 9,
};
const TANK = 4.8;
/** Over the ground, so that the two don't flicker. */
const LIFTED = 0.07;
/** Units of height in which a spot loses half of its strength. */
const FADES = 14;

const FLYERS = new Set<UnitTypeTag | undefined>(['airnpc', 'wurenji', 'npcAir', 'Combat']);

/** Soft dark spots under all enemies: tanks stand on the road by them, and flyers show how high they are. */
export class Footing {
  private readonly spots = new Spots({ most: 24, color: '#2c2a5c' });
  /** How far a shadow falls beside its unit, for each unit of height. */
  private readonly slant = new Vector3();
  private ground = 0;

  constructor(private readonly level: LevelDirector) {}

  /** `sun` is the level's light. */
  begin(sun: Object3D): void {
    const { level, spots, slant } = this;
    level.owner.add(spots);
    this.ground = placeOf(level.playerControl).y;
    frontOf(sun, slant);
    slant.multiplyScalar(-1 / Math.max(slant.y, 0.1));
  }

  update(): void {
    this.spots.show(this.level.npcs.map((unit) => this.under(unit)));
  }

  private under(unit: Object3D): Spot {
    const at = placeOf(unit);
    const tag = tagOf(unit);
    // Soldiers stand on the floors of houses; only flyers are above the ground.
    const high = FLYERS.has(tag) ? at.y - this.ground : 0;
    at.addScaledVector(this.slant, high);
    at.y += LIFTED;
    return { at, wide: (tag && WIDE[tag]) ?? TANK, dark: FADES / (FADES + high) };
  }
}
