import { MathUtils, type Object3D } from 'three';
import { loader } from '../../../engine/load/loader.ts';
import { endLife, getScript, setActive } from '../../../engine/script/life.ts';
import { Animator } from '../../../engine/world/Animator.ts';
import { makePrefab } from '../../../engine/world/prefabs.ts';
import { GameTables } from '../tables/GameTables.ts';
import { stepFile } from '../tables/paths.ts';
import { part } from './Parts.ts';
import { changeToolT, picturesOfTools } from './wear.ts';

/** Degrees of a turn, and to each side. */
const STEP = 2;
const WIDEST = 45;
const SIZE = 1.2;
const { degToRad } = MathUtils;

/** How each kind of tool stands: where on the turntable, in units, and turned, in degrees. Drills lean over its middle. */
const STANDS = {
  1: { at: [0, 0.07, -0.065], turned: [75, 0, 0] },
  2: { at: [0, 0.11, 0], turned: [75, 0, 0] },
  3: { at: [0, -0.03, 0.01], turned: [0, 90, 0] },
} as const;
type Kind = keyof typeof STANDS;

/** Shows the shop's tools, one at a time, and turns them to and fro. */
export class Turntable {
  private mShopTool: Object3D | undefined;
  private mProvShopSelect = 0;
  private mIsShopRotLeft = true;

  constructor(private readonly plate: Object3D) {}

  /** Puts a tool there: its kind from 1, and which one from 0. */
  async changeShopTool(kind: number, tool: number): Promise<void> {
    const isNew = this.mProvShopSelect !== kind;
    this.mProvShopSelect = kind;
    if (isNew) {
      if (this.mShopTool) endLife(this.mShopTool);
      this.mShopTool = undefined;
      // Whichever is looked at next is seen at once, and not the one before under its price.
      void loader.prefetch(picturesOfTools(kind));
    }
    this.wanted = tool;
    const file = stepFile(kind);
    if (!(await loader.load(file, { optional: true })) || this.mProvShopSelect !== kind) return;
    this.mShopTool ??= this.stand(kind as Kind, file);
    if (kind === GameTables.State_Cut) this.addShopTool(this.mShopTool);
    else void changeToolT(this.mShopTool, kind, this.wanted);
  }

  shopRotY(): void {
    const { rotation } = this.plate;
    if (rotation.y > degToRad(WIDEST)) this.mIsShopRotLeft = true;
    if (rotation.y < degToRad(-WIDEST)) this.mIsShopRotLeft = false;
    rotation.y += degToRad(this.mIsShopRotLeft ? -STEP : STEP);
  }

  private wanted = 0;

  private stand(kind: Kind, file: string): Object3D {
    const prefab = makePrefab(file);
    const tool = {
      1: () => part(prefab, 'Polisher'),
      2: () => part(prefab, 'Ruler'),
      3: () => part(part(prefab, 'Nail_yuan'), 'Knife002'),
    }[kind]();
    tool.removeFromParent();
    endLife(prefab);
    if (kind === GameTables.State_Cut) {
      tool.position.set(0, 0, 0);
      // Nothing splinters here.
      setActive(tool.children[0]!, false);
    } else place(tool, kind);
    this.plate.add(tool);
    setActive(tool, true);
    return tool;
  }

  /** Of the drills, only the wanted one is seen. */
  private addShopTool(drills: Object3D): void {
    for (const [at, head] of drills.children.slice(1).entries()) {
      setActive(head, at === this.wanted);
      place(head, GameTables.State_Cut);
    }
  }
}

function place(tool: Object3D, kind: Kind): void {
  const { at, turned } = STANDS[kind];
  const animator = getScript(tool, Animator);
  if (animator) animator.enabled = false;
  tool.position.fromArray(at);
  const [x, y, z] = turned.map(degToRad) as [number, number, number];
  tool.rotation.set(x, y, z);
  tool.scale.setScalar(SIZE);
}
