import type { Bench } from '../room/Bench.ts';
import { SoundManager } from './SoundManager.ts';

const SOUNDS = { spray: SoundManager.SPRAY, brush: SoundManager.BRUSH };

/** Lets tools be heard as long as they are pressed, and tells by ear when the pattern is on. */
export function followBench(bench: Bench): void {
  const sounds = SoundManager.getIns();
  let completeProgress = false;
  bench.on('works', bench, (tool) => {
    for (const sound of Object.values(SOUNDS)) sounds.stopSound(sound);
    if (tool) sounds.playSound(SOUNDS[tool], 0);
  });
  bench.on('progress', bench, (share) => {
    if (share > 1 && !completeProgress) sounds.playSound(SoundManager.correct);
    completeProgress = share > 1;
  });
}
