import { picturePath } from '../scene/wear.ts';
import { GameGlobals } from '../state/GameGlobals.ts';
import { GameTables } from '../tables/GameTables.ts';
import type { LevelRecord } from '../tables/LevelRecord.ts';
import { choicePicture } from '../tables/paths.ts';

const { State_Swear, State_Mill, State_Draw, State_Draw2 } = GameTables;

/** What a step's tool wears, and what comes onto a nail that gets what the customer wishes. */
function worn(step: number, wish: number): string[] {
  const tool = `${step}_${(GameGlobals.shopSelect[step] ?? 0) + 1}`;
  if (step === State_Swear) return [tool, `NailColour_${wish}`];
  if (step === State_Mill) return [tool];
  if (step === State_Draw) return [`NailPicture_${wish}`];
  if (step === State_Draw2) return [`NailSticker_${wish}`, `NailSticker2_${wish}`];
  return [];
}

/** The pictures that a level will most likely need, in the order in which they are seen. */
export function picturesOf(level: LevelRecord): string[] {
  const { GameState: steps, Task: wishes, DrawAt: fingers = [] } = level;
  const firstFinger = steps.length - fingers.length;
  return steps.flatMap((step, at) => {
    const wish = wishes[Math.max(at - firstFinger + 1, 0)] ?? 1;
    const choices = Array.from({ length: GameTables.choices[step] ?? 0 }, (_, nth) =>
      choicePicture(step, nth + 1, level),
    );
    return [...choices, ...worn(step, wish).map(picturePath)];
  });
}
