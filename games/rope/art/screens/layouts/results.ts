/*
 * Lays out the win and fail screens and the parts they embed. Both use the same Title, which
 * starts on its gold look and which Fail switches to the pale page. Transitions and controller
 * pages reach children by name or by path, such as 'back/board', so renaming or moving a child
 * means changing those strings too. The amounts on the win screen come from the pay table when the
 * layouts are built.
 */
import { come } from '../../../../../engine/flat/compose.ts';
import type { Layout, PanelLayout } from '../../../../../engine/flat/description.ts';
import {
  bottom,
  cover,
  full,
  middle,
  picture,
  text,
  title,
  top,
  wordButton,
} from '../../../../../tools/art/kit/parts.ts';
import { VIDEO_WIN_COINS, WIN_COINS } from '../../../tables/pay.ts';
import { empty, GOLD, GOLD_EDGE, golden, use, videoButton } from './pieces.ts';

// How a level has ended.

/** The level, and in large letters how it went: gold for a win, pale for a fail. */
export const Title: PanelLayout = {
  is: 'panel',
  width: 400,
  height: 240,
  origin: 'middle',
  controllers: [
    {
      name: 'look',
      pages: [
        { Txt_state: { color: GOLD, outline: { color: GOLD_EDGE, width: 34 } } },
        { Txt_state: { color: '#E6EEFF', outline: { color: '#2B3A78', width: 34 } } },
      ],
    },
  ],
  children: [
    {
      is: 'node',
      children: [picture('pill', top(100, 0, 200, 76))],
    },
    title('胜利!', 128, top(0, 80, 400, 156), GOLD_EDGE, { name: 'Txt_state', color: GOLD }),
    text('关卡 1', 38, top(110, 8, 180, 56), { name: 'Txt_level', face: 'title' }),
  ],
};

/** What the win pays. */
export const Cash_mini: PanelLayout = {
  is: 'panel',
  width: 300,
  height: 92,
  children: [
    empty,
    picture('coin', top(9, 12, 68, 68)),
    golden(`+${WIN_COINS}`, 74, top(89, 0, 208, 92), 'Txt_cash'),
  ],
};

/**
 * Strips take these in turn, so neighbours differ as long as the list holds at least two different
 * colours.
 */
const CONFETTI = ['#FF4D8D', '#FFC61E', '#30C25C', '#2F8BFF', '#7C4DFF', '#FF5B4A'];
/**
 * Shared by the strips and their falling steps, so that each strip has exactly one step that moves
 * it.
 */
const PIECES = 36;
/** Milliseconds in which a strip falls past the stage. */
const FALLS = 2000;

/** Strips of paper that come down beside one another, none like its neighbour. */
const confetti: Layout = {
  is: 'node',
  name: 'confetti',
  children: Array.from({ length: PIECES }, (_, nth) => ({
    is: 'shape',
    name: `strip${nth}`,
    color: CONFETTI[nth % CONFETTI.length]!,
    corner: 3,
    angle: (nth * 47) % 180,
    ...top((nth * 211) % 740, ((nth * 137) % 620) - 700, 14 + (nth % 3) * 5, 10),
  })),
};

/**
 * One step for each strip, whose path must match the nesting in Complete. The starting angle
 * repeats the formula in confetti, so a strip doesn't jump when its fall begins: strip 5 starts at
 * 305 ms and turns from 55 to 475 degrees. Strips wait at y from -700 to -81, above the stage, and
 * a shift of 2300 takes even the highest to 1600. Delays stay below 400 ms, so all have landed
 * before 2400.
 */
const falling = Array.from({ length: PIECES }, (_, nth) => ({
  on: `back/confetti/strip${nth}`,
  at: (nth * 61) % 400,
  ms: FALLS,
  from: { shiftY: 0, angle: (nth * 47) % 180 },
  to: { shiftY: 2300, angle: ((nth * 47) % 180) + 420 },
}));

/**
 * The cash lies outside 'back' but shares one entrance with the board, so the two rise as one. The
 * buttons start at y = 1016, just below the board's edge at 436 + 572 = 1008, and together they
 * span its width: 45 to 367 and 383 to 705. Ani_nothanks fades in the quiet button alone and isn't
 * marked auto.
 */
