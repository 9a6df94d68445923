/*
 * Puts the models of whatever comes and goes in the hotel into one tree, and collects the
 * animation clips for it. Small makers wrap the models in named nodes and attach a collider,
 * particles or an animator. Names tie tree and clips together: an animator starts its clip by
 * name, and a clip names the node that it moves, so both ends have to change together.
 */
import type { AnimationClip, Object3D } from 'three';
import type { ParticleExtras } from '../../../../../engine/world/extras.ts';
import { node, withExtras } from '../../../../../tools/art/nodes.ts';
import type { Shape } from '../../../../../tools/art/shape/Shape.ts';
import { cone } from '../../../../../tools/art/shape/solids.ts';
import { GLOW } from '../../../art/materials.ts';
import { clip, moving } from '../../../art/scene/motion.ts';
import { GOLD, RED, SKY } from '../inks.ts';
import { Model } from '../Model.ts';
import { makePeopleClips, makePerson } from '../people/model.ts';
import { makeMoves } from '../scene/moves.ts';
import { group, hidden, tilted } from '../scene/places.ts';
import { makePrice } from '../scene/sign.ts';
import { drawCoin, drawCoinEdge } from '../things/coins.ts';
import { drawMarker, drawTrailArrow } from '../things/guides.ts';
import { drawCar } from '../things/parking.ts';
import { makeLooks } from './looks.ts';
import { makePeople } from './people.ts';
import { makeRides, withRides } from './rides.ts';
import { makeSpot, withSpots } from './spot.ts';

/** A pair of coins: as high as the layers of a pile. */
const coins = new Model(
  'coins',
  (shape) => {
    drawCoinEdge(shape, [0.012, -0.05, 0]);
    shape.at([-0.012, 0.05, 0.01], [0, 40, 0], 1, () => drawCoin(shape, 0.17, 0.046));
  },
  { detail: 0.75 },
);
const coin = new Model('coin', (shape) => drawCoin(shape, 0.2, 0.05, { lies: false }), { detail: 0.75 });

/** How near he comes to a coin to take it. */
const REACH = 0.5;
/**
 * The box is 1 high and its middle is at 0.5, so it stands on the floor. As a trigger it notices
 * who enters, but doesn't block the way.
 */
const makeDroppedCoin = (): Object3D =>
  withExtras(node('ThrowGold', [0, 0, 0], coin.show([0, 0.07, 0])), {
    collider: { shape: 'box', size: [REACH, 1, REACH], at: [0, 0.5, 0], trigger: true },
  });

const cars = {
  Car1: new Model('car', (shape) => drawCar(shape, RED, '#fff6e2', 'case')),
  Car2: new Model('car', (shape) => drawCar(shape, SKY, GOLD, 'board')),
};

/** The game hides the first child of a car that has parked. */
const makeCar = (name: keyof typeof cars): Object3D =>
  group(name, group('body', cars[name].show(), makeSpot(2.4)));

/**
 * Settings come last, and each replaces its default as a whole. The default rate is 0, so a caller
 * has to bring a burst or a rate of its own to get any stars.
 */
const glints = (name: string, settings: Partial<ParticleExtras>): Object3D =>
  withExtras(node(name), {
    particles: {
      rate: 0,
      life: [0.3, 0.6],
      speed: [0.2, 0.9],
      towards: [0, 1, 0],
      spread: 90,
      size: [0.7, 0.9],
      colors: ['#ffffff', '#fff3a8', '#c9f7ff'],
      alpha: [1, 1],
      from: [0.9, 0.6, 0.9],
      look: 'star',
      ...settings,
    },
  });

/** A Z, which lies flat. */
function drawZ(shape: Shape): void {
  const corners = [
    [-1, -1],
    [1, -1],
    [-1, 1],
    [1, 1],
  ] as const;
  // Strokes join neighbouring corners: 0 to 1 is the bar at the back, 1 to 2 the slant, 2 to 3 the
  // bar in front. No stroke starts at corner 3, as nothing follows it.
  for (const at of [0, 1, 2]) {
    const [from, to] = [corners[at]!, corners[at + 1]!];
    cone(shape, [from[0], 0, from[1]], [to[0], 0, to[1]], 0.24, 0.24, '#5b9be8', { seg: 6, capRings: 2 });
  }
}
const letter = new Model('z', drawZ, { material: GLOW });

/** Three of them rise from whoever sleeps. */
const makeSnore = (): Object3D =>
  withExtras(
    node(
      'E2',
      [0, 0, 0],
      ...[0, 1, 2].map((nth) => {
        const z = tilted(letter.show([nth * 0.3, nth * 0.34, -nth * 0.12]));
        // Gives 0.13, 0.2 and 0.27, so the letters grow the farther out they are. Size and offset
        // belong to the letter, while the clip moves the node around it and leaves both alone.
        z.scale.setScalar(0.13 + 0.07 * nth);
        return node('rising', [0, 0, 0], z);
      }),
    ),
    { animator: { first: 'Snore' } },
  );

/** Points at a place, and nods. */
const makeGuideSign = (): Object3D =>
  withExtras(
    node(
      'GuideSign',
      [0, 0, 0],
      node('nodding', [0, 0, 0], new Model('marker', (shape) => drawMarker(shape)).show([0, 1.2, 0])),
    ),
    { animator: { first: 'Nod' } },
  );

export function makeLibrary(): { library: Object3D; clips: AnimationClip[] } {
  const library = group(
    'Model',
    ...makePeople(),
    makePerson('hero', makeSpot(), ...makeRides()),
    group('CarRoot', makeCar('Car1'), makeCar('Car2')),
    group('PropRoot', group('Dollars', coins.show()), makeDroppedCoin()),
    makeGuideSign(),
    makeLooks(),
    hidden(group('signs', makePrice())),
    group('jiantou', new Model('arrow', drawTrailArrow).show()),
    group(
      'FX',
      group('E1', glints('glints', { burst: 6, size: [0.6, 0.8] })),
      group('E1_1', glints('glints', { rate: 16, lasts: 0.8, from: [3.4, 0.8, 3.4], size: [0.9, 1.2] })),
      makeSnore(),
    ),
  );
  // The tree has to be complete by now, because the people's clips are made from it. Bad, Good and
  // ShengJi are also the names by which the looks ask for their clips.
  return {
    library,
    clips: [
      ...withSpots(withRides(makePeopleClips(library))),
      ...makeMoves(['Bad', 'Good', 'ShengJi']),
      ...makeThingClips(),
    ],
  };
}

/**
 * Both clips end where they begin, so a repeat shows no jump. The marker hangs at 1.2 inside its
 * node, so a nod takes it up to 1.44 and back. This constant is set only after makeLibrary is
 * defined, so makeLibrary can't be called before the module has run down to here.
 */
const makeThingClips = (): AnimationClip[] => [
  clip(
    'Nod',
    moving('nodding', [
      [0, [0, 0, 0]],
      [0.5, [0, 0.24, 0]],
      [1, [0, 0, 0]],
    ]),
  ),
  clip(
    'Snore',
    moving('rising', [
      [0, [0, 0, 0]],
      [0.9, [0.06, 0.2, 0]],
      [1.8, [0, 0, 0]],
    ]),
  ),
];
