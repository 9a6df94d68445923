/*
 * Turns a level's data into a three.js scene and its clips. One Land collects what is drawn for
 * the ground, the cover and the scenery, and drawLand makes meshes of it last, so whatever draws
 * into it has to run earlier. Buildings, huts, barrels and other standing things are nodes of
 * their own, whose vertices are read again for the painted shadows. Units are made before the
 * buildings and the tower, which need their residents and guard.
 */
import {
  type AnimationClip,
  Matrix4,
  Mesh,
  MeshLambertMaterial,
  type Object3D,
  Quaternion,
  Scene,
  Vector3,
} from 'three';
import type { SceneExtras, Triple } from '../../../../engine/world/extras.ts';
import { meshOf, node, withExtras } from '../../../../tools/art/nodes.ts';
import { Shape } from '../../../../tools/art/shape/Shape.ts';
import { MODELS } from '../../scene/files.ts';
import { drawFloor, drawRoad } from '../land/ground.ts';
import { Land, type Mill } from '../land/Land.ts';
import type { Place } from '../land/Place.ts';
import { StandingShape } from '../land/StandingShape.ts';
import { paintShadows, placeInPicture } from '../land/shadows.ts';
import { drawClouds, drawSky, drawStars, drawSun } from '../land/sky.ts';
import type { Level } from '../levels/Level.ts';
import { GLOW, STANDING } from '../materials.ts';
import { COVER_BOXES, drawCover } from '../things/blocks.ts';
import { drawSails, drawWindmill, SAILS } from '../things/yard.ts';
import { makeBarrel } from './barrel.ts';
import { makeBuilding } from './building.ts';
import { makeFlung } from './flung.ts';
import { makePlayer } from './player.ts';
import { makeRamp } from './ramp.ts';
import { makeRig, makeRigClips } from './rig.ts';
import { makeRocks } from './rocks.ts';
import { makeTower } from './tower.ts';
import { Units } from './units.ts';

/** Where the player's cover stands. */
const COVER: Triple = [0.2, 0, 3.6];
const SUN: Triple = [6, 9, -5];
/** Effects that run once while the level opens: deep down and tiny. */
const FORETASTE = ['E6', 'tail'];
const DEEP: Triple = [0, -60, 10];
/** What stops shots on the ground; it reaches as far as they fly. */
const FLOOR: Triple = [240, 1, 240];

/**
 * A whole level. Buildings come before the units in them: soldiers bear marks with the names of their
 * houses, and the battle takes the first node of a name.
 */
export async function makeScene(level: Level): Promise<{ scene: Scene; clips: AnimationClip[] }> {
  const { place } = level;
  const { high = 0 } = place;
  // Points from the origin towards the sun, at length 1. Both the light and the painted shadows
  // use it, so they agree; a level without its own direction gets SUN.
  const sun = new Vector3(...(place.light.from ?? SUN)).normalize();
  const land = new Land(
    level.road,
    level.houses.map(({ at }) => at),
  );
  drawFloor(land.ground, place.floor);
  drawRoad(land.ground, land.road, place.road, high + 0.03);
  place.decorate(land);
  // This only draws the cover. Its colliders come from makeCover, which uses the same COVER and
  // height, so the two stay in one place.
  land.things.at(plus(COVER, high), [0, 0, 0], 1, () => drawCover(land.things));

  // Besides returning nodes with colliders, both calls draw into land.things, so they must run
  // before drawLand reads it.
  const obstacles = [...makeRocks(level, land), ...makeRamp(level, land)];

  const units = new Units(level, land);
  // Residents are looked up by the house's index, so the two lists have to keep the same order.
  // The tower is left out when the level has none or nobody guards it. The list is used twice: as
  // nodes of the scene, and as things that throw shadows.
  const standing = [
    ...level.houses.map((house, number) => makeBuilding(number, house, units.residents[number]!, high)),
    ...(level.tower && units.guard ? [makeTower(level.tower.at, level.tower.turned, high, units.guard)] : []),
    ...units.huts,
    ...level.barrels.map((at, number) => makeBarrel(number, at, high)),
    ...level.loose.map(([thing, x, z, turned = 0]) => makeFlung(thing, [x, z], turned, high)),
  ];

  const scene = new Scene();
  const { sky, floor, soft } = place.light;
  const [near, far] = place.fog;
  // Fog takes the colour of the horizon, so that distant things fade into the lower sky.
  scene.userData = {
    ambient: { sky, ground: floor, intensity: soft },
    fog: { color: place.sky.horizon, near, far },
  } satisfies SceneExtras;
  // The arguments are worked out before anything is added, so the scene stays empty until the
  // land's picture is painted.
  scene.add(
    makeRig(),
    ...makePlayer(high),
    makeSun(place, sun),
    makeGround(),
    makeCover(high),
    ...obstacles,
    ...standing,
    ...units.nodes,
    makeForetaste(),
    node('land', [0, 0, 0], ...(await drawLand(land, place, sun, standing))),
  );
  return { scene, clips: [...makeRigClips(), ...units.clips] };
}

