import { type Object3D, Scene } from 'three';
import type { SceneExtras } from '../../../../../engine/world/extras.ts';
import { turn } from '../../../../../engine/world/turns.ts';
import { node, sunFrom, withExtras } from '../../../../../tools/art/nodes.ts';
import { mix } from '../../../../../tools/art/shape/colors.ts';
import { Shape } from '../../../../../tools/art/shape/Shape.ts';
import { ball } from '../../../../../tools/art/shape/solids.ts';
import { makeClip } from '../figure/clips.ts';
import { MOVES } from '../figure/moves.ts';
import { makeWoman } from '../figure/woman.ts';
import { still } from '../meshes.ts';
import type { Prefab } from '../Prefab.ts';
import { archBulbs, HOME, homeSet, rug, standSet, sunPanel } from '../room/room.ts';
import { makeStand } from '../room/stand.ts';
import { makeRibbons } from './ribbons.ts';

/** Nobody comes near the room. */
const SET = { casts: false, thin: 0.001 };
/** The podium's height. */
const PODIUM = 0.1;
const [HOME_X = 0, , HOME_Z = 0] = HOME.map((length) => length / 100);
const FACES_CAMERA = 90;

function facing(place: Object3D): Object3D {
  turn(place, 0, FACES_CAMERA, 0);
  return place;
}

/** The camera as photos are taken: from shoe to tiara, she fits between the card's edges. */
function makeCamera(): Object3D {
  const camera = node('Main Camera 1', [0.56, 1, HOME_Z]);
  turn(camera, -2.2, 90, 0);
  return withExtras(camera, { camera: { fov: 57, near: 0.1, far: 20 } });
}

function makeBulbs(): Object3D {
  const bulbs = new Shape();
  for (const place of archBulbs()) ball(bulbs, place, 2.6, '#fff3c4', { seg: 8, rings: 4 });
  return still('bulbs', bulbs, 'bulb', SET);
}

/** How far a bulb shines on what is round it, in centimetres, and how brightly, from its middle to its edge. */
const HALO = {
  colour: '#ffc878',
  rings: [
    [0, 0.13],
    [3, 0.1],
    [5, 0.035],
    [8, 0.006],
    [11, 0],
  ],
} as const;
const HALO_SIDES = 8;

/** Light round the bulbs, to be added to what lies behind. Black adds nothing. */
function makeHalos(): Object3D {
  const halos = new Shape();
  for (const [x, y, z] of archBulbs()) {
    halos.begin();
    const rings = HALO.rings.map(([radius, light]) =>
      Array.from({ length: HALO_SIDES }, (_, side) => {
        const angle = (side / HALO_SIDES) * 2 * Math.PI;
        const place = [x + radius * Math.cos(angle), y + radius * Math.sin(angle), z + 3] as const;
        return halos.point(...place, mix('#000000', HALO.colour, light));
      }),
    );
    halos.join(rings, { flip: true });
    halos.end({ flat: true });
  }
  return still('halos', halos, 'toy:halo', { casts: false });
}

/** The customer's podium, and the corner where garments are painted. */
export async function make(): Promise<Prefab> {
  const scene = new Scene();
  scene.userData = {
    ambient: { sky: '#fffaf6', ground: '#ffe4e0', intensity: 2 },
  } satisfies SceneExtras;
  const woman = await makeWoman();
  woman.position.set(HOME_X, PODIUM, HOME_Z);
  const home = still('dimian', homeSet(), 'toy:salon', SET);
  home.position.set(HOME_X, 0, HOME_Z);
  const bulbs = makeBulbs();
  home.add(bulbs, makeHalos());
  const corner = still('dimian2', standSet(), 'toy:salon', SET);
  // All of it is seen all the time: its hoop and its rug stay round.
  corner.add(still('panel', rug(sunPanel()), 'toy:salon', { casts: false }));
  scene.add(
    makeCamera(),
    sunFrom('#fff1dc', 1.7, 0.95, 1.5, 0.85),
    facing(woman),
    node('yijia', [0, 0, 0], still('stand', makeStand(), 'toy:lady', { thin: 0.002 })),
    node('beijin', [0, 0, 0], facing(home), corner),
    // Behind her, so that nothing flies before her face.
    makeRibbons([HOME_X - 0.5, 2.3, HOME_Z]),
  );
  return { root: scene, clips: Object.entries(MOVES).map(([name, move]) => makeClip(name, move)) };
}
