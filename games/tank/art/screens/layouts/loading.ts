/*
 * Lays out two loading views over one shared scenery: a first screen with a progress bar, and a
 * panel that covers the battle. The bar's clipping node starts with width 0, so its 500 wide fill
 * is there from the start and appears as that node widens. The panel copies the scenery and puts
 * `cover_` before the names, which keeps its logo apart from the battle's own `logo`; a part
 * without a name becomes `cover_picture`.
 */
import type { Layout } from '../../../../../engine/flat/description.ts';
import { full, picture, text, title, top } from '../../../../../tools/art/kit/parts.ts';
import { group, middle, night, screen } from '../../../../../tools/art/kit/phone.ts';

/** The picture behind, which is higher than most phones. */
export const BACKDROP = { file: 'UIRes/loading.jpg', width: 720, height: 1600 };

/** Picture, name and motto stand in the same place on both screens, so that nothing jumps between them. */
const scenery: Layout[] = [
  picture(BACKDROP.file, {
    width: BACKDROP.width,
    height: BACKDROP.height,
    stretch: { centerX: 0, centerY: 0 },
  }),
  picture('logo-tank', top(80, 205, 560, 173), {
    name: 'logo',
    children: [
      title('放大瞄准，一炮命中!', 36, top(30, 183, 500, 48), '#1F4A86', {
        name: 'motto',
        face: 'text',
        bold: true,
      }),
    ],
  }),
];

/** What players see first. */
export const First = screen('First', 'script/core/PanelFirst', [
  ...scenery,
  title('正在装弹', 44, middle(110, 524, 500, 52), '#34461A'),
  {
    is: 'node',
    name: 'bar',
    ...middle(110, 590, 500, 36),
    children: [
      picture('bar-track', top(-6, -6, 512, 48)),
      {
        is: 'node',
        name: 'barValue',
        ...top(0, 0, 0, 36),
        clip: true,
        children: [picture('bar-fill', top(0, 0, 500, 34))],
      },
    ],
  },
]);

/**
 * Three dots after the words, at 244, 272 and 300, so the last ends at 316 inside the 360 wide
 * strip. The panel's transition finds them by these names and starts them 200 ms apart.
 */
const DOTS = [0, 1, 2].map(
  (at): Layout => ({
    is: 'shape',
    name: `dot${at}`,
    oval: true,
    color: '#FFFFFF',
    ...top(244 + at * 28, 30, 16, 16),
  }),
);

/** Covers the battle while its level loads. */
export const loadPanel: Layout = {
  is: 'panel',
  name: 'loadPanel',
  ...full,
  touch: 'solid',
  transitions: [
    {
      name: 'dots',
      auto: 0,
      steps: [0, 1, 2].map((at) => ({
        on: `words/strip/dot${at}`,
        at: at * 200,
        ms: 600,
        from: { alpha: 1 },
        to: { alpha: 0.4 },
      })),
    },
  ],
  children: [
    ...scenery.map((part) => ({ ...part, name: `cover_${part.name ?? 'picture'}` })),
    group('words', [
      {
        ...night('strip', '', 40, top(180, 572, 360, 76)),
        children: [
          picture('panel-night', top(0, 0, 360, 76)),
          text('开往战场', 40, top(56, 0, 170, 72), { face: 'title', color: '#FFFFFF' }),
          ...DOTS,
        ],
      } as Layout,
    ]),
  ],
};
