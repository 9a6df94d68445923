import type { Recipe } from '../../../../tools/art/recipe.ts';
import { makeCameraRoot } from '../places/camera.ts';
import { prefabsRecipe } from '../prefabs.ts';
import { makeDressedHands, makeStandHand } from './display.ts';
import { makePictures } from './pictures.ts';
import { makePlayer } from './player.ts';

export const hand: Recipe[] = [
  prefabsRecipe('hand', { Player: makePlayer, CameraRoot: makeCameraRoot, StandHand: makeStandHand }),
  { name: 'hands in gloves', from: ['.'], make: makeDressedHands },
  { name: 'gloves and rope', from: ['.'], make: makePictures },
];
