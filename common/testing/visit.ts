import { vi } from 'vitest';
import { resizeDrawing } from '../../engine/stage/drawing.ts';
import { setWatches } from '../../engine/testing/chance.ts';
import { clock } from '../../engine/time/Clock.ts';
import { hearFaults } from './faults.ts';
import { holdVideos } from './player.ts';

/** Pixels for a design unit: pictures this small cost nothing. */
const TINY = 0.02;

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
