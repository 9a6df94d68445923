import type { Object3D } from 'three';
import { childNamed } from '../../../../engine/script/find.ts';
import { getScript } from '../../../../engine/script/life.ts';
import { registerScript } from '../../../../engine/script/registry.ts';
import { Script3D } from '../../../../engine/world/Script3D.ts';
import { UserStore } from '../../save/UserStore.ts';

/** Enemies who come together in the middle of a battle, as the level has them. */
export class Wave extends Script3D {
  /** They come when no more than so many others are there. */
  left = 0;
  /** Only who has seen all levels meets them. */
  later = false;
  /** Names of their units. */
  units: string[] = [];
}

registerScript('Wave', Wave);

/** All waves of a level, in the order in which they come. */
const wavesOf = (root: Object3D): Wave[] =>
  (childNamed<Object3D>(root, 'waves')?.children ?? []).flatMap((node) => getScript(node, Wave) ?? []);

const comes = ({ later }: Wave, level: number) => !later || level > UserStore.levelMax;

/** The waves that come in a battle for this level of the player's. */
export const wavesFor = (root: Object3D, level: number): Wave[] =>
  wavesOf(root).filter((wave) => comes(wave, level));

/** Names of all who stay away from it. */
export const absentFrom = (root: Object3D, level: number): ReadonlySet<string> =>
  new Set(wavesOf(root).flatMap((wave) => (comes(wave, level) ? [] : wave.units)));
