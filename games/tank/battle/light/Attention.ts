import { Mesh, Object3D, type Vector3 } from 'three';
import { Sun } from '../../../../engine/world/Sun.ts';
import { seenAt, stopsShells } from '../aim/sight.ts';
import { partNamed } from '../find.ts';
import type { LevelDirector } from '../LevelDirector.ts';
import { placeOf } from '../space.ts';
import { Footing } from './Footing.ts';

/** Side of the place in which things throw a shadow, in units. */
const WIDE = 20;
const STRENGTH = 0.5;
/** How soon the shadows follow the player's eyes, as a share of the way in a tick. */
const FOLLOWS = 0.25;

/**
 * Where the player looks: at his own tank, through the scope, or after the last shell. Only there do things
 * that move throw real shadows.
 */
export class Attention {
  private readonly spot = new Object3D();
  private readonly footing: Footing;

  constructor(private readonly level: LevelDirector) {
    this.footing = new Footing(level);
  }

  /** Lets the level's sun throw shadows there. */
  begin(): void {
    const { level, spot } = this;
    const light = partNamed(level.owner, 'Directional Light');
    if (!(light instanceof Sun)) return;
    level.owner.add(spot);
    placeOf(level.playerControl, spot.position);
    light.castShadows({ follow: spot, width: WIDE, depth: WIDE, strength: STRENGTH });
    this.footing.begin(light);
    for (const unit of [level.playerControl, ...level.npcs]) castShadow(unit);
  }

  update(): void {
    this.spot.position.lerp(this.find(), FOLLOWS);
    this.footing.update();
  }

  private find(): Vector3 {
    const { level, spot } = this;
    const { mainCamera } = level.scene;
    if (!level.levelCameraTrackNode && mainCamera.position.z <= 0) return placeOf(level.playerControl);
    const { x, y } = level.crosshair;
    return seenAt(mainCamera, x, y).find(stopsShells)?.point ?? spot.position;
  }
}

/** What flies out of a wreck is too small and too fast for a shadow, and costs as much as a tank. */
const BITS = 'toy bits';

/** A unit throws the shadow of what its model keeps for it, or else of all of it. */
function castShadow(unit: Object3D): void {
  const meshes: Object3D[] = [];
  unit.traverse((node) => {
    if (node instanceof Mesh && node.parent?.name !== BITS) meshes.push(node);
  });
  if (meshes.some((mesh) => mesh.castShadow)) return;
  for (const mesh of meshes) mesh.castShadow = true;
}
