import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { Group } from 'three';
import { gameFonts } from '../../../tools/art/fonts.ts';
import { writeGlb } from '../../../tools/art/glb.ts';
import { node } from '../../../tools/art/nodes.ts';
import type { Recipe } from '../../../tools/art/recipe.ts';
import { levelFile, MODELS } from '../scene/files.ts';
import { card } from './card/card.ts';
import { drawnToyBits } from './effects/bits.ts';
import { drawnRescue } from './effects/rescue.ts';
import { faultsOf } from './levels/checkLevel.ts';
import type { Level } from './levels/Level.ts';
import { makeLibrary } from './library/library.ts';
import { BOSS_PARTS } from './parts/boss.ts';
import { CRAFT_FILES } from './parts/craft.ts';
import { BITS_FILE, BOSS_FILE, PLAYER_FILE, soldierFile, TANK_FILE, winnerFile } from './parts/files.ts';
import { FOE_TANK_PARTS } from './parts/foeTanks.ts';
import type { Part } from './parts/Part.ts';
import { PLAYER_TANKS } from './parts/playerTanks.ts';
import { makeSoldier } from './people/model.ts';
import { SOLDIERS, type SoldierKind } from './people/soldiers.ts';
import { makeScene } from './scene/scene.ts';
import { screens } from './screens/recipes.ts';
import { sound } from './sound/recipes.ts';

const SOURCES = ['.', '/tools/art/figure', '/tools/art/shape', '/tools/art/glb.ts', '/tools/art/glb'];

/** Each file in `levels/` that begins with a number is a level, in the order in which they are played. */
const LEVELS = readdirSync(join(import.meta.dirname, 'levels'))
  .filter((file) => /^\d/.test(file))
  .sort(new Intl.Collator('en', { numeric: true }).compare);

const partsFile = (path: string, parts: () => Part[]): Recipe => ({
  name: path.split('/').at(-1)!,
  from: SOURCES,
  make: async () => ({ [path]: await writeGlb(new Group().add(...parts().map((part) => part.written()))) }),
});

const scenes: Recipe[] = [
  partsFile(PLAYER_FILE, () => PLAYER_TANKS.flatMap(({ hull, turret }) => [hull, turret])),
  ...PLAYER_TANKS.map(({ name, empty, winner }) => ({
    name: `winner ${name}`,
    from: SOURCES,
    make: async () => {
      const commander = node('commander', [0, 0, 0], winner.show(winner.middle));
      return {
        [winnerFile(name)]: await writeGlb(node('winner', [0, 0, 0], empty.show(empty.middle), commander)),
      };
    },
  })),
  {
    name: 'toy bits',
    from: SOURCES,
    make: async () => ({ [BITS_FILE]: await writeGlb(new Group().add(drawnToyBits(), ...drawnRescue())) }),
  },
  partsFile(TANK_FILE, () => FOE_TANK_PARTS),
  partsFile(BOSS_FILE, () => BOSS_PARTS),
  ...CRAFT_FILES.map(([file, parts]) => partsFile(file, () => parts)),
  ...(Object.keys(SOLDIERS) as SoldierKind[]).map((kind) => ({
    name: `${kind} soldier`,
    from: SOURCES,
    make: async () => {
      const { model, clips } = makeSoldier(kind);
      return { [soldierFile(kind)]: await writeGlb(model, clips) };
    },
  })),
  {
    name: 'library',
    from: SOURCES,
    make: async () => ({ [MODELS]: await writeGlb(makeLibrary()) }),
  },
  ...LEVELS.map((file, at) => ({
    name: `level ${at + 1}`,
    from: SOURCES,
    make: async () => {
      const { default: level }: { default: Level } = await import(`./levels/${file}`);
      const faults = faultsOf(level);
      if (faults.length > 0) throw new Error(`art/levels/${file}: ${faults.join('; ')}`);
      const { scene, clips } = await makeScene(level);
      return { [levelFile(at + 1)]: await writeGlb(scene, clips) };
    },
  })),
];

export default [...scenes, ...screens, ...sound, card, gameFonts('tank')];
