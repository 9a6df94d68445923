import { MathUtils, type Object3D, PerspectiveCamera, Quaternion, Vector3 } from 'three';
import { onNodeEnd } from '../script/life.ts';
import { drawBelow } from '../stage/drawing.ts';
import { clock } from '../time/Clock.ts';
import { onFrame, shownWorlds } from './World.ts';

/** Who goes further than this in a tick, and so many times as far as in the one before, was put elsewhere. */
const NEAR = 0.5;
const SUDDEN = 4;

const ways = new Map<Object3D, NodeWay>();
let shown: NodeWay[] = [];

/**
 * Lets a node move smoothly also on screens whose pictures fall between ticks, as those of 90 and 144 Hz: there it is
 * drawn on its way from one tick to the next. Walkers, bodies and the cameras of worlds do so without being asked.
 */
export function moveSmoothly(node: Object3D): void {
  if (ways.has(node)) return;
  ways.set(node, node instanceof PerspectiveCamera ? new CameraWay(node) : new NodeWay(node));
}

onNodeEnd((node) => ways.delete(node as Object3D));

clock.movers = {
  setOut() {
    for (const { camera } of shownWorlds()) {
      // Whatever carries a camera moves it.
      for (let node: Object3D | null = camera; node?.parent; node = node.parent) moveSmoothly(node);
    }
    for (const way of ways.values()) way.setOut();
  },
  areUnderWay: () => [...ways.values()].some(({ leads }) => leads),
};

onFrame('way', () => {
  if (clock.shown === 1) return;
  shown = [...ways.values()].filter(({ leads }) => leads);
  for (const way of shown) way.show(clock.shown);
});
// After the worlds, whatever has become of their picture.
drawBelow(() => {
  for (const way of shown) way.putBack();
  shown = [];
});

/** Only the node's matrix is put on its way, and only for the picture: the game finds it where it has left it. */
class NodeWay {
  private parent: Object3D | null = null;
  private readonly place = new Vector3();
  private readonly turn = new Quaternion();
  /** How far the tick before has led. */
  private before = 0;

  constructor(protected readonly node: Object3D) {}

  setOut(): void {
    const { parent, position, quaternion } = this.node;
    this.before = this.place.distanceTo(position);
    this.parent = parent;
    this.place.copy(position);
    this.turn.copy(quaternion);
  }

  get leads(): boolean {
    const { node, place, turn } = this;
    const far = place.distanceTo(node.position);
    if (node.parent !== this.parent || (far > NEAR && far > this.before * SUDDEN)) return false;
    return far > 0 || !turn.equals(node.quaternion);
  }

  show(share: number): void {
    const { node } = this;
    here.lerpVectors(this.place, node.position, share);
    turned.slerpQuaternions(this.turn, node.quaternion, share);
    node.matrix.compose(here, turned, node.scale);
    node.matrixAutoUpdate = false;
    node.matrixWorldNeedsUpdate = true;
  }

  putBack(): void {
    this.node.matrixAutoUpdate = true;
  }
}

/** A camera also passes from one width of its view to the next. */
class CameraWay extends NodeWay {
  declare protected readonly node: PerspectiveCamera;
  private fov = 0;
  private goal = 0;

  override setOut(): void {
    super.setOut();
    this.fov = this.node.fov;
  }

  override show(share: number): void {
    super.show(share);
    this.goal = this.node.fov;
    this.widen(MathUtils.lerp(this.fov, this.goal, share));
  }

  override putBack(): void {
    super.putBack();
    this.widen(this.goal);
  }

  private widen(fov: number): void {
    if (fov === this.node.fov) return;
    this.node.fov = fov;
    this.node.updateProjectionMatrix();
  }
}

const here = new Vector3();
const turned = new Quaternion();
