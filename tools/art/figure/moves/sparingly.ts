import type { KeyframeTrack } from 'three';

/** How far a value may be from what it was. */
const NEAR = { quaternion: 0.008, position: 0.0006, scale: 0.004 };

/** The same track with only each second, third or later key, where the way between them is nearly straight. */
export function sparingly(track: KeyframeTrack): KeyframeTrack {
  const near = NEAR[track.name.split('.').at(-1) as keyof typeof NEAR];
  const width = track.getValueSize();
  const last = track.times.length - 1;
  for (let every = Math.floor(last / 2); every > 1; every--) {
    if (last % every !== 0 || mostOff(track.values, width, every) > near) continue;
    const kept = Array.from({ length: last / every + 1 }, (_, at) => at * every);
    const Kind = track.constructor as new (name: string, times: number[], values: number[]) => KeyframeTrack;
    return new Kind(
      track.name,
      kept.map((key) => track.times[key]!),
      kept.flatMap((key) => [...track.values.subarray(key * width, (key + 1) * width)]),
    );
  }
  return track;
}

/** How far the keys that would be left out are from the straight way. */
function mostOff(values: Float32Array, width: number, every: number): number {
  let most = 0;
  for (let at = 0; at < values.length; at++) {
    const key = Math.floor(at / width);
    const [from, way] = [key - (key % every), (key % every) / every];
    if (way === 0) continue;
    const part = at % width;
    const straight = values[from * width + part]! * (1 - way) + values[(from + every) * width + part]! * way;
    most = Math.max(most, Math.abs(values[at]! - straight));
  }
  return most;
}
