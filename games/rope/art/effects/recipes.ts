/*
 * Registers the three effect makers under the names by which their prefabs are written.
 */
import { prefabsRecipe } from '../prefabs.ts';
import { makeExplosion } from './explosion.ts';
import { makeKnock } from './knock.ts';
import { makePull } from './pull.ts';

export const effects = prefabsRecipe('effects', { Explosion: makeExplosion, bz: makeKnock, citie: makePull });
