/** The screens, by the names of their files. */
export type PanelName =
  'First' | 'GameRun' | 'Box' | 'Fail' | 'Win' | 'Shop' | 'set' | 'Sign' | 'Push' | 'PanelAddGold';
