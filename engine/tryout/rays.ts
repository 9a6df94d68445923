/*
 * Sets up a scene with one collider of each shape and a trigger, and casts a ray through it on
 * every update. The keys only change two module variables, which the script reads again at its
 * next update. What the ray hits places a fixed set of cones and becomes the text handed to `say`.
 */
import { CapsuleGeometry, ConeGeometry, type Mesh, SphereGeometry, TorusKnotGeometry, Vector3 } from 'three';
import { addScript } from '../script/life.ts';
import { Script } from '../script/Script.ts';
import { Collider } from '../world/Collider.ts';
import { castRay, castRayAll, type RayOptions } from '../world/rays.ts';
import { addToy, COLORS, crateShape, openPlayground, pointed } from './playground.ts';

// For developers: a ray goes from the eye through the pointer, and marks what it meets.

const FAR = 100;
/**
 * Further hits get no cone, though the text still lists them.
 */
const MOST = 8;
const UP = new Vector3(0, 1, 0);
const options: RayOptions = {};
let all = true;

function add(name: string, toy: Mesh, fields: Partial<Collider>): void {
  toy.name = name;
  addScript(toy, Collider, fields);
}

class Eye extends Script<Mesh> {
  say = (_line: string): void => {};
  /** Cones that stand upright on what is met; the nearest one is white. */
  private readonly marks = Array.from({ length: MOST }, (_, at) =>
    addToy(new ConeGeometry(0.12, 0.5), at === 0 ? '#ffffff' : '#ff3b5c', [0, 0, 0]),
  );

  override onUpdate(): void {
    const { origin, direction } = pointed();
    const nearest = castRay(origin, direction, FAR, options);
    const hits = all ? castRayAll(origin, direction, FAR, options) : nearest ? [nearest] : [];
    this.marks.forEach((mark, at) => {
      const hit = hits[at];
      mark.visible = hit !== undefined;
      // A cone has its middle at its origin, so half its height of 0.5 along the normal puts its
      // base on the surface.
      if (hit) mark.position.copy(hit.point).addScaledVector(hit.normal, 0.25);
      if (hit) mark.quaternion.setFromUnitVectors(UP, hit.normal);
    });
    this.say(hits.map(({ node, distance }) => `${node.name} ${distance.toFixed(2)}`).join('\n') || 'nothing');
  }
}

const { say } = await openPlayground({
  'nearest or all': () => {
    all = !all;
  },
  'with or without triggers': () => {
    // It starts undefined, so the first press gives false, the next one true, then false again.
    options.triggers = options.triggers === false;
  },
});
const [orange, yellow, green, blue, pink] = COLORS as [string, string, string, string, string];
add('box', addToy(crateShape, orange, [-3, 0.5, 2]), {});
add('ball', addToy(new SphereGeometry(1), yellow, [0, 1, 2]), { shape: 'ball', size: [2, 2, 2] });
// The geometry takes the length between the caps, the collider the whole height: 1.5 + 2 * 0.5 =
// 2.5.
add('capsule', addToy(new CapsuleGeometry(0.5, 1.5), green, [3, 1.25, 2]), {
  shape: 'capsule',
  size: [1, 2.5, 1],
});
add('mesh', addToy(new TorusKnotGeometry(0.9, 0.3), blue, [-2, 1.6, -2]), { shape: 'mesh' });
const trigger = addToy(crateShape, pink, [2, 1, -2]);
Object.assign(trigger.material, { transparent: true, opacity: 0.5 });
trigger.scale.setScalar(2);
add('trigger', trigger, { trigger: true });
addScript(trigger, Eye, { say });
