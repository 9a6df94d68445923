import type { Wanted } from '../../../../tools/art/names/Names.ts';
import { GAME_MAIN, type Promised } from '../../screens/pui/components.ts';

/** What the screens look for besides, by name. */
const MORE: Record<string, Wanted> = {
  Start: { nodes: ['Cash/Txt_num', 'Btn_useIt/video'] },
  Game: { nodes: ['Btn_skip/video'], controllers: ['Key/number'] },
  Event: { nodes: ['Combo/number'] },
  Setting: { nodes: ['Btn_sound/check', 'Btn_music/check', 'Btn_shake/check'] },
  Skin: { nodes: ['tab_glove', 'tab_hook', 'tab_watch'] },
  SkinItem: { controllers: ['state', 'worn'] },
  GetProp: { nodes: ['Btn_unlock/video'] },
  Complete: { nodes: ['Title/Txt_level', 'cash/Txt_cash'] },
  Fail: { nodes: ['Btn_Revive/video', 'large'] },
  PGameLoading: { nodes: ['progress/fill', 'progress/tip'] },
};

const wanted = ({ parts, controllers, transitions }: Promised): Wanted => ({
  ...(parts && { order: [...parts] }),
  ...(controllers && { controllers: [...controllers] }),
  ...(transitions && { transitions: [...transitions] }),
});

/**
 * What the screens look for in their components. The order of the children is promised, too, so that a
 * studio's own layouts can take the place of these.
 */
export const components: Record<string, Wanted> = Object.fromEntries(
  Object.entries(GAME_MAIN).map(([name, promised]) => [name, { ...wanted(promised), ...MORE[name] }]),
);
