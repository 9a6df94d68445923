import type { Wanted } from '../../../../tools/art/names/Names.ts';
import { GAME_MAIN, type Promised } from '../../screens/pui/components.ts';

const wanted = ({ parts, controllers, transitions }: Promised): Wanted => ({
  ...(parts && { order: [...parts] }),
  ...(controllers && { controllers: controllers.filter(Boolean) }),
  ...(transitions && { transitions: [...transitions] }),
});

/** What the components promise: the order, too, so that a studio's own layouts can take the place of these. */
export const components: Record<string, Wanted> = Object.fromEntries(
  Object.entries(GAME_MAIN).map(([name, promised]) => [name, wanted(promised)]),
);
