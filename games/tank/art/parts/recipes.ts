/*
 * Lists the recipes for models that lie outside the levels' own files. Most write ready parts into
 * a shared file under the names by which `Part.show` refers to them; the winners and the library
 * put together small scenes instead.
 */
import { Group } from 'three';
import { writeGlb } from '../../../../tools/art/glb.ts';
import { node } from '../../../../tools/art/nodes.ts';
import type { Recipe } from '../../../../tools/art/recipe.ts';
import { MODELS } from '../../scene/files.ts';
import { drawnToyBits } from '../effects/bits.ts';
import { drawnRescue } from '../effects/rescue.ts';
import { makeLibrary } from '../library/library.ts';
import { BOSS_PARTS } from './boss.ts';
import { CRAFT_FILES } from './craft.ts';
import { BITS_FILE, BOSS_FILE, PLAYER_FILE, TANK_FILE, winnerFile } from './files.ts';
import { FOE_TANK_PARTS } from './foeTanks.ts';
import type { Part } from './Part.ts';
import { PLAYER_TANKS } from './playerTanks.ts';

const partsFile = (path: string, parts: () => Part[]): Recipe => ({
  name: path.split('/').at(-1)!,
  from: [],
  // Writes clones: `add` would take a mesh away from the parent it had before.
  make: async () => ({ [path]: await writeGlb(new Group().add(...parts().map((part) => part.written()))) }),
});

/**
 * These parts have no file of their own, so `show` puts in the mesh itself and not a reference.
 * Shown at their middles, turret and commander are back where they were drawn.
 */
const winners = PLAYER_TANKS.map(
  ({ name, empty, winner }): Recipe => ({
    name: `winner ${name}`,
    from: [],
    make: async () => {
      // `show` calls both meshes `look`; the node round this one gives the commander a name of his
      // own.
      const commander = node('commander', [0, 0, 0], winner.show(winner.middle));
      return {
        [winnerFile(name)]: await writeGlb(node('winner', [0, 0, 0], empty.show(empty.middle), commander)),
      };
    },
  }),
);

/** Tanks and aircraft, what flies off them, and what all levels share. */
export const parts: Recipe[] = [
  partsFile(PLAYER_FILE, () => PLAYER_TANKS.flatMap(({ hull, turret }) => [hull, turret])),
  ...winners,
  {
    name: 'toy bits',
    from: [],
    make: async () => ({ [BITS_FILE]: await writeGlb(new Group().add(drawnToyBits(), ...drawnRescue())) }),
  },
  partsFile(TANK_FILE, () => FOE_TANK_PARTS),
  partsFile(BOSS_FILE, () => BOSS_PARTS),
  ...CRAFT_FILES.map(([file, parts]) => partsFile(file, () => parts)),
  { name: 'library', from: [], make: async () => ({ [MODELS]: await writeGlb(makeLibrary()) }) },
];
