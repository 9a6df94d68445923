import { AnimationClip, type KeyframeTrack, type Object3D } from 'three';

/**
 * The clip as it moves this one model. Files name the bones that a clip moves; three.js can't read
 * every name in a track, but it finds each node by its number.
 */
export function bindClip(model: Object3D, clip: AnimationClip): AnimationClip {
  const numbers = new Map<string, string>();
  model.traverse(({ name, uuid }) => {
    if (!numbers.has(name)) numbers.set(name, uuid);
  });
  const tracks = clip.tracks.flatMap((track) => {
    const dot = track.name.lastIndexOf('.');
    const number = numbers.get(track.name.slice(0, dot));
    // Clips are shared: not every model has every bone.
    if (!number) return [];
    const Kind = track.constructor as new (
      ...parts: ConstructorParameters<typeof KeyframeTrack>
    ) => KeyframeTrack;
    return new Kind(number + track.name.slice(dot), track.times, track.values, track.getInterpolation());
  });
  return new AnimationClip(clip.name, clip.duration, tracks);
}
