import { type Object3D, Vector3 } from 'three';
import { isActive } from '../../../../engine/script/life.ts';
import { type Spot, Spots } from '../../../../engine/world/Spots.ts';
import type { LevelDirector } from '../LevelDirector.ts';
import { FAMILIES, type Family } from '../roster/families.ts';
import { tagOf } from '../roster/trace.ts';
import { frontOf, placeOf } from '../space.ts';

/** Over the ground, so that the two don't flicker. */
const LIFTED = 0.07;
/** Units of height in which a spot loses half of its strength. */
const FADES = 14;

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
    this.spots.show(this.level.npcs.filter(isActive).map((unit) => this.under(unit)));
  }

  private under(unit: Object3D): Spot {
    const at = placeOf(unit);
    const tag = tagOf(unit);
    const { wide, leavesGround }: Family = FAMILIES[tag && tag !== 'player' ? tag : 'tank'];
    // Soldiers stand on the floors of houses.
    const high = leavesGround ? at.y - this.ground : 0;
    at.addScaledVector(this.slant, high);
    at.y += LIFTED;
    return { at, wide, dark: FADES / (FADES + high) };
  }
}
