import { AnimType, isFlipping, isJumping } from './AnimType.ts';
import type { Player } from './Player.ts';
import { FAST } from './speeds.ts';

/** Lets a move that has played to its end lead on, if nothing else has begun meanwhile. */
export function followUp(runner: Player, ended: AnimType): void {
  const { animType, m_speedWAdd, walker } = runner;
  if (isJumping(ended) && isJumping(animType)) {
    if (!walker.grounded) runner.play(m_speedWAdd > FAST.roll ? AnimType.roll : AnimType.falling);
    return;
  }
  if (animType !== ended) return;
  const inAir = !walker.grounded && (ended === AnimType.slide || isFlipping(ended));
  runner.play(ended === AnimType.roll || inAir ? AnimType.falling : AnimType.run);
}
