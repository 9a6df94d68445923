/*
 * Builds the room, the customer and the garments from simple solids and puts them behind the
 * shared ModelManager. Garment sizes and the number of dresses and jewels come from the game's own
 * tables, so a new entry there appears here too. The room is made once and handed out each time,
 * while every garment is a new copy.
 */
import {
  BoxGeometry,
  CapsuleGeometry,
  CylinderGeometry,
  Group,
  HemisphereLight,
  LatheGeometry,
  Mesh,
  MeshLambertMaterial,
  type Object3D,
  PerspectiveCamera,
  Vector2,
} from 'three';
import { turn } from '../../../engine/world/turns.ts';
import { World } from '../../../engine/world/World.ts';
import { ModelManager } from '../start/ModelManager.ts';
import { JEWEL_NAMES } from '../tables/choices.ts';
import { ModelData } from '../tables/ModelData.ts';

// A room of plain shapes with the names that the game looks for: the dressing can be tried without any model.

const HEADS = ['#8d4c2e', '#2f2a4a', '#f0b04e', '#c8502e'];

/**
 * A new material for each call, so recolouring one garment leaves the others as they are.
 */
const solid = (color: string) => new MeshLambertMaterial({ color });

function named(name: string, ...children: Object3D[]): Group {
  const node = new Group();
  node.name = name;
  if (children.length > 0) node.add(...children);
  return node;
}

/** A dress as wide and high as the table says, its neck at height 0. */
function garment(id: number): Mesh {
  const { width, heigth } = ModelData[id - 1]!;
  // Radius and height at four steps from neck to hem. Garment 3, 0.42 wide and 0.65 high, ends
  // with radius 0.21 at -0.65. The list is reversed below because a lathe faces outwards when its
  // points run upwards.
  const outline = [0.09, 0.11, width / 3, width / 2].map((x, at) => new Vector2(x, (-heigth * at) / 3));
  const mesh = new Mesh(new LatheGeometry(outline.reverse(), 32), solid('#ffffff'));
  mesh.name = 'yifu';
  return mesh;
}

function customer(): Group {
  const head = (at: number) => {
    const skull = new Mesh(new CapsuleGeometry(0.15, 0.05), solid(HEADS[at]!));
    skull.position.y = 1.5;
    return named(`renwu_tou${at + 1}`, skull);
  };
  const dress = (at: number) => {
    const worn = named(`renwu${at + 1}`, garment(at + 1));
    // The neck is at height 0 within the garment, so its position is the height of the upper edge:
    // 1.2 + 0.03 = 1.23 for the first.
    worn.position.y = ModelData[at]!.top + 0.03;
    return worn;
  };
  const jewel = (at: number) => {
    const ring = new Mesh(new CylinderGeometry(0.1, 0.1, 0.05), solid('#f4bf4a'));
    ring.position.y = 1.72;
    return named(`sp${at + 1}`, ring);
  };
  const body = new Mesh(new CapsuleGeometry(0.08, 1), solid('#ffd6b6'));
  body.position.y = 0.65;
  // Only the place in the list counts; the names add 1 to it, as ids do.
  const each = (list: readonly unknown[], make: (at: number) => Object3D) => list.map((_, at) => make(at));
  const parts = [...each(HEADS, head), ...each(ModelData, dress), ...each(JEWEL_NAMES, jewel)];
  const she = named('MM2', ...parts, body);
  she.position.set(-1.5, 0.1, 0.72);
  turn(she, 0, 90, 0);
  return she;
}

/** Lets the game find this room, and its garments, instead of files. */
export function useStandIns(): void {
  const camera = new PerspectiveCamera(57);
  camera.name = 'Main Camera 1';
  camera.position.set(0.56, 1, 0.72);
  turn(camera, -2.2, 90, 0);
  const floor = new Mesh(new BoxGeometry(6, 0.02, 6), solid('#ffeae2'));
  const room = new World();
  room.add(new HemisphereLight('#ffffff', '#f0cdd6', 3));
  room.add(camera, customer(), named('yijia'), named('caidai', new Group(), new Group()), floor);
  const make = (name: string): Object3D => {
    if (name === 'Main') return room;
    // Takes names such as yifu3, which gives id 3. A name without a number from the table throws
    // in garment.
    const id = Number(name.replace('yifu', ''));
    const copy = named(name, garment(id));
    copy.position.y = ModelData[id - 1]!.top;
    return copy;
  };
  // These hide the class's methods on the one shared instance. The callback of getResAsyn is never
  // called here.
  Object.assign(ModelManager.getIns(), { getRes: make, getResAsyn: () => {} });
}
