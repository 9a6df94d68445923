import { type Mesh, type Object3D, type PerspectiveCamera, Vector3 } from 'three';
import { findNode } from '../../../engine/script/find.ts';
import { setActive } from '../../../engine/script/life.ts';
import { stage } from '../../../engine/stage/stage.ts';
import { fitLens } from '../../../engine/world/lens.ts';
import { Sun } from '../../../engine/world/Sun.ts';
import type { ToyMaterial } from '../../../engine/world/toy.ts';
import type { World } from '../../../engine/world/World.ts';
import { castSmallShadows } from '../look/shadows.ts';

const DESIGN_HEIGHT = 1280;
/** Middle and width of what takes shadows, in units, and how dark they are. */
const SALON = { middle: new Vector3(0, 0.3, 0), size: 1.8, strength: 0.35 };
const TABLE = { middle: new Vector3(0.0695, 0, 0.5), size: 0.9 };

/** The sun over the table while the hand is worked on, and over the finished one, which is held up to it. */
const SUNS = {
  work: { from: new Vector3(-0.55, 1, -0.42), intensity: 1.85 },
  finale: { from: new Vector3(-0.85, 1, 0.05), intensity: 2 },
};

export type SolidMesh = Mesh<never, ToyMaterial>;

/** A node of this name below another, which the file must hold. */
export function part<Part extends Object3D = Object3D>(from: Object3D, name: string): Part {
  const node = findNode(from, name);
  if (!node) throw new Error(`There is no "${name}" in "${from.name}"`);
  return node as Part;
}

const sunsOf = (node: Object3D) => node.children.filter((child) => child instanceof Sun);

/** The nodes of salon and table by what they are. */
export class Parts {
  /** Where customers wait (`zhucaidan`: main menu), its furniture, and the shop's turntable with its ground. */
  readonly mainNode = part(this.world, 'zhucaidan');
  readonly scenery = part(this.mainNode, 'changjing');
  readonly shopNode = part(this.mainNode, 'shop');
  readonly shopTaiziNode = part(this.shopNode, 'GameObject');
  /** The table with the hand. */
  readonly gameNode = part(this.world, 'Game');
  readonly hand = part(this.gameNode, 'Hand');
  readonly plane = part<SolidMesh>(this.gameNode, 'Plane');
  /** The camera over the table, with the shower of paper, the hint to drag, and what shines when a step is done. */
  readonly camareNode = part(this.gameNode, 'CameraAll');
  readonly endPart = part(this.camareNode, 'Particle');
  readonly slider = part(this.camareNode, 'Slide001');
  /** Where the hint goes up and down: first beside the nail. */
  readonly lead = part(this.camareNode, 'Lead');
  readonly besideNail = this.lead.position.clone();
  readonly praise = part(this.camareNode, 'Praise');
  /** What the finished hand is shown on. */
  readonly drawEnd = part(this.gameNode, 'DrawEnd');

  private readonly cameras = {
    salon: part<PerspectiveCamera>(this.mainNode, 'Main Camera'),
    shop: part<PerspectiveCamera>(this.shopNode, 'Camera'),
    table: part<PerspectiveCamera>(this.camareNode, 'Main Camera'),
    finale: part<PerspectiveCamera>(this.drawEnd, 'Camera'),
  };

  private readonly tableSuns = sunsOf(part(this.gameNode, 'Light'));

  constructor(readonly world: World) {
    const lenses = Object.values(this.cameras).map((camera) => ({ camera, fov: camera.fov }));
    const widen = () => {
      for (const { camera, fov } of lenses) fitLens(camera, fov, stage.height, DESIGN_HEIGHT);
    };
    stage.events.on('resize', world, widen);
    widen();
    this.receiveShadows();
    this.look('salon');
  }

  private receiveShadows(): void {
    for (const sun of sunsOf(this.mainNode)) castSmallShadows(sun, SALON.middle, SALON.size, SALON.strength);
    for (const sun of this.tableSuns) castSmallShadows(sun, TABLE.middle, TABLE.size);
  }

  /** The skin that lies on the table. */
  get skin(): SolidMesh {
    return part<SolidMesh>(this.hand, 'Hand');
  }

  /** Shows one of the places, through its camera. */
  look(from: keyof Parts['cameras']): void {
    const isTable = from === 'table' || from === 'finale';
    setActive(this.mainNode, !isTable);
    setActive(this.gameNode, isTable);
    setActive(this.scenery, from === 'salon');
    setActive(this.shopNode, from === 'shop');
    setActive(this.drawEnd, from === 'finale');
    const light = from === 'finale' ? SUNS.finale : SUNS.work;
    for (const sun of this.tableSuns) {
      sun.comeFrom(light.from);
      sun.intensity = light.intensity;
    }
    this.world.camera = this.cameras[from];
  }
}
