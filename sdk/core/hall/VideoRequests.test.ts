import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { WebSubPlatform } from '../host/WebSubPlatform.ts';
import { SdkManager } from '../SdkManager.ts';
import { connect } from '../start/hostData.ts';
import { initSdkRoot } from '../start/panels.ts';
import { state } from '../state.ts';
import { fakePage, freshSdk } from '../testing/fixtures.ts';

const SECOND = 1000;

/**
 * What a phone does that is asked for a video. Where one was closed, it was the first; the player watches the next to
 * its end.
 */
type Way =
  | 'plays it'
  | 'tells its end twice'
  | 'tells its end late'
  | 'tells twice that it was closed'
  | 'says no before it says yes'
  | 'has none'
  | 'stays silent'
  | 'plays it late'
  | 'crashes';
/** What it tells while a video plays: that it begins, and that something covers the game. */
type Signs = 'begin, cover' | 'begin' | 'cover' | 'nothing';

const pass = (ms: number) => new Promise<void>((passed) => void setTimeout(passed, ms));

/** A phone that plays one video after the other. */
class MadePhone {
  plays = false;
  watched = 0;
  private played = 0;
  private last = Promise.resolve();
  private readonly page = fakePage({
    showReward: () => {
      this.last = this.last.then(() => this.answer());
    },
  });

  constructor(
    private readonly way: Way,
    private readonly signs: Signs,
  ) {}

  async showCard(): Promise<void> {
    this.cover(true);
    await pass(SECOND);
    this.cover(false);
  }

  private async answer(): Promise<void> {
    const { way } = this;
    await pass(way === 'plays it late' ? 10 * SECOND : 200);
    if (way === 'has none') this.page.cpp_Calljs?.(2200, false);
    if (way === 'has none' || way === 'stays silent') return;
    const isClosed = this.played++ === 0 && way === 'tells twice that it was closed';
    this.plays = true;
    this.cover(true);
    if (this.signs.includes('begin')) this.page.cpp_Calljs?.(2300);
    await pass((way === 'crashes' || isClosed ? 4 : 15) * SECOND);
    this.cover(false);
    this.plays = false;
    if (way === 'crashes') return;
    if (!isClosed) this.watched++;
    void this.tellEnd(!isClosed);
  }

  private async tellEnd(watched: boolean): Promise<void> {
    if (this.way === 'tells its end late') await pass(3 * SECOND);
    const isDenied = this.way === 'says no before it says yes';
    this.page.cpp_Calljs?.(2200, watched && !isDenied);
    if (!isDenied && !this.way.includes('twice')) return;
    await pass(SECOND / 10);
    this.page.cpp_Calljs?.(2200, watched);
  }

  private cover(covers: boolean): void {
    if (this.signs.includes('cover')) this.page.morvik_cpp_Calljs_setMusic?.(!covers);
  }
}

/**
 * A player asks for a video, and perhaps again, so long after the game goes on. Answers how many of the videos that
 * he has watched were paid, and for how long he looked at a game that stood still.
 */
async function visit(way: Way, signs: Signs, pressesAgainAfter?: number): Promise<string> {
  freshSdk();
  const phone = new MadePhone(way, signs);
  connect(new WebSubPlatform(), {});
  initSdkRoot();
  // Phones cover the game for other ads, too.
  void phone.showCard();
  await vi.advanceTimersByTimeAsync(5 * SECOND);

  let paid = 0;
  let longest = 0;
  const press = async () => {
    let waited = 0;
    SdkManager.showVideoAd(() => void paid++);
    while (state._block?.visible || phone.plays) {
      const [now, { plays }] = [Date.now(), phone];
      await vi.advanceTimersToNextTimerAsync();
      if (!plays) waited += Date.now() - now;
    }
    longest = Math.max(longest, waited);
  };
  await press();
  if (pressesAgainAfter !== undefined) {
    await vi.advanceTimersByTimeAsync(pressesAgainAfter);
    await press();
  }
  await vi.advanceTimersByTimeAsync(60 * SECOND);
  return `${paid}/${phone.watched} ${longest / SECOND} s`;
}

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

const any: Signs[] = ['begin, cover', 'begin', 'cover', 'nothing'];

// Paid of watched videos, and the longest wait.
test.each<[way: Way, tells: Signs[], pressedOnce: string, againAtOnce: string, againAfter9s: string]>([
  ['plays it', any, '1/1 0.2 s', '2/2 0.2 s', '2/2 0.2 s'],
  ['tells its end twice', any, '1/1 0.2 s', '2/2 0.2 s', '2/2 0.2 s'],
  ['tells its end late', ['begin, cover', 'cover'], '1/1 2.2 s', '2/2 2.2 s', '2/2 2.2 s'],
  ['tells its end late', ['begin'], '1/1 3.2 s', '2/2 3.2 s', '2/2 3.2 s'],
  ['tells its end late', ['nothing'], '1/1 0.2 s', '2/2 0.2 s', '2/2 0.2 s'],
  ['tells twice that it was closed', any, '0/0 0.2 s', '1/1 0.2 s', '1/1 0.2 s'],
  ['says no before it says yes', any, '1/1 0.2 s', '2/2 0.2 s', '2/2 0.2 s'],
  ['has none', any, '0/0 0.2 s', '0/0 0.2 s', '0/0 0.2 s'],
  ['stays silent', any, '0/0 8 s', '0/0 8 s', '0/0 8 s'],
  ['plays it late', any, '1/1 8 s', '2/2 8 s', '2/2 8 s'],
  ['crashes', ['begin, cover'], '0/0 2.2 s', '0/0 2.2 s', '0/0 2.2 s'],
  ['crashes', ['cover', 'nothing'], '0/0 4 s', '0/0 4 s', '0/0 4 s'],
  // It says that a video plays, and never again a word.
  ['crashes', ['begin'], '0/0 116.2 s', '0/0 116.2 s', '0/0 116.2 s'],
])('a phone that %s, and shows it by %j', async (way, tells, ...expected) => {
  for (const signs of tells) {
    const visits = [await visit(way, signs), await visit(way, signs, 0), await visit(way, signs, 9 * SECOND)];
    expect(visits, signs).toEqual(expected);
  }
});
