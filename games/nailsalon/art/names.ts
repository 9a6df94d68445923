/*
 * Hands on the models' names as the whole game's.
 */
import type { Names } from '../../../tools/art/names/Names.ts';
import { names as models } from './models/names.ts';

export const names: Names = { ...models };
