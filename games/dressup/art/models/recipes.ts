/*
 * Lists the recipes that turn this game's models and pictures into files. Each recipe pairs the
 * sources it depends on, in from, with a make that imports its modules on demand and returns file
 * contents by output path. Prefabs pass through file, which writes them as binary glTF; the
 * picture recipes return encoded images directly.
 */
import type { Recipe } from '../../../../tools/art/recipe.ts';
import type { Prefab } from './Prefab.ts';

const MODELS = 'scene/EngineScene_Model/Conventional/';
const SHARED = ['numbers.ts', 'meshes.ts', '/tools/art/glb.ts'];

/** Pictures of garments take the longest of all to draw: so many recipes share them, side by side. */
const SHARES = 6;

/** Sources are loaded when they are needed: what has not changed is not even read. */
const file = async ({ root, clips }: Prefab) => {
  // Repeated calls get the module from the runtime's cache, so the import costs once.
  const { writeGlb } = await import('../../../../tools/art/glb.ts');
  return writeGlb(root, clips);
};

/**
 * What from leaves out cannot mark a recipe as changed, so a new import in a builder may need an
 * entry here.
 */
export const models: Recipe[] = [
  {
    name: 'room and customer',
    from: ['scene', 'room', 'figure', 'cloth', 'garments', 'jewels', ...SHARED],
    async make() {
      const { make } = await import('./scene/roomFile.ts');
      return { 'scene/EngineScene_Main/Conventional/Main.ls': await file(await make()) };
    },
  },
  {
    name: 'garments',
    from: ['cloth', 'garments', 'figure/body.ts', ...SHARED],
    async make() {
      const { GARMENTS } = await import('./garments/index.ts');
      const { makeHanging } = await import('./garments/files.ts');
      // The index counts from 0 but garments and file names from 1.
      const files = GARMENTS.map(async (_, at) => [
        `${MODELS}yifu${at + 1}.lh`,
        await file({ root: makeHanging(at + 1), clips: [] }),
      ]);
      return Object.fromEntries(await Promise.all(files));
    },
  },
  {
    name: 'tools',
    from: ['tools', ...SHARED],
    async make() {
      const { makeBrush, makeCan } = await import('./tools/files.ts');
      return {
        [`${MODELS}pengqi.lh`]: await file(makeCan()),
        [`${MODELS}shuazi.lh`]: await file(makeBrush()),
      };
    },
  },
  {
    name: 'sparkles',
    from: ['scene/sparkles.ts', '/tools/art/glb.ts'],
    async make() {
      const { make } = await import('./scene/sparkles.ts');
      return { [`${MODELS}finishParticle.lh`]: await file(make()) };
    },
  },
  {
    name: 'colours and patterns',
    from: ['pictures'],
    make: async () => (await import('./pictures/skins.ts')).make(),
  },
  ...Array.from({ length: SHARES }, (_, share) => ({
    name: `pictures of garments ${share + 1}`,
    from: ['portraits', 'cloth', 'garments', 'pictures'],
    // Shares are passed as 0 to 5, though the names show 1 to 6, because make compares them with a
    // remainder of SHARES.
    make: async () => (await import('./portraits/looks.ts')).make(share, SHARES),
  })),
  {
    name: 'pictures of colours, patterns and jewellery',
    from: ['portraits', 'jewels', 'pictures', 'room/props.ts'],
    make: async () => (await import('./portraits/wares.ts')).make(),
  },
];
