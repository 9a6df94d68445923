/*
 * Builds one flat disc that fades out towards its rim, and hands out meshes that share it. The
 * clips find those meshes by the name "spot", and shrink them while somebody lies down.
 */
import { type AnimationClip, BufferGeometry, Float32BufferAttribute, Mesh, type Object3D } from 'three';
import { materialNamed } from '../../../../../tools/art/nodes.ts';
import { rgb } from '../../../../../tools/art/shape/colors.ts';
import { scaling } from '../../../art/scene/motion.ts';
import { SHADE } from '../materials.ts';

/** A soft dark spot on the floor. */
const spot = (() => {
  const [radius, points] = [0.46, 16];
  const ink = rgb('#5a3d5c');
  const rings = [
    [0, 0.5],
    [0.5, 0.36],
    [1, 0],
  ] as const;
  const [positions, normals, colors]: number[][] = [[], [], []];
  const indices: number[] = [];
  // Vertices go ring by ring, 16 to a ring, so point `at` of a ring has the index ring * 16 + at.
  // The first ring has radius 0: its points all lie in the middle.
  for (const [share, dark] of rings)
    for (let at = 0; at < points; at++) {
      const angle = (at / points) * Math.PI * 2;
      positions!.push(radius * share * Math.cos(angle), 0, radius * share * Math.sin(angle));
      normals!.push(0, 1, 0);
      colors!.push(...ink, dark);
    }
  for (const ring of [0, 1])
    for (let at = 0; at < points; at++) {
      // The last point joins the first again: for at = 15, b is ring * 16.
      const [a, b] = [ring * points + at, ring * points + ((at + 1) % points)];
      indices.push(a, b, b + points, a, b + points, a + points);
    }
  return new BufferGeometry()
    .setAttribute('position', new Float32BufferAttribute(positions!, 3))
    .setAttribute('normal', new Float32BufferAttribute(normals!, 3))
    .setAttribute('color', new Float32BufferAttribute(colors!, 4))
    .setIndex(indices);
})();

export function makeSpot(size = 1): Object3D {
  const mesh = new Mesh(spot, materialNamed(SHADE));
  mesh.name = 'spot';
  mesh.position.y = 0.045;
  mesh.scale.setScalar(size);
  return mesh;
}

/** Nobody throws it on the floor while he lies in his bed. */
export function withSpots(clips: AnimationClip[]): AnimationClip[] {
  const [there, gone]: [number, number, number][] = [
    [1, 1, 1],
    [0.001, 0.001, 0.001],
  ];
  for (const clip of clips) {
    const [first, last] = { Sleep: [there!, gone!], Qichuang: [gone!, there!] }[clip.name] ?? [];
    if (!first || !last) continue;
    // The change takes 0.1 from here on: Sleep shrinks the spot from 0.3 to 0.4, and a Qichuang of
    // length 1 brings it back from 0.8 to 0.9.
    const turn = clip.name === 'Sleep' ? 0.3 : clip.duration - 0.2;
    clip.tracks.push(
      scaling('spot', [
        [0, first],
        [turn, first],
        [turn + 0.1, last],
        [clip.duration, last],
      ]),
    );
  }
  return clips;
}
