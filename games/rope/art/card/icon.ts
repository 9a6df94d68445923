/*
 * Poses one villain in his hooked clip, draws him as a square portrait, and passes that with two
 * colours to gameIcon for icon.png.
 */
import { PerspectiveCamera, Vector3 } from 'three';
import { gameIcon, ICON } from '../../../../tools/art/gameIcon.ts';
import type { Recipe } from '../../../../tools/art/recipe.ts';
import { drawPortrait } from '../../../../tools/art/shape/portrait.ts';
import { Shape } from '../../../../tools/art/shape/Shape.ts';
import { addGuest } from '../screens/posed.ts';

/** What hosts show of the game outside its own screens. */
export const icon: Recipe = {
  name: 'icon',
  from: [],
  async make() {
    // From 4.7 units away, 15 degrees take in about 1.24 units of height, around the point looked
    // at.
    const camera = new PerspectiveCamera(15, 1, 0.1, 50);
    camera.position.set(0.9, 1.55, 4.6);
    camera.lookAt(0, 1.2, 0);
    const villain = new Shape();
    addGuest(villain, { name: 'Terriest', clip: 'hooked', at: new Vector3(), turned: [0, 0, 0] });
    return { 'icon.png': await gameIcon(drawPortrait(villain, camera, ICON, ICON), ['#ffc585', '#d96200']) };
  },
};
