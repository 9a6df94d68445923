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
