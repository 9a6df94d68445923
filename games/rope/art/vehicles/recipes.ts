/*
 * Wraps the table of vehicles into one recipe for their prefabs.
 */
import { prefabsRecipe } from '../prefabs.ts';
import { VEHICLES } from './vehicles.ts';

export const vehicles = prefabsRecipe('vehicles', VEHICLES);
