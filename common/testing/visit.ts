import { vi } from 'vitest';
import { resizeDrawing, stageRenderer } from '../../engine/stage/drawing.ts';
import { setWatches } from '../../engine/testing/chance.ts';
import { held } from '../../engine/testing/held.ts';
import { clock } from '../../engine/time/Clock.ts';
import { hearFaults } from './faults.ts';
import { holdVideos, pass } from './player.ts';

/** Pixels for a design unit: pictures this small cost nothing. */
const TINY = 0.02;
/** Pictures on the stage are kept for so many seconds after they were seen. */
const IDLE = 61;

/** Opens a game for a long visit, in which the test leads the clock and ends the videos. Faults go into the list. */
export async function beginVisit(openGame: () => Promise<void>, faults: string[]): Promise<void> {
  hearFaults(faults);
  await openGame();
  vi.spyOn(clock, 'advance').mockImplementation(() => {});
  setWatches();
  holdVideos();
  resizeDrawing(TINY);
}

/** The page has that size from now on. */
export function turnPhone(width: number, height: number): void {
  vi.spyOn(window, 'innerWidth', 'get').mockReturnValue(width);
  vi.spyOn(window, 'innerHeight', 'get').mockReturnValue(height);
  window.dispatchEvent(new Event('resize'));
  resizeDrawing(TINY);
}

/** What the page holds once all is given back that hasn't been drawn for a while. */
export function heldAtRest(): ReturnType<typeof held> {
  pass(IDLE);
  clock.draw();
  stageRenderer().gc.run();
  return held();
}
