/*
 * Copies a node tree in two passes: three.js clones the nodes, then `pair` walks both trees in
 * step and maps each source to its twin. Only with the whole map can skeletons and scripts be led
 * over to the copies.
 */
import { Mesh, type Object3D, Skeleton, SkinnedMesh } from 'three';
import { copyScripts } from '../script/life.ts';
import type { SceneNode } from '../script/Script.ts';
import { ownMaterial, ownsMaterials, shareGeometry } from './graphics.ts';

/** Clones a node with all below it: scripts with their values, and a skeleton of its own. */
export function copyNode<Node extends Object3D>(node: Node): Node {
  const copy = node.clone();
  const twins = new Map<SceneNode, SceneNode>();
  pair(node, copy, twins);
  for (const [source, twin] of twins) {
    if (!(twin instanceof Mesh)) continue;
    shareGeometry(twin.geometry);
    if (twin instanceof SkinnedMesh) hang(twin, (source as SkinnedMesh).skeleton, twins);
    if (ownsMaterials(source as Mesh)) ownMaterial(twin);
  }
  copyScripts(twins);
  return copy;
}

function pair(source: SceneNode, copy: SceneNode, twins: Map<SceneNode, SceneNode>): void {
  twins.set(source, copy);
  source.children.forEach((child, at) => {
    pair(child as SceneNode, copy.children[at] as SceneNode, twins);
  });
}

/**
 * A cloned skinned mesh still hangs on the source's skeleton. Bones outside the copied tree have
 * no twin and stay shared.
 */
function hang(mesh: SkinnedMesh, { bones, boneInverses }: Skeleton, twins: Map<SceneNode, SceneNode>): void {
  const own = bones.map((bone) => (twins.get(bone) ?? bone) as typeof bone);
  mesh.bind(new Skeleton(own, boneInverses), mesh.bindMatrix);
}
