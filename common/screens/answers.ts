/**
 * An answer that counts once, and only while it is still wanted: videos and boxes answer late, or
 * twice. It tells whether it has counted.
 */
export function answerOnce<Data extends unknown[]>(
  isWanted: () => boolean,
  answer: (...data: Data) => void,
): (...data: Data) => boolean {
  let answered = false;
  return (...data) => {
    if (answered || !isWanted()) return false;
    answered = true;
    answer(...data);
    return true;
  };
}