/**
 * Lifts a place by the height of the ground and leaves x and z alone.
 */
const plus = ([x, y, z]: Triple, high: number): Triple => [x, y + high, z];

function makeSun({ light }: Place, from: Vector3): Object3D {
  const sun = withExtras(node('Directional Light'), {
    light: { color: light.sun, intensity: light.strength },
  });
  // Matrix4.lookAt turns the z axis from the target towards the eye, so the node's +z points at
  // the sun and its -z goes the way the light travels.
  const turn = new Matrix4().lookAt(from, new Vector3(), new Vector3(0, 1, 0));
  sun.quaternion.copy(new Quaternion().setFromRotationMatrix(turn));
  return sun;
}

/**
 * Centred on z = 90 and 240 long, the box covers z from -30 to 210 and x from -120 to 120. It is
 * sunk by half its thickness, so its top lies at y = 0.
 */
const makeGround = () =>
  withExtras(node('Ground_Green', [0, 0, 90]), {
    collider: { shape: 'box', size: FLOOR, at: [0, -FLOOR[1] / 2, 0] },
  });

function makeForetaste(): Object3D {
  const effects = FORETASTE.map((effect) =>
    withExtras(node('look'), { shows: { file: MODELS, node: effect } }),
  );
  const foretaste = withExtras(node('foretaste', DEEP, ...effects), { scripts: [{ is: 'Foretaste' }] });
  // The scale shrinks the effects to a hundredth, but not the node's own place at y = -60.
  foretaste.scale.setScalar(0.01);
  return foretaste;
}

/** The player's own shots pass it by, those of enemies don't. */
const makeCover = (high: number) =>
  node(
    'Hero_Building',
    plus(COVER, high),
    ...COVER_BOXES.map(([at, size]) => withExtras(node('block', at), { collider: { shape: 'box', size } })),
  );

async function drawLand(land: Land, place: Place, sun: Vector3, standing: Object3D[]): Promise<Object3D[]> {
  placeInPicture(land.ground);
  // Land.things and the standing nodes are all that goes into the painted shadows; mills, clouds
  // and units outside this list leave none.
  const shadows = [land.things, ...standing.flatMap(shadowOf)];
  const picture = await paintShadows(shadows, sun.toArray() as Triple, place);
  // The ground needs a material of its own to carry the picture, though it shares its name with
  // the other standing things.
  const material = new MeshLambertMaterial({ name: STANDING });
  material.userData = { picture };
  const ground = new Mesh(land.ground.geometry({ uv: true }), material);
  ground.name = 'ground';

  // The mill's body joins the shared far mesh, while its sails become separate nodes so that they
  // can turn. Both take the same place, turn and size, and must go on doing so to fit together.
  for (const { at, turned, size } of land.mills)
    land.far.at(at, [0, turned, 0], size, () => drawWindmill(land.far));
  drawSky(land.glow, place);
  drawSun(land.glow, place);
  drawClouds(land.clouds, place);
  if (place.stars) drawStars(land.glow, place.stars);
  return [
    ground,
    meshOf('things', land.things, STANDING),
    meshOf('far', land.far, STANDING),
    meshOf('glow', land.glow, GLOW),
    ...(place.clouds ? [moving('clouds', 'Clouds', meshOf('look', land.clouds, GLOW))] : []),
    ...land.mills.map(makeSails),
  ];
}

const moving = (name: string, script: string, mesh: Mesh) =>
  withExtras(node(name, [0, 0, 0], mesh), { scripts: [{ is: script }] });

function makeSails({ at, turned, size }: Mill): Object3D {
  const shape = new Shape();
  drawSails(shape);
  const sails = moving('sails', 'Sails', meshOf('look', shape, STANDING));
  // SAILS is measured on a mill of size 1. The parent's scale covers this offset too, so at size 2
  // the sails sit twice as far from the mill's foot.
  sails.position.set(...SAILS);
  const mill = node('mill', at, sails);
  mill.rotation.y = (turned * Math.PI) / 180;
  mill.scale.setScalar(size);
  return mill;
}

/** Each piece throws a shadow. */
function shadowOf(thing: Object3D): StandingShape[] {
  const shapes: StandingShape[] = [];
  // The things have not been rendered yet, so their world matrices must be worked out here;
  // otherwise the points below would miss the places and turns of their parents.
  thing.updateMatrixWorld(true);
  thing.traverse((part) => {
    if (!(part instanceof Mesh)) return;
    const shape = new StandingShape();
    const { position } = part.geometry.attributes;
    shape.begin();
    // Points are taken in stored order and moved into world space. Each mesh fills one shape, so a
    // thing of four meshes yields four.
    for (let at = 0; at < position!.count; at++) {
      const point = new Vector3().fromBufferAttribute(position!, at).applyMatrix4(part.matrixWorld);
      shape.point(point.x, point.y, point.z, '#ffffff');
    }
    shape.end();
    shapes.push(shape);
  });
  return shapes;
}
