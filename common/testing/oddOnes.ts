import { Box3, type Object3D, Vector3 } from 'three';

/** Of things of one kind, those that differ from the middle one more than so many times: mostly a slipped digit. */
export function oddOnes(sizes: Readonly<Record<string, number>>, times = 4): string[] {
  const inOrder = Object.values(sizes).sort((one, other) => one - other);
  if (inOrder.length < 3) throw new RangeError(`${inOrder.length} things don't show which one is odd`);
  const middle = inOrder[Math.floor(inOrder.length / 2)]!;
  return Object.entries(sizes)
    .filter(([, size]) => !(size <= middle * times && size >= middle / times))
    .map(
      ([name, size]) =>
        `${name} measures ${Number(size.toPrecision(3))}, others about ${Number(middle.toPrecision(3))}`,
    );
}

/** From corner to opposite corner of the box round it. */
export const sizeOf = (thing: Object3D): number =>
  new Box3().setFromObject(thing).getSize(new Vector3()).length();
