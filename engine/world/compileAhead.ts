import type { Object3D } from 'three';
import { loader } from '../load/loader.ts';
import { threeRenderer } from '../stage/drawing.ts';
import type { Model } from './gltf.ts';
import type { World } from './World.ts';

/**
 * Lets the graphics card learn (compile) what a loaded model looks like before it is first seen: else the picture in
 * which it appears waits for it. `lit` is the part of the world where it will be seen, `dark` what isn't seen then.
 */
export async function compileAhead(path: string, world: World, lit: Object3D, dark: Object3D): Promise<void> {
  const model = loader.get<Model>(path);
  if (!model || !world.camera) return;
  const before = [lit.visible, dark.visible] as const;
  // How a look is compiled depends on the lights that are switched on.
  [lit.visible, dark.visible] = [true, false];
  const renderer = threeRenderer();
  // Some cards can't say when they are done.
  const says = renderer.extensions.has('KHR_parallel_shader_compile');
  const isKnown = renderer[says ? 'compileAsync' : 'compile'](model.scene, world.camera, world);
  [lit.visible, dark.visible] = before;
  await isKnown;
}
