import type { MomentaryOffer } from './MomentaryOffer.ts';

/**
 * An answer that counts once, and only while it is still wanted: videos and boxes answer late, or
 * twice. It tells whether it has counted: not if the answer itself says `false`, since nothing came of it.
 */
export function answerOnce<Data extends unknown[]>(
  isWanted: () => boolean,
  answer: (...data: Data) => unknown,
): (...data: Data) => boolean {
  let answered = false;
  return (...data) => {
    if (answered || !isWanted()) return false;
    answered = true;
    return answer(...data) !== false;
  };
}

/** What a video pays that ends when the screen has gone, or finds nothing to pay any more. One of the two. */
export type VideoOptions =
  | {
      /**
       * Gives what the player keeps for good. It must not disturb what he does by then. `false`: he gets nothing and
       * hears of nothing.
       */
      late: () => unknown;
    }
  | {
      /** What he asks for counts only now: the next time it costs no video. */
      next: MomentaryOffer;
    };

/** What a video calls that was seen to its end. It pays once: the reward while its screen is there, else `late`. */
export function payOnce(isThere: () => boolean, reward: () => unknown, late: () => unknown): () => boolean {
  return answerOnce(
    () => true,
    () => (isThere() && reward() !== false) || late(),
  );
}

/** Plays a reward video for a screen, unless one that came too late has paid for the same already. */
export function watchFor(
  screen: object,
  play: (end: () => boolean) => void,
  isThere: () => boolean,
  reward: () => unknown,
  options: VideoOptions,
): void {
  const pay = reward.bind(screen);
  if ('late' in options) play(payOnce(isThere, pay, options.late.bind(screen)));
  else if (!options.next.isPaid) play(payOnce(isThere, pay, () => options.next.payAhead()));
  else if (pay() !== false) options.next.use();
}
