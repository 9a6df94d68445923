import { BufferGeometry, Float32BufferAttribute, Mesh, MeshBasicMaterial } from 'three';

/** Light that can be seen through: brightest in the middle of a beam. */
const BEAM = new MeshBasicMaterial({ name: 'sunbeam', fog: false, transparent: true, depthWrite: false });
const GOLD = [1, 0.97, 0.78] as const;

/** Where a beam meets the ground, its width, and how strong it is. */
const BEAMS = [
  [1.6, 16, 1.5, 0.34],
  [-0.6, 19, 1, 0.28],
  [-2.6, 22, 1.8, 0.34],
  [3.6, 26, 2.2, 0.28],
] as const;

/** How far aside a beam is at what height, and its strength there. */
const SLOPE = [
  [0, 0, 0],
  [2.6, 4.2, 1],
  [5.6, 9, 0],
] as const;

/** Slanting beams of the sun between the trees. */
export function makeSunbeams(): Mesh {
  const [places, inks, corners]: [number[], number[], number[]] = [[], [], []];
  for (const [x, z, width, strength] of BEAMS) {
    const first = places.length / 3;
    for (const [aside, y, share] of SLOPE)
      for (const across of [-0.5, 0, 0.5]) {
        places.push(x + aside + across * width, y, z);
        inks.push(...GOLD, across ? 0 : share * strength);
      }
    for (const row of [0, 3])
      for (const column of [0, 1]) {
        const at = first + row + column;
        // They look at the player.
        corners.push(at, at + 3, at + 1, at + 1, at + 3, at + 4);
      }
  }
  const geometry = new BufferGeometry();
  geometry.setAttribute('position', new Float32BufferAttribute(places, 3));
  geometry.setAttribute('color', new Float32BufferAttribute(inks, 4));
  geometry.setIndex(corners);
  const mesh = new Mesh(geometry, BEAM);
  mesh.name = 'sunbeams';
  return mesh;
}
