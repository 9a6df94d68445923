import type { Object3D } from 'three';
import { childNamed } from '../../../engine/script/find.ts';
import { setActive } from '../../../engine/script/life.ts';

/** The signs that spell a price: `1234` is "1.2K", with "D" for the point. */
function signsOf(value: number): string[] {
  const [thousands, hundreds] = [Math.floor(value / 1000), Math.floor((value % 1000) / 100)];
  if (thousands > 0) return [`${thousands}`, 'D', `${hundreds}`, 'K'];
  return [...`${value}`];
}

/** Shows a price with signs that stand in the world, about the middle of their place. */
export function showCost(slots: Object3D[], value: number, spacing: number): void {
  const signs = signsOf(value);
  slots.forEach((slot, at) => {
    setActive(slot, at < signs.length);
    slot.position.x = (at - (signs.length - 1) / 2) * spacing;
    const sign = childNamed(slot, signs[at] ?? '');
    for (const child of slot.children) setActive(child, child === sign);
  });
}
