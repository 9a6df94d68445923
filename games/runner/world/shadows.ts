import { Mesh, type Object3D, SkinnedMesh } from 'three';

/** Runners further away than this cast no shadow that anybody sees. */
const NEAR = 6;

/** The player's node, or a rival's. */
export const isRunner = ({ name }: Object3D): boolean => /^(Player|playerEnemy\d)$/.test(name);
/** Pieces with a gate, which throws its shadow over the runners. */
const WITH_GATE = /^(Start|End)$/;
const GATE_NEAR = 14;

/** Lets what stands near a place cast shadows, and nothing else: each caster is drawn once more. */
export function castNear(race: Object3D, z: number): void {
  for (const node of race.children) {
    const runs = isRunner(node);
    if (!node.visible || !(runs || WITH_GATE.test(node.name))) continue;
    const near = Math.abs(node.position.z - z) < (runs ? NEAR : GATE_NEAR);
    node.traverse((part) => {
      if (runs ? part instanceof SkinnedMesh : part instanceof Mesh) part.castShadow = near;
    });
  }
}
