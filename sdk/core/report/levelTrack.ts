import { state } from '../state.ts';
import { SdkCache } from '../store/SdkCache.ts';

/** Whether a player's levels are recorded. It is decided once, at the first level. */
enum Sampling {
  undecided,
  in,
  out,
}

/** 1 when this player's levels are recorded. Only players who are new in this visit can be drawn. */
export function getLevelTrack(): number {
  const known = SdkCache.getItem<number>(SdkCache.DOT_HAVE_TRACK, Sampling.undecided);
  if (state.trackNum === 0 || known !== Sampling.undecided) return known;
  const drawn = state.newPlayer && Math.random() * 100 <= state.trackNum;
  const sampling = drawn ? Sampling.in : Sampling.out;
  SdkCache.setItem(SdkCache.DOT_HAVE_TRACK, sampling);
  return sampling;
}