export const Complete: PanelLayout = {
  is: 'panel',
  touch: 'solid',
  ...full,
  transitions: [
    { name: 'Ani_nothanks', steps: [{ on: 'Btn_nothanks', ms: 250, from: { alpha: 0 }, to: { alpha: 1 } }] },
    {
      name: 'Ani_autoPlay',
      auto: 1,
      steps: [
        { on: 'back/n0', ms: 200, from: { alpha: 0 }, to: { alpha: 1 } },
        ...come(['Title'], { scale: 1.6, alpha: 0 }, { ms: 300, ease: 'backOut' }),
        ...come(['back/board', 'cash'], { shiftY: 400, alpha: 0 }, { ms: 420, at: 200, ease: 'backOut' }),
        ...come(['emoji'], { scale: 0, alpha: 0 }, { ms: 300, at: 450, ease: 'backOut' }),
        ...come(['Btn_ad', 'Btn_nothanks'], { shiftY: 260, alpha: 0 }, { ms: 320, at: 350, ease: 'backOut' }),
        ...falling,
      ],
    },
  ],
  children: [
    {
      is: 'node',
      name: 'back',
      ...full,
      children: [cover(0.55), confetti, picture('panel-board', middle(45, 436, 660, 572), { name: 'board' })],
    },
    use('Title', 'Title', top(175, 30, 400, 240)),
    use('Cash_mini', 'cash', middle(225, 496, 300, 92)),
    picture('emoji-win', middle(262, 272, 226, 226), { name: 'emoji', origin: 'middle' }),
    wordButton('Btn_ad', 'video', middle(45, 1016, 322, 100), `稳拿 ${VIDEO_WIN_COINS}`, 40, {
      skin: 'video',
      size: 62,
    }),
    wordButton('Btn_nothanks', 'quiet', middle(383, 1016, 322, 100), `只领 ${WIN_COINS}`, 40),
  ],
};

/**
 * Serves only as raw material for Btn_revive, which reorders its children.
 */
const revive = videoButton(560, 164, top(145, 24, 96, 96), '复活', 72, top(255, 18, 170, 110));
/**
 * Relies on videoButton returning exactly three children: an empty node, the mark, the words.
 * Passing extra parts above would put one of them in the place of the words. Each child has its
 * own position, so the new order changes the index by which it is found, not where it stands.
 */
const [face, mark, words] = revive.children!;
/** Here the words come before the mark. */
export const Btn_revive: Layout = { ...revive, children: [face!, words!, mark!] };

/**
 * Both restart buttons come from here with the same name; Fail renames the bigger one to 'large',
 * so that pages and transitions can tell them apart.
 */
const again = (words: string, size: number, role: 'quiet' | 'play', place: ReturnType<typeof bottom>) =>
  wordButton('Btn_restart', role, place, words, size);

/** Milliseconds in which the player still sees what has struck him. Then the screen comes in from beyond the stage. */
const HIT = 500;

/**
 * The first page offers revival with a small restart, the second only the large restart and
 * another caption. The large button spans 1032 to 1196 and would overlap both others, at 898 to
 * 1062 and 1088 to 1204, so each page must hide one set; it also starts invisible. Ani_try moves
 * all three, whichever page is set. Backdrop, title, emoji and caption begin at 500 ms, the
 * buttons at 600 and the gloaters last, at 750.
 */
export const Fail: PanelLayout = {
  is: 'panel',
  touch: 'solid',
  ...full,
  controllers: [
    {
      name: 'type',
      pages: [
        { large: { visible: false } },
        {
          caption: { text: '差一点点，再来一次!' },
          Btn_Revive: { visible: false },
          Btn_restart: { visible: false },
          large: { visible: true },
        },
      ],
    },
  ],
  transitions: [
    {
      name: 'Ani_try',
      steps: [
        ...come(['back', 'emoji', 'caption'], { alpha: 0 }, { ms: 200, at: HIT }),
        ...come(['back/gloaters'], { shiftY: 420 }, { ms: 420, at: HIT + 250, ease: 'backOut' }),
        ...come(['Title'], { shiftY: -200, alpha: 0 }, { ms: 300, at: HIT, ease: 'bounceOut' }),
        {
          on: 'emoji',
          at: HIT + 300,
          ms: 600,
          from: { angle: 0 },
          to: { angle: 8 },
          swings: 2,
          ease: 'sineInOut',
        },
        ...come(
          ['Btn_Revive', 'Btn_restart', 'large'],
          { shiftY: 460 },
          { ms: 320, at: HIT + 100, ease: 'backOut' },
        ),
      ],
    },
    { name: 'Ani_autoPlay', steps: [] },
  ],
  children: [
    {
      is: 'node',
      name: 'back',
      ...full,
      children: [
        picture('fail-shade', full),
        { is: 'picture', name: 'gloaters', skin: 'res/Other/img/gloaters.png', ...bottom(0, 500, 750, 460) },
      ],
    },
    { ...use('Title', 'Title', top(175, 30, 400, 240)), set: { '': { pages: { look: 1 } } } } as Layout,
    picture('emoji-fail', top(276, 268, 200, 200), { name: 'emoji', origin: 'middle' }),
    use('Btn_revive', 'Btn_Revive', bottom(95, 898, 560, 164)),
    again('重新开始', 44, 'quiet', bottom(205, 1088, 340, 116)),
    title('爬起来，接着玩!', 34, bottom(75, 832, 600, 48), '#1C2755', {
      name: 'caption',
      face: 'text',
    }),
    { ...again('重新开始', 68, 'play', bottom(95, 1032, 560, 164)), name: 'large', visible: false },
  ],
};
