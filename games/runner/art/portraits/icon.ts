/*
 * Draws the first look's figure as a square portrait, turns it into the game's icon, and encodes
 * the kit's coin picture beside it. The recipe returns its results by output path, and one icon
 * picture serves two of them.
 */
import { PerspectiveCamera } from 'three';
import { drawFigure } from '../../../../tools/art/figure/figure.ts';
import { gameIcon, ICON } from '../../../../tools/art/gameIcon.ts';
import { drawings, KIT_FOLDER } from '../../../../tools/art/kit/pictures.ts';
import { drawPicture, encodePicture } from '../../../../tools/art/pictures.ts';
import type { Recipe } from '../../../../tools/art/recipe.ts';
import { drawPortrait } from '../../../../tools/art/shape/portrait.ts';
import { LOOKS } from '../runners/looks.ts';

/** What hosts show of the game outside its own screens. */
export const icon: Recipe = {
  name: 'icon',
  from: ['/tools/art/kit/svg'],
  async make() {
    const camera = new PerspectiveCamera(15, 1, 1, 500);
    camera.position.set(36, 44, 150);
    // The camera is about 155 units from this point, so its 15 degree view covers about 41 units
    // there: heights from roughly 13 to 53.
    camera.lookAt(0, 33, 0);
    const face = drawPortrait(drawFigure(LOOKS[0]!), camera, ICON, ICON);
    const picture = await gameIcon(face, ['#7cc4ff', '#1b5fd6']);
    const coin = await encodePicture(await drawPicture(drawings(KIT_FOLDER).coin!, 2));
    return { 'tt/icon.jpg': picture, 'ui/logo.png': picture, 'tt/coin.png': coin };
  },
};
