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

export interface VideoOptions {
  /**
   * Gives what the player keeps for good when the screen has gone before the video ends, or finds nothing to pay any
   * more. It must not disturb what he does by then. `false`, or no such answer: he gets nothing and hears of nothing.
   */
  late?: () => unknown;
}

/** What a video calls that was seen to its end. It pays once: the reward while its screen is there, else `late`. */
export function payOnce(
  isThere: () => boolean,
  reward: () => unknown,
  late = (): unknown => false,
): () => boolean {
  return answerOnce(
    () => true,
    () => (isThere() && reward() !== false) || late(),
  );
}
