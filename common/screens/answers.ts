/** An answer that counts once, and only while it is still wanted: videos and boxes answer late, or twice. */
export function answerOnce<Data extends unknown[]>(
  isWanted: () => boolean,
  answer: (...data: Data) => void,
): (...data: Data) => void {
  let answered = false;
  return (...data) => {
    if (answered || !isWanted()) return;
    answered = true;
    answer(...data);
  };
}
