import { type AnimationClip, Group } from 'three';
import type { NodeExtras, ParticleExtras, Triple } from '../../../../../engine/world/extras.ts';
import { meshOf, node, withExtras } from '../../../../../tools/art/nodes.ts';
import { Shape } from '../../../../../tools/art/shape/Shape.ts';
import { overNail, PLACE } from '../nail/place.ts';
import { plateHeight } from '../nail/plate.ts';
import type { Prefab } from '../Prefab.ts';
import { ORNAMENTS } from '../things/ornaments.ts';
import { eased, mixed, move } from './clips.ts';
import { FINGERS, onNail } from './onNail.ts';

/** Where an ornament sits, in nail widths from the root, and how large it is against its drawing. */
const HIGH = 1.2;
const SIZE = 0.92;
/** It sinks a little into the polish. */
const SEAT: Triple = [0, plateHeight(0, HIGH) - 0.02, -HIGH];
/** How far over the nail it waits, and when in its way down it lands. */
const WAITS = 0.6;
const LANDS = 0.65;

/** What glitters round an ornament that has landed. */
const STARS: ParticleExtras = {
  rate: 0,
  burst: 7,
  life: [0.35, 0.7],
  speed: [0.02, 0.06],
  towards: [0, 1, 0],
  spread: 85,
  size: [0.024, 0.016],
  colors: ['#ffffff', '#fff3c4'],
  alpha: [1, 1],
  from: [0.04, 0.004, 0.04],
  look: 'star',
  stays: true,
};

/** Ornaments, and where they sit on each finger. */
export function make(): Prefab {
  const anchors = FINGERS.map((finger) => onNail(new Group(), { finger, at: SEAT, size: SIZE }));
  anchors.forEach((anchor, nth) => {
    anchor.name = `point${nth + 1}`;
    const { scripts = [] } = anchor.userData as NodeExtras;
    withExtras(anchor, { particles: STARS, scripts: [...scripts, { is: 'Greets' }] });
  });
  const items = ORNAMENTS.map(({ name, draw }) => {
    const shape = new Shape();
    shape.detail = 1.3;
    draw(shape);
    return withExtras(meshOf(name, shape, 'toy:gloss'), { off: true, casts: true });
  });
  const all = node('zhuangshiAll', overNail(0, HIGH, SEAT[1] + WAITS), ...items);
  all.scale.setScalar(PLACE.width * SIZE);
  withExtras(all, {
    animator: { first: 'idle', blend: 0, comesIn: true, states: { Move: { loop: false } } },
  });
  return {
    root: node('zhuangshi', [0, 0, 0], node('HandPoint', [0, 0, 0], ...anchors), all),
    clips: ornamentMoves(),
  };
}

function ornamentMoves(): AnimationClip[] {
  const [over, on] = [overNail(0, HIGH, SEAT[1] + WAITS), overNail(0, HIGH, SEAT[1])];
  const turned = (share: number): Triple => [-18, 10 * Math.sin(share * Math.PI * 2), 0];
  const size = PLACE.width * SIZE;
  return [
    move('idle', 'zhuangshiAll', 2.4, (share) => ({
      at: [over[0], over[1] + 0.08 * PLACE.width * Math.sin(share * Math.PI * 2), over[2]],
      turned: turned(share),
      size: size * 1.2,
    })),
    // It draws back, comes down, and gives a little as it lands.
    move('Move', 'zhuangshiAll', 0.67, (share) => {
      const back = Math.sin(Math.PI * Math.min(1, share / LANDS));
      const down = Math.min(1, share / LANDS) ** 3;
      const gives =
        share > LANDS ? Math.sin(((share - LANDS) / (1 - LANDS)) * Math.PI * 1.5) * (1 - share) : 0;
      return {
        at: [over[0], on[1] + (over[1] - on[1]) * (1 - down) + 0.5 * PLACE.width * back, over[2]],
        turned: mixed([-18, 0, 0], [0, 0, 0], eased(share, 0, LANDS)),
        size: size * (1 + 0.2 * (1 - down) + 0.3 * back - 0.6 * gives),
      };
    }),
  ];
}
