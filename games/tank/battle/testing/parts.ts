import { Object3D } from 'three';
import { Body } from '../../../../engine/bodies/Body.ts';
import { addScript, setActive } from '../../../../engine/script/life.ts';
import { Collider } from '../../../../engine/world/Collider.ts';
import type { Triple } from '../../../../engine/world/extras.ts';

// Nodes of a level, as small as the battle can do with.

export function node(name: string, at: Triple = [0, 0, 0], ...children: Object3D[]): Object3D {
  const made = new Object3D();
  made.name = name;
  made.position.set(...at);
  if (children.length > 0) made.add(...children);
  return made;
}

/** Something that rays and shells meet. */
export function solid(name: string, size: Triple, at: Triple = [0, 0, 0], trigger = false): Object3D {
  const made = node(name, at);
  addScript(made, Collider, { size, trigger });
  return made;
}

/** A piece that hangs still until it is thrown. */
export function piece(name: string, size: Triple, at: Triple = [0, 0, 0]): Object3D {
  const made = solid(name, size, at, true);
  addScript(made, Body, { kinematic: true });
  return made;
}

/** The marker that tells what a node is, and to which enemy it belongs. */
export function marker(tag: string, prefix = '', number = ''): Object3D {
  const key = [node('npcName', [0, 0, 0], node(prefix)), node('str', [0, 0, 0], node(number))];
  return node('chack', [0, 0, 0], node(tag), ...(prefix ? key : []));
}

export function off(made: Object3D): Object3D {
  setActive(made, false);
  return made;
}

/** An enemy with a body of `size`; `parts` are what its family needs besides. */
export function enemy(
  tag: string,
  prefix: string,
  number: number,
  at: Triple,
  size: Triple,
  ...parts: Object3D[]
): Object3D {
  const mark = () => marker(tag, prefix, String(number));
  const middle: Triple = [0, size[1] / 2, 0];
  const base = node('base', [0, 0, 0], piece('hull', size, middle), mark());
  return node(`${prefix}${number}`, at, base, mark(), node('textPosNode'), node('Black'), ...parts);
}

/** A tank with a turret and a gun. */
export function tank(number: number, at: Triple, kind = 'Tank_', tag = 'tank'): Object3D {
  const tower = node('Tank_tower', [0, 1.5, 0], node('Cannon', [0, 0, 1]));
  const rack = [1, 2, 3].map((place) => node(`Missile_00${place}`, [0, 2, 0]));
  return enemy(tag, kind, number, at, [2.5, 2, 3], tower, node('FirePoint', [0, 1.7, 2]), ...rack);
}

/** The nodes of a unit's path, by name and place. */
export function path(unit: Object3D, ...nodes: [name: string, at: Triple][]): Object3D {
  return node(`${unit.name}LuJing`, [0, 0, 0], ...nodes.map(([name, at]) => node(name, at)));
}

/** A house of storeys, each of `walls` pieces in a row. `standing` are the enemies on pieces, by `storey/piece`. */
export function house(
  number: number,
  at: Triple,
  storeys: number,
  walls = 3,
  standing: Record<string, string> = {},
): Object3D {
  const pieces: Object3D[] = [solid('Base', [6, 0.2, 4], [0, 0.1, 0])];
  const panes: Object3D[] = [];
  for (let storey = 1; storey <= storeys; storey++) {
    for (let wall = 0; wall < walls; wall++) {
      const made = piece(
        `Body${storey}`,
        [1.9, 2.5, 4],
        [(wall - (walls - 1) / 2) * 2, storey * 2.6 - 1.2, 0],
      );
      const pane = `pane${storey}_${wall}`;
      made.add(node('win', [0, 0, 0], node(pane)));
      const soldier = standing[`${storey}/${wall}`];
      if (soldier) made.add(node('npc', [0, 0, 0], node(soldier)));
      pieces.push(made);
      panes.push(piece(pane, [1, 1, 0.1], [made.position.x, made.position.y, -2.1]));
    }
  }
  return node(
    `Builbing${number}`,
    at,
    node('House_Container', [0, 0, 0], ...pieces),
    node('House_Windows', [0, 0, 0], ...panes),
  );
}

/** A red barrel, with a blast of 5 units all round. */
export function barrel(number: number, at: Triple): Object3D {
  const range = off(solid('Cube', [10, 10, 10], [0, 0, 0], true));
  return node(`bucket_red_${number}`, at, solid('drum', [1, 1.4, 1], [0, 0.7, 0]), range);
}

/** A watch tower with an enemy on it. */
export function tower(at: Triple, prefix: string, number: number): Object3D {
  return node(
    'tower',
    at,
    node('Tower'),
    node('base', [0, 0, 0], piece('leg', [1, 4, 1], [0, 2, 0])),
    solid('shaoTa', [2, 8, 2], [0, 4, 0]),
    node('npcname', [0, 0, 0], node(prefix)),
    node('str', [0, 0, 0], node(String(number))),
  );
}

/** A soldier, who is his own loose piece. */
export function soldier(number: number, at: Triple, tag = 'aknpc', prefix = 'Enemy_AKNpc1_'): Object3D {
  const mark = () => marker(tag, prefix, String(number));
  const model = node(tag === 'aknpc' ? 'Enemy_AKNpc' : 'Enemy_RPGNpc', [0, 0, 0], mark());
  model.add(piece('body', [0.8, 1.8, 0.6], [0, 0.9, 0]));
  return node(`${prefix}${number}`, at, model, mark(), node('FirePoint', [0, 1.2, 0.5]), node('textPosNode'));
}
