import { Group } from 'three';
import { writeGlb } from '../../../tools/art/glb.ts';
import type { Recipe } from '../../../tools/art/recipe.ts';
import { LEVELS } from './levels/index.ts';
import { makeLibrary } from './library/library.ts';
import { FOLDER, PLAYER_FILE, TANK_FILE } from './parts/files.ts';
import { FOE_TANK_PARTS } from './parts/foeTanks.ts';
import type { Part } from './parts/Part.ts';
import { PLAYER_TANKS } from './parts/playerTanks.ts';
import { makeRigClips } from './scene/rig.ts';
import { makeScene } from './scene/scene.ts';

const SOURCES = ['.', '/tools/art/figure', '/tools/art/shape', '/tools/art/glb.ts', '/tools/art/glb'];

const partsFile = (path: string, parts: () => Part[]): Recipe => ({
  name: path.split('/').at(-1)!,
  from: SOURCES,
  make: async () => ({ [path]: await writeGlb(new Group().add(...parts().map((part) => part.written()))) }),
});

const scenes: Recipe[] = [
  partsFile(PLAYER_FILE, () => PLAYER_TANKS.flatMap(({ hull, turret }) => [hull, turret])),
  partsFile(TANK_FILE, () => FOE_TANK_PARTS),
  {
    name: 'library',
    from: SOURCES,
    make: async () => ({ [`${FOLDER}Model.lh`]: await writeGlb(makeLibrary()) }),
  },
  ...LEVELS.map((level, at) => ({
    name: `level ${at + 1}`,
    from: SOURCES,
    make: async () => ({
      [`${FOLDER}Level${at + 1}.ls`]: await writeGlb(await makeScene(level), makeRigClips()),
    }),
  })),
];

export default [...scenes];
