/*
 * Describes the display laid over the running race: level bar, boosts, hint, steering stick and
 * pause key, gathered in one panel that starts hidden. The number of batteries comes from
 * SPEED_UP_PROP.most, and that one list yields their pictures, the pages of the controller and the
 * steps of the transitions, so they stay in agreement when the number changes. Transitions reach
 * nested parts by paths made of names, which ties them to the names in the layouts above them.
 */
import { shownOn } from '../../../../../engine/flat/compose.ts';
import type { Layout, StepLayout, TransitionLayout } from '../../../../../engine/flat/description.ts';
import { aboveBanner, full, key, picture, text, title, top } from '../../../../../tools/art/kit/parts.ts';
import { SPEED_UP_PROP } from '../../../runner/speeds.ts';

// What is seen while the race runs.

const levelBar: Layout = {
  is: 'bar',
  name: 'Level_Bar',
  ...top(78, 42, 500, 52),
  children: [
    picture('bar-track', top(0, 0, 500, 52)),
    picture('bar-fill', top(30, 7, 464, 36), { name: 'fill' }),
    picture('flag', top(462, -26, 76, 76)),
    picture('face', top(30, -12, 66, 66), { name: 'face' }),
    picture('key-frame', top(-60, -22, 92, 96)),
    title('1', 46, top(-60, -22, 92, 84), 'frame', { name: 'levelid', shrink: true }),
    { is: 'slot', name: 'cup', ...top(-46, -12, 64, 66) },
    title('第8名', 54, top(-58, 84, 200, 84), 'frame', {
      name: 'mingci',
      align: 'left',
      origin: [0, 42],
    }),
  ],
};

/** A toy battery for each boost that the player can hold. There is room for two beside each other; more overlap. */
const BATTERIES = Array.from({ length: SPEED_UP_PROP.most }, (_, at) => ({
  name: `battery${at + 1}`,
  x: 6 + (58 * at) / Math.max(SPEED_UP_PROP.most - 1, 1),
}));
/**
 * Gives the skins of all batteries for one number of boosts, filled from the left. With two
 * batteries, charged(1) makes battery1 full and battery2 empty. Every page names each battery, so
 * a page also empties those that an earlier page had filled. The controller's page number equals
 * the boosts held, from 0 up to the most.
 */
const charged = (boosts: number) =>
  Object.fromEntries(
    BATTERIES.map(({ name }, at) => [name, { skin: at < boosts ? 'battery' : 'battery-empty' }]),
  );

/** The boosts, and the jumps that charge the next. */
const props: Layout = {
  is: 'panel',
  name: 'jump_speedUpUi',
  ...top(226, 124, 506, 84),
  controllers: [{ name: 'c1', pages: [charged(0), ...BATTERIES.map((_, at) => charged(at + 1))] }],
  children: [
    picture('panel-night', top(0, 0, 506, 84)),
    ...BATTERIES.map(({ name, x }) =>
      picture('battery-empty', top(x, 8, 66, 66), { name, origin: 'middle' }),
    ),
    {
      is: 'bar',
      name: 'jumpProgress',
      max: SPEED_UP_PROP.jumps,
      ...top(136, 20, 365, 44),
      origin: 'middle',
      children: [
        picture('charge-track', top(0, 0, 365, 44)),
        {
          is: 'node',
          name: 'mask',
          clip: true,
          ...top(5, 6, 355, 32),
          children: [picture('charge-fill', top(0, 0, 355, 32))],
        },
      ],
    },
    text('', 20, top(0, 0, 10, 10), { name: 'propNum', visible: false }),
  ],
};

/**
 * Path to the label of the place, through the bar that holds it. It must follow the names given in
 * levelBar.
 */
const PLACE = 'Level_Bar/mingci';

/**
 * Two steps that meet at 110 ms: a quick change to the given scale, then a springy return to 1
 * that ends at 750 ms. A scale below 1 makes the part duck instead of jump, as 0.75 does for a
 * lost place. The place turns white again at 900 ms, after the movement has come to rest.
 */
const leap = (on: string, scale: number): StepLayout[] => [
  { on, ms: 110, to: { scale }, ease: 'quadOut' },
  { on, at: 110, ms: 640, to: { scale: 1 }, ease: 'elasticOut' },
];

/** The place leaps in a colour that says whether it is a better one. */
const changePlace = (name: string, color: string, scale: number): TransitionLayout => ({
  name,
  steps: [
    { on: PLACE, to: { color } },
    ...leap(PLACE, scale),
    { on: PLACE, at: 900, to: { color: '#FFFFFF' } },
  ],
});

/**
 * All batteries move at the same time, full or empty, because no step is delayed by the battery's
 * position. The flatMap joins the pair of steps from each leap into one flat list.
 */
const changeBatteries = (name: string, scale: number): TransitionLayout => ({
  name,
  steps: BATTERIES.flatMap((battery) => leap(`jump_speedUpUi/${battery.name}`, scale)),
});

/**
 * Hangs 10 below the boosts, which end at 124 + 84 = 208, and shares their right edge at 732.
 */
const hint: Layout = {
  is: 'panel',
  name: 'speedUpTxt',
  ...top(412, 218, 320, 62),
  children: [
    picture('panel-night', top(0, 0, 320, 62)),
    picture('hand', top(22, 4, 52, 52)),
    text('连点两下冲刺', 30, top(78, 0, 230, 62), { color: '#FFFFFF' }),
  ],
};

/**
 * The large touch area comes first among the children, so the stick, the keys and the panels lie
 * over it. It begins at 124, level with the top of the boosts. The guide takes the stick from -70
 * to 70 and back in 1300 ms; it ends where it began, so a repeat shows no jump.
 */
export const raceDisplay: Layout = {
  is: 'panel',
  name: 'race',
  visible: false,
  ...full,
  controllers: [{ name: 'none', pages: shownOn(1, {}) }],
  transitions: [
    changePlace('PlaceWon', '#FFE04A', 1.45),
    changePlace('PlaceLost', '#FFB0A4', 0.75),
    changeBatteries('Charged', 1.5),
    changeBatteries('Spent', 0.6),
    // Another jump.
    { name: 'Charging', steps: leap('jump_speedUpUi/jumpProgress', 1.06) },
    {
      // Until a finger takes the stick, it shows how it wants to be used.
      name: 'Guide',
      auto: 0,
      steps: [
        { on: 'stick_left', ms: 650, from: { shiftX: -70 }, to: { shiftX: 70 }, ease: 'sineInOut' },
        { on: 'stick_left', at: 650, ms: 650, to: { shiftX: -70 }, ease: 'sineInOut' },
      ],
    },
  ],
  children: [
    // From the batteries down: whoever taps them twice means what they say.
    {
      is: 'node',
      name: 'touch_left',
      touch: 'solid',
      ...top(0, 124, 750, 1210),
      stretch: { left: 0, right: 0, top: 124, bottom: 0 },
    },
    picture('stick-ring', aboveBanner(280, 8, 190, 190), { name: 'center_left' }),
    {
      is: 'button',
      name: 'stick_left',
      touch: 'through',
      face: { skin: 'stick-knob', selected: 'stick-knob-down' },
      ...aboveBanner(320, 48, 110, 110),
      children: [
        picture('stick-arrow', top(55, 52, 42, 35), { name: 'thumb', pivot: 'middle' }),
        picture('hand', top(46, 46, 84, 84), { name: 'guide' }),
      ],
    },
    levelBar,
    key('btn_stop', 'frame', top(636, 20, 96, 104), 'mark-pause'),
    props,
    hint,
  ],
};
