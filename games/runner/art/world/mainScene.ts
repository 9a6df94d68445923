import { Scene } from 'three';
import type { SceneExtras } from '../../../../engine/world/extras.ts';
import { node, withExtras } from '../../../../tools/art/nodes.ts';
import { meshOf } from '../course/Piece.ts';
import { LENGTH, SKY } from '../course/sizes.ts';
import { makeEnd, makeFountains, makeStart } from '../course/startAndFinish.ts';
import { drawClouds } from './clouds.ts';
import { makeShore } from './shores/makeShore.ts';
import type { Shore } from './shores/Shore.ts';

const RUNNERS = ['Player', ...[0, 1, 2, 3, 4].map((rival) => `playerEnemy${rival}`)];
/** Longer than any course. */
const FAR = LENGTH * 12;
/** Runners stay between invisible walls, just inside the kerbs. */
const WALLS = 1.22;

const airWall = (name: string, side: 1 | -1) =>
  withExtras(node(name, [side * (WALLS + 0.25), SKY / 2, FAR / 2 - LENGTH]), {
    collider: { shape: 'box', size: [0.5, SKY * 2, FAR] },
  });

/** The same clouds ahead of the course and behind it. */
function cloudBanks() {
  const ahead = meshOf('clouds ahead', drawClouds(), 'clouds');
  const behind = ahead.clone();
  behind.name = 'clouds behind';
  behind.rotation.y = Math.PI;
  return [ahead, behind];
}

/** The scene of the race: what the game finds by its names, and round it what is only looked at. */
export function makeMainScene(firstShore: Shore): Scene {
  const scene = new Scene();
  scene.userData = {
    fog: { color: '#3ab0f8', near: 22, far: 190 },
  } satisfies SceneExtras;
  scene.add(
    node(
      'SceneRoot',
      [0, 0, 0],
      withExtras(node('Camera'), { camera: { fov: 60, near: 0.1, far: 400 } }),
      node('Light'),
      withExtras(node('sea'), {
        collider: { shape: 'box', size: [FAR * 2, 1, FAR * 2], at: [0, -0.5, 0], trigger: true },
      }),
      ...RUNNERS.map((name) => node(name)),
      node('UICameraRoot'),
      makeFountains(),
      makeStart(),
      makeEnd(),
      node('Airwall', [0, 0, 0], airWall('left', 1), airWall('right', -1)),
    ),
    node('scenery', [0, 0, 0], makeShore('Shore0', firstShore), ...cloudBanks()),
  );
  return scene;
}
