import { beforeAll, expect, it, vi } from 'vitest';
import { breathe } from '../../common/testing/breathe.ts';
import { turnPhone } from '../../common/testing/visit.ts';
import { Finger } from '../../engine/testing/Finger.ts';
import { seen } from '../../engine/testing/seen.ts';
import { clock, TICK } from '../../engine/time/Clock.ts';
import { EventManager } from './events/EventManager.ts';
import { RUB_MS } from './scene/RubbingHand.ts';
import { ModelData } from './tables/ModelData.ts';
import { openGame } from './testing/game.ts';
import { playOn } from './testing/plain.ts';
import '../../engine/testing/longPlay.ts';

const LONGEST_SECONDS = 9;
const ROUND_TICKS = Math.round(RUB_MS / TICK);
/** Short, narrow, and turned on its side. */
const PHONES: [width: number, height: number][] = [
  [375, 667],
  [360, 800],
  [800, 360],
];

const finger = new Finger();

beforeAll(openGame);
beforeAll(() => void vi.spyOn(clock, 'advance').mockImplementation(() => {}));

/** Plays until the hand shows how to paint. */
async function awaitHand(): Promise<void> {
  while (seen('paintTip')?.alpha !== 1) {
    playOn();
    await breathe();
  }
  // Nothing can be touched until the next step stands.
  while (seen('lockSprite')) clock.step();
}

/** Does what the hand has shown, until the garment is done; answers the seconds. */
function imitate(): number {
  const hand = seen('hand')!;
  const way = Array.from({ length: ROUND_TICKS }, () => {
    clock.step();
    return hand.parent!.toGlobal(hand);
  });
  const begun = clock.frame;
  const seconds = () => (clock.frame - begun) / 60;
  finger.down(way[0]!.x, way[0]!.y);
  for (let at = 1; !seen('btn_next') && seconds() < 2 * LONGEST_SECONDS; at++) {
    const { x, y } = way[at % ROUND_TICKS]!;
    finger.move(x, y);
  }
  finger.up();
  return seconds();
}

it('whoever does as the hand shows has every garment done with either tool, however the phone is held', async () => {
  const late: string[] = [];
  for (const { id } of ModelData) {
    EventManager.getIns().emit('EVENT_SKIP_SPECIAL', id);
    for (const tool of ['spray', 'brush']) {
      await awaitHand();
      turnPhone(...PHONES[id % PHONES.length]!);
      const taken = imitate();
      if (taken >= LONGEST_SECONDS) late.push(`garment ${id}, ${tool}: ${taken.toFixed(1)}`);
    }
  }
  expect(late).toEqual([]);
});
