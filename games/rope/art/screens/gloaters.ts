import { PerspectiveCamera, Vector3 } from 'three';
import { encodePhoto } from '../../../../tools/art/pictures.ts';
import { drawPortrait } from '../../../../tools/art/shape/portrait.ts';
import { Shape } from '../../../../tools/art/shape/Shape.ts';
import { addGuest, type Guest } from './posed.ts';

/** Where games ask for the picture. */
export const GLOATERS_FILE = 'res/Other/img/gloaters.png';
/** Size in the design, and pixels for each of its units. */
const GLOATERS = { width: 750, height: 460 };
const DENSITY = 1.5;

/** Three villains bend over the player who has lost. */
const CROWD: Guest[] = [
  { name: 'Terriest', clip: 'swagger', seconds: 0.4, at: new Vector3(0.72, 0, 0.1), turned: [0, 190, 5] },
  { name: 'man', clip: 'swagger', seconds: 1, at: new Vector3(-0.76, 0.02, 0.1), turned: [0, 168, -5] },
  { name: 'Ninja', clip: 'swagger', seconds: 0.2, at: new Vector3(-0.02, -0.04, 0.8), turned: [0, 180, 0] },
];

export function drawGloaters(): Promise<Uint8Array> {
  const camera = new PerspectiveCamera(20, GLOATERS.width / GLOATERS.height, 0.1, 100);
  camera.position.set(0, 0.8, -5);
  camera.lookAt(0, 1.16, 0);
  const shape = new Shape();
  for (const guest of CROWD) addGuest(shape, guest);
  const [width, height] = [GLOATERS.width * DENSITY, GLOATERS.height * DENSITY];
  return encodePhoto(drawPortrait(shape, camera, width, height));
}
