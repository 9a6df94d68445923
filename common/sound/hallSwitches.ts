import { sound } from '../../engine/sound/sound.ts';
import { type AudioInfo, PlatformT } from '../../sdk/index.ts';

/**
 * The three switches that the hall keeps for all its games. Each game has a copy of its own among its records
 * and hands it over as an object whose fields read and write there.
 */
export type Switches = AudioInfo;

/** Lets the engine be as loud as the player's switches say. */
export function heedSwitches({ sound: sounds, music }: Switches): void {
  sound.soundMuted = !sounds;
  sound.musicMuted = !music;
}

/** Whoever has asked the hall, and shows the switches when it answers. */
const waiting = new Set<() => void>();
/** The switches as they stood last: what differs from them when the hall is to be told, the player has used. */
let last: Partial<Switches> = {};
/** What the player has chosen while an answer is on its way: there he knows better than the hall's old value. */
let chosen: Partial<Switches> = {};
/** Holds choices that the hall doesn't know yet. */
let untold: Switches | undefined;

/**
 * Takes over what the hall says, whenever that comes; a switch that it leaves out stays as it is. `taken` runs then,
 * and also when the hall answers somebody else first.
 */
export function followHall(own: Switches, taken = () => {}): void {
  if (waiting.size === 0) chosen = {};
  waiting.add(taken);
  last = { ...own };
  void PlatformT.geth5Data((said) => {
    if (said) {
      Object.assign(own, { ...said, ...chosen });
      last = { ...own };
      heedSwitches(own);
      for (const show of waiting) show();
    }
    waiting.delete(taken);
    if (said || waiting.size === 0) tellLate();
  });
}

/**
 * Tells the hall what the player has chosen. It takes all three switches at once: until it has told its own, it would
 * lose those that he hasn't touched.
 */
export function tellHall(own: Switches): void {
  for (const name of ['music', 'sound', 'vibrate'] as const)
    if (own[name] !== last[name]) chosen[name] = own[name];
  last = { ...own };
  untold = own;
  if (PlatformT.loaded || waiting.size === 0) tellLate();
}

function tellLate(): void {
  if (!untold) return;
  const { music, sound: sounds, vibrate } = untold;
  untold = undefined;
  PlatformT.updateH5Data(music, sounds, vibrate);
}

// Whoever leaves before the hall has answered has chosen all the same.
addEventListener('pagehide', tellLate);
