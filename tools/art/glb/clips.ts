/*
 * Turns a three.js clip into a glTF animation, handing its numbers to the packer. Each track is
 * tied to a node and compared with the pose that node has now; those that differ become a sampler
 * and a channel each. So `nodes` must stand in their rest pose, and in the order of the glTF
 * nodes, as a place in this list is written as the channel's target.
 */
import { MeshoptEncoder } from 'meshoptimizer';
import { type AnimationClip, InterpolateDiscrete, type KeyframeTrack, type Object3D } from 'three';
import { type Filter, type Packer, padded } from './Packer.ts';

const PATHS: Record<string, { path: string; width: 3 | 4 }> = {
  position: { path: 'translation', width: 3 },
  quaternion: { path: 'rotation', width: 4 },
  scale: { path: 'scale', width: 3 },
};

/** Writes a clip. Its tracks are named as three.js does it: `name of the node.position`. */
export function packClip(clip: AnimationClip, nodes: readonly Object3D[], packer: Packer): object {
  // Keyed by the joined key times: tracks with equal times share one input, which is packed once.
  const times = new Map<string, number>();
  const samplers: object[] = [];
  const tracks = clip.tracks.map((track) => ({
    ...targetOf(track, nodes, clip.name),
    track: track.clone().optimize(),
  }));
  const moving = tracks.filter(({ track, rest }) => !isAtRest(track, rest));
  // A glTF animation needs at least one channel, so a clip that moves nothing keeps all its
  // tracks.
  const channels = (moving.length > 0 ? moving : tracks).map(({ track, node, path, width }) => {
    const key = track.times.join();
    if (!times.has(key))
      times.set(key, packer.short({ array: Float32Array.from(track.times), width: 1, bounds: true }));
    const steps = track.getInterpolation() === InterpolateDiscrete && { interpolation: 'STEP' };
    samplers.push({ input: times.get(key), output: packValues(track, width, packer), ...steps });
    return { sampler: samplers.length - 1, target: { node, path } };
  });
  return { name: clip.name, samplers, channels };
}

/** Such a track says nothing; and a model with other proportions may keep its own. */
function isAtRest({ values }: KeyframeTrack, rest: readonly number[]): boolean {
  // Keys lie end to end: in a quaternion track, value 5 belongs to the second key and meets
  // `rest[1]`.
  return values.every((value, at) => Math.abs(value - rest[at % rest.length]!) < 1e-5);
}

function targetOf(track: KeyframeTrack, nodes: readonly Object3D[], clip: string) {
  // The last dot counts, as names may have dots too: `arm.l.position` gives `arm.l` and
  // `position`.
  const dot = track.name.lastIndexOf('.');
  const [name, field] = [track.name.slice(0, dot), track.name.slice(dot + 1)];
  const target = PATHS[field];
  const node = nodes.findIndex((each) => each.name === name || each.uuid === name);
  if (!target || node < 0) throw new Error(`The clip "${clip}" moves "${track.name}", which is not there`);
  const rest = nodes[node]![field as 'position' | 'quaternion' | 'scale'].toArray();
  return { node, rest, ...target };
}

function packValues(track: KeyframeTrack, width: 3 | 4, packer: Packer): number {
  const values = Float32Array.from(track.values);
  const count = values.length / width;
  const isTurn = width === 4;
  const stride = isTurn ? 8 : 12;
  const filter: Filter = isTurn ? 'QUATERNION' : 'EXPONENTIAL';
  const bytes = isTurn
    ? MeshoptEncoder.encodeFilterQuat(values, count, stride, 14)
    : MeshoptEncoder.encodeFilterExp(values, count, stride, 15, 'SharedVector');
  // For turns this holds zeros, and tells only type and length; the turns themselves are in
  // `bytes`, 8 for each key.
  const array = isTurn ? new Int16Array(values.length) : values;
  return packer.short({
    array,
    width,
    normalized: isTurn,
    filter,
    filtered: { bytes, stride: padded(stride) },
  });
}
