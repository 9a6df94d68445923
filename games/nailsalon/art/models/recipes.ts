import type { Recipe } from '../../../../tools/art/recipe.ts';
import { CUSTOMER_FILE, HAND_FILE, HAND_MOVES_FILE, ORNAMENT_FILE, SALON_FILE, stepFile } from './files.ts';
import type { Prefab } from './Prefab.ts';

/**
 * A model whose source exports `make`. The source is loaded when the model is made: so each is made anew only
 * when something of its own has changed. The hand alone takes some seconds.
 */
const model = (name: string, path: string, source: string): Recipe => ({
  name,
  from: [source, '/tools/art/glb.ts'],
  make: async () => {
    const { make } = (await import(`./${source}`)) as { make(): Prefab | Promise<Prefab> };
    const { writeGlb } = await import('../../../../tools/art/glb.ts');
    const { root, clips } = await make();
    return { [path]: await writeGlb(root, clips) };
  },
});

const pictures = (name: string, source: string): Recipe => ({
  name,
  from: [source],
  make: async () => {
    const { make } = (await import(`./${source}`)) as Pick<Recipe, 'make'>;
    return make();
  },
});

export const models: Recipe[] = [
  model('hand', HAND_FILE, 'hand/hand.ts'),
  model('hand moves', HAND_MOVES_FILE, 'hand/moves.ts'),
  model('salon', SALON_FILE, 'scene/gameScene.ts'),
  model('cut step', stepFile(1), 'steps/cut.ts'),
  model('polish step', stepFile(2), 'steps/polish.ts'),
  model('filing step', stepFile(3), 'steps/filing.ts'),
  model('finger step', stepFile(4), 'steps/fingers.ts'),
  model('ornaments', ORNAMENT_FILE, 'steps/ornaments.ts'),
  model('customers', CUSTOMER_FILE, 'people/people.ts'),
  pictures('pictures for nails and tools', 'pictures/worn.ts'),
  pictures('pictures of choices', 'portraits/choices.ts'),
  pictures('pictures of tools', 'portraits/tools.ts'),
  pictures('pictures of levels', 'portraits/levels.ts'),
  pictures('loading picture', 'portraits/loading.ts'),
];
