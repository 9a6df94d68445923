/** The screens, by the names of their files. */
const PANELS = [
  'First',
  'GameRun',
  'Push',
  'Box',
  'Win',
  'Fail',
  'Shop',
  'PanelAddGold',
  'Sign',
  'set',
] as const;
export type PanelName = (typeof PANELS)[number];

/** Screens that the game can do without when their files can't be had. */
export const OPTIONAL: ReadonlySet<PanelName> = new Set(['Push', 'Shop', 'PanelAddGold', 'Sign', 'set']);

export const panelFile = (name: PanelName) => `UIPanel/${name}.json`;

/** Views, each with the screen that it brings: also those that only another host would open. */
export const VIEWS = Object.fromEntries(
  [...PANELS, 'Box_tt', 'Fail_tt', 'Push_tt', 'Win_tt'].map((name) => [
    `UIPanel.${name}UI`,
    `UIPanel/${name}.json`,
  ]),
);

/** Screens that open over a battle, with the pictures that only they show. */
export const LATER_FILES = ['UIRes/boxes.png', ...PANELS.slice(2).map(panelFile)];
