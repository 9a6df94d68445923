import { LONGEST_VIDEO_MS, SHORTEST_VIDEO_MS } from '../constants.ts';

/** How far a video has come since the last reward, as far as the phone has told. */
enum Step {
  none,
  asked,
  /** The phone has said that it begins, or has covered the game. */
  shown,
}

/**
 * The reward videos that a phone was asked for. It never says which of them it speaks of, and each phone leaves
 * something else out. Two rules hold for them all: a "no" ends the waiting at once, and a video that was watched to
 * its end pays the newest request that wasn't paid, even if a "no" had ended it. Better one reward too many than a
 * wait, or a lost one.
 */
export class VideoRequests<Request> {
  private unpaid: { request: Request; askedAt: number }[] = [];
  private step = Step.none;
  private lastReward = { step: Step.none, at: 0 };

  ask(request: Request, now: number): void {
    // What a phone was asked for so long ago, it has forgotten.
    this.unpaid = this.unpaid.filter(({ askedAt }) => now - askedAt < LONGEST_VIDEO_MS);
    this.unpaid.push({ request, askedAt: now });
    this.step = Step.asked;
  }

  showsOne(): void {
    this.step = Step.shown;
  }

  /** A video was watched to its end: the request that it pays, if any. */
  watched(now: number): Request | undefined {
    // Some phones tell an end twice. Another video would have come as far as the last one, and not so soon.
    const isToldAgain = this.step < this.lastReward.step && now - this.lastReward.at < SHORTEST_VIDEO_MS;
    if (isToldAgain) return undefined;
    this.lastReward = { step: this.step, at: now };
    this.step = Step.none;
    return this.unpaid.pop()?.request;
  }
}
