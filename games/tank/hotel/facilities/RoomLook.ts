import { Mesh, type Object3D } from 'three';
import { childNamed } from '../../../../engine/script/find.ts';
import { getScript, setActive } from '../../../../engine/script/life.ts';
import { Animator } from '../../../../engine/world/Animator.ts';
import { partNamed } from '../../battle/find.ts';
import { STYLES } from './offers.ts';

/** The number of the first wallpaper. */
const FIRST_PAPER = 2;

/** How a room looks: a building site, then plain, then furnished in one of three styles. */
export class RoomLook {
  /** All that stands in the room as it looks now. */
  furniture: Object3D | undefined;

  constructor(
    private readonly room: Object3D,
    /** The scene, which has the wallpapers. */
    private readonly hotel: Object3D,
  ) {}

  show(level: number, style: number): void {
    const root = childNamed(this.room, 'showRoot');
    const built = root && childNamed(root, 'buildShow');
    switchOn(root && childNamed(root, 'noBuild'), level === 0);
    switchOn(built, level > 0);
    const levels = (built && childNamed(built, 'showRoot')?.children) ?? [];
    this.furniture = undefined;
    for (const node of levels) {
      const isShown = node.name === `level${level}`;
      switchOn(node, isShown);
      if (!isShown) continue;
      for (const [at, each] of node.children.entries()) switchOn(each, at === style);
      this.furniture = node.children[style];
    }
    if (level > 1) this.refreshInteriorWallPaper(STYLES * (level - 2) + style + FIRST_PAPER);
  }

  /** Lets the furniture drop in. */
  present(): void {
    const node = this.furniture && childNamed(this.furniture, 'aniRoot');
    if (node) getScript(node, Animator)?.restart('ShengJi');
  }

  private refreshInteriorWallPaper(number: number): void {
    const paper = firstMesh(partNamed(childNamed(this.hotel, 'NeiWall'), `WallTexture${number}`));
    if (!paper) return;
    partNamed(this.room, 'NeiQiang')?.traverse((wall) => {
      if (wall instanceof Mesh) wall.material = paper.material;
    });
  }
}

function switchOn(node: Object3D | undefined, on: boolean): void {
  if (node) setActive(node, on);
}

function firstMesh(node: Object3D | undefined): Mesh | undefined {
  let mesh: Mesh | undefined;
  node?.traverse((each) => {
    if (each instanceof Mesh) mesh ??= each;
  });
  return mesh;
}
