/*
 * Writes small three.js trees with writeGlb and reads the bytes back with glTF Transform, so the
 * file is judged by a reader of its own and not by the writer's idea of it. The checks compare
 * names, order, skin, movement and triangles with what went in. Most measures have a tolerance,
 * because packing may round them.
 */
import { NodeIO } from '@gltf-transform/core';
import { ALL_EXTENSIONS } from '@gltf-transform/extensions';
import { MeshoptDecoder } from 'meshoptimizer';
import {
  AnimationClip,
  Bone,
  type BufferGeometry,
  Float32BufferAttribute,
  Group,
  Mesh,
  MeshBasicMaterial,
  Object3D,
  QuaternionKeyframeTrack,
  Scene,
  Skeleton,
  SkinnedMesh,
  SphereGeometry,
  Uint16BufferAttribute,
  VectorKeyframeTrack,
} from 'three';
import { describe, expect, it } from 'vitest';
import { writeGlb } from './glb.ts';

/**
 * Files with packed columns require the meshopt extension, so they cannot be read without its
 * decoder.
 */
const io = new NodeIO()
  .registerExtensions(ALL_EXTENSIONS)
  .registerDependencies({ 'meshopt.decoder': MeshoptDecoder });

/** A ball that hangs on two bones. */
function makeFigure() {
  const geometry: BufferGeometry = new SphereGeometry(0.25, 12, 8);
  const { count } = geometry.attributes.position!;
  geometry.setAttribute('color', new Float32BufferAttribute(new Float32Array(count * 3).fill(0.5), 3));
  geometry.setAttribute('skinIndex', new Uint16BufferAttribute(Array(count).fill([0, 1, 0, 0]).flat(), 4));
  // These weights add up to 3, so the file is right only if the writer scales them to 1/3 and 2/3.
  geometry.setAttribute('skinWeight', new Float32BufferAttribute(Array(count).fill([1, 2, 0, 0]).flat(), 4));
  const [hips, hand] = [new Bone(), new Bone()];
  hips.name = 'rig:Hips';
  hand.name = 'rig:LeftHand';
  hand.position.set(0.1, 0.2, 0);
  hips.add(hand);
  const mesh = new SkinnedMesh(geometry, new MeshBasicMaterial({ name: 'toy', vertexColors: true }));
  mesh.name = 'body';
  const figure = new Group();
  figure.name = 'figure';
  figure.add(new Object3D(), mesh, hips);
  // Has to come before the Skeleton is made, which takes the inverse of each bone's world matrix
  // at once; otherwise the hand's offset of 0.1 and 0.2 would be missing there.
  figure.updateMatrixWorld(true);
  mesh.bind(new Skeleton([hips, hand]));
  return { figure, mesh };
}

describe('a written model', () => {
  it('is sound glTF with names, order, skin, colours and movement', async () => {
    const { figure, mesh } = makeFigure();
    figure.userData = { animator: { first: 'wave' } };
    const turn = new QuaternionKeyframeTrack('rig:LeftHand.quaternion', [0, 1], [0, 0, 0, 1, 0, 1, 0, 0]);
    const rise = new VectorKeyframeTrack('rig:Hips.position', [0, 0.5, 1], [0, 0, 0, 0, 0.5, 0, 0, 0, 0]);
    const file = await writeGlb(figure, [new AnimationClip('wave', 1, [turn, rise])]);
    const root = (await io.readBinary(file)).getRoot();

    const [top] = root.listScenes()[0]!.listChildren();
    expect(top!.getExtras()).toEqual({ animator: { first: 'wave' } });
    expect(top!.listChildren().map((child) => child.getName())).toEqual(['', 'body', 'rig:Hips']);
    const [primitive] = root.listMeshes()[0]!.listPrimitives();
    const positions = primitive!.getAttribute('POSITION')!;
    // The poles and the seam of a ball have vertices that nobody needs twice, but for their place in a picture.
    expect(positions.getCount()).toBeLessThanOrEqual(mesh.geometry.attributes.position!.count);
    expect(positions.getMax([])[1]).toBeCloseTo(0.25, 4);
    // All vertices have the same weights, so number 3 stands for the rest. The sum must be exactly
    // 1 in spite of rounding, while the share of 2/3 may be off by 0.005.
    const weights = primitive!.getAttribute('WEIGHTS_0')!.getElement(3, []);
    expect(weights[0]! + weights[1]!).toBe(1);
    expect(weights[1]).toBeCloseTo(2 / 3, 2);
    expect(primitive!.getAttribute('COLOR_0')!.getElement(0, [])[0]).toBeCloseTo(0.5, 2);
    const joints = root.listSkins()[0]!.listJoints();
    // Vertices name bones by their place in the skeleton, so this order decides which bone moves
    // them.
    expect(joints.map((joint) => joint.getName())).toEqual(['rig:Hips', 'rig:LeftHand']);
    const [clip] = root.listAnimations();
    const moved = clip!.listChannels().map((channel) => channel.getTargetNode()!.getName());
    expect([clip!.getName(), moved]).toEqual(['wave', ['rig:LeftHand', 'rig:Hips']]);
    // Sampler 1 belongs to the second track, rise, and its key 1 is the one at 0.5 seconds, where
    // the hips are 0.5 high.
    const heights = clip!.listSamplers()[1]!.getOutput()!;
    expect(heights.getElement(1, [])[1]).toBeCloseTo(0.5, 3);
  });

  it('may be a whole scene, with settings of its own', async () => {
    const scene = new Scene();
    scene.userData = { fog: { color: '#ffffff', near: 1, far: 2 } };
    scene.add(new Object3D(), new Object3D());
    // A Scene gets no node of its own: its userData become the extras of the glTF scene, and its
    // two children are the top nodes.
    const [written] = (await io.readBinary(await writeGlb(scene))).getRoot().listScenes();
    expect([written!.getExtras(), written!.listChildren().length]).toEqual([scene.userData, 2]);
  });

  it('has fewer triangles and the same size where that is asked for', async () => {
    const ball = (thin: number) => {
      const geometry = new SphereGeometry(1, 32, 24);
      const { count } = geometry.attributes.position!;
      geometry.setAttribute('color', new Float32BufferAttribute(new Float32Array(count * 3).fill(0.5), 3));
      geometry.userData = { thin };
      return writeGlb(new Mesh(geometry, new MeshBasicMaterial()));
    };
    // A sphere of 32 by 24 has 2 * 32 * 23 = 1472 triangles, since the rows at its poles need one
    // per column instead of two. The ball with thin = 0 is the measure for the other.
    const [whole, thinned] = await Promise.all(
      [0, 0.01].map(async (thin) => {
        const [mesh] = (await io.readBinary(await ball(thin))).getRoot().listMeshes();
        const [primitive] = mesh!.listPrimitives();
        const high = primitive!.getAttribute('POSITION')!.getMax([])[1]!;
        return { triangles: primitive!.getIndices()!.getCount() / 3, high };
      }),
    );
    expect(thinned!.triangles).toBeLessThan(whole!.triangles / 2);
    // Catches a ball that has collapsed, which the upper limit alone would let pass.
    expect(thinned!.triangles).toBeGreaterThan(50);
    expect(thinned!.high).toBeCloseTo(1, 1);
  });

  it('refuses a clip that moves what is not there', async () => {
    const clip = new AnimationClip('run', 1, [new VectorKeyframeTrack('nobody.position', [0], [0, 0, 0])]);
    // writeGlb is async, so its error arrives as a rejected promise; the message has to name the
    // track.
    await expect(writeGlb(new Object3D(), [clip])).rejects.toThrow('"nobody.position"');
  });
});
