import { loader } from '../load/loader.ts';
import { Channel } from './Channel.ts';
import { isAudible, pauseOutput, whenOpen } from './output.ts';
import { nextSpeed } from './pitch.ts';
import type { Recording } from './Recording.ts';

/** A sound that comes later than this (milliseconds) no longer belongs to what the player did. */
const LATE = 250;
/** The same sound twice within so many milliseconds is heard once: together they would only be louder. */
const TOGETHER = 40;
/** Of one sound, so many ring at the same time; the oldest makes room. */
const MOST = 4;
/** A call of so many seconds, such as a fanfare, has a tune of its own: meanwhile the music steps back. */
const CALL = 1.6;

const music = new Channel();
const sounds = new Channel();

/** The last piece of music, and what ends it. */
let piece = '';
let stopPiece = () => {};
/** What ends each play of a sound, and when that began (milliseconds); what is held until it is stopped has no such time. */
type Playing = Map<() => void, number | undefined>;
/** The sounds that play now, by path. */
const playing = new Map<string, Playing>();

interface Play {
  /** How often in a row; 0 is without end. */
  times?: number;
  /** Seconds of the file that are left out at its beginning. */
  from?: number;
  /** From 0 to 1: what is far away is softer. */
  volume?: number;
  /** Hears once when it is over: played, stopped, or left out. */
  done?: () => void;
}

/** One piece of music, and any number of sounds beside it. */
export const sound = {
  /** Plays a piece in place of the one before: again and again without a gap, unless it is told how often. */
  playMusic(path: string, { times = 0, from = 0, done }: Play = {}): void {
    sound.stopMusic();
    if (piece !== path) loader.get<Recording>(piece)?.forget();
    piece = path;
    let stop = () => {};
    const end = () => {
      if (stopPiece !== end) return;
      stopPiece = () => {};
      stop();
      done?.();
    };
    stopPiece = end;
    whenOpen(async () => {
      const file = await fetchSound(path);
      if (stopPiece !== end) return;
      if (file) stop = music.start(file, { times, done: end, from });
      else end();
    });
  },

  stopMusic(): void {
    stopPiece();
  },

  /** Plays a sound. One that nobody could hear now is left out. */
  play(path: string, { times = 1, from = 0, volume = 1, done }: Play = {}): void {
    const asked = performance.now();
    const ends: Playing = playing.get(path) ?? new Map();
    playing.set(path, ends);
    if (times > 0 && !makeRoom(ends, asked)) {
      done?.();
      return;
    }
    let stop = () => {};
    const end = () => {
      if (!ends.delete(end)) return;
      stop();
      done?.();
    };
    ends.set(end, times > 0 ? asked : undefined);
    const begin = (file?: Recording) => {
      const lost = times > 0 && (!isAudible() || performance.now() - asked > LATE);
      if (!file || lost || !ends.has(end)) {
        end();
        return;
      }
      // A salvo is hardly louder than a shot.
      const share = volume / Math.sqrt(ends.size);
      stop = sounds.start(file, { times, done: end, from, speed: nextSpeed(path), volume: share });
      if (times === 1 && file.seconds >= CALL) music.stepBack(file.seconds - CALL / 2);
    };
    const loaded = loader.get<Recording>(path);
    if (times === 0) whenOpen(async () => begin(await fetchSound(path)));
    else if (loaded?.buffer) begin(loaded);
    else fetchSound(path).then(begin);
  },

  /** Ends a sound, however often it plays. */
  stop(path: string): void {
    for (const end of [...(playing.get(path)?.keys() ?? [])]) end();
  },

  /** While the phone shows something else over the game, everything is silent; then it goes on. */
  pause(): void {
    pauseOutput(true);
  },
  resume(): void {
    pauseOutput(false);
  },

  /** From 0 to 1. */
  get musicVolume() {
    return music.volume;
  },
  set musicVolume(volume: number) {
    music.volume = volume;
  },
  get soundVolume() {
    return sounds.volume;
  },
  set soundVolume(volume: number) {
    sounds.volume = volume;
  },
  get musicMuted() {
    return music.muted;
  },
  set musicMuted(muted: boolean) {
    music.muted = muted;
  },
  get soundMuted() {
    return sounds.muted;
  },
  set soundMuted(muted: boolean) {
    sounds.muted = muted;
  },
};

/** Whether one more of a sound is heard beside those that play. Of too many the oldest ends, but none that is held. */
function makeRoom(ends: Playing, now: number): boolean {
  const others = [...ends].filter(([, began]) => began !== undefined);
  if (others.some(([, began]) => now - began! < TOGETHER)) return false;
  if (others.length >= MOST) others[0]![0]();
  return true;
}

/** Brings a sound, ready to be played; undefined when it can't be had. */
export async function fetchSound(path: string): Promise<Recording | undefined> {
  const file = await loader.fetch<Recording>(path);
  try {
    await file?.decode();
    return file;
  } catch {
    console.warn(`${path} is no sound that this browser can play`);
    return undefined;
  }
}
