import { type Object3D, Vector3 } from 'three';
import { partNamed } from '../find.ts';
import { face, frontOf, placeOf, putAt, turnTowards } from '../space.ts';
import { TurretState } from './TurretState.ts';

/** How much of the way the turret swings in each tick. */
const SWING = 0.025;
/** Closer than this, in radians, counts as there. */
const THERE = 0.1;
/** Units that the tank rolls back to its cover in each tick. */
const ROLL_BACK = 0.03;

/** The turret of the player's tank, which comes out with the whole tank to fire and swings back afterwards. */
export class Turret {
  state = TurretState.Still;
  /** The turret of the skin that is shown. */
  private paoTaiNode: Object3D | undefined;

  constructor(
    private readonly tank: Object3D,
    private readonly spots: { attackPosNode: Object3D; PaoTaiLookPosNode: Object3D },
  ) {}

  /** Takes the turret of a skin. */
  mount(skin: string | 0): void {
    const model = skin === 0 ? undefined : partNamed(this.tank, skin);
    this.paoTaiNode = partNamed(model, 'V_Base_Turret') ?? this.paoTaiNode;
  }

  /** Out to the firing spot, the gun towards the enemy. */
  takeAim(skin: string | 0): void {
    this.mount(skin);
    putAt(this.tank, placeOf(this.spots.attackPosNode));
    if (this.paoTaiNode) face(this.paoTaiNode, placeOf(this.spots.PaoTaiLookPosNode));
  }

  /** Back as the level begins. */
  rest(skin: string | 0): void {
    this.mount(skin);
    this.state = TurretState.Still;
    if (!this.paoTaiNode) return;
    const height = placeOf(this.paoTaiNode).y;
    face(this.paoTaiNode, placeOf(this.spots.attackPosNode).setY(height));
  }

  /** Swings back while the tank rolls to its cover. */
  update({ z: cover }: Vector3): void {
    if (this.state === TurretState.Still || !this.paoTaiNode) return;
    const off = turnTowards(this.paoTaiNode, placeOf(this.spots.attackPosNode), SWING);
    if (off < THERE) this.state = TurretState.Still;
    if (placeOf(this.tank, place).z > cover)
      this.tank.position.addScaledVector(frontOf(this.tank, front), -ROLL_BACK);
  }
}

const place = new Vector3();
const front = new Vector3();
