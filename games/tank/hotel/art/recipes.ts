import { hotelTables } from '../tables/recipe.ts';

export default [hotelTables];
