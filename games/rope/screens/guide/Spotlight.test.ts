import { Object3D } from 'three';
import { expect, test } from 'vitest';
import { Shape } from '../../../../engine/flat/Shape.ts';
import { threeRenderer } from '../../../../engine/stage/drawing.ts';
import { stage } from '../../../../engine/stage/stage.ts';
import { startEngine } from '../../../../engine/stage/start.ts';
import { clock } from '../../../../engine/time/Clock.ts';
import { ESceneEvent } from '../../bus/events.ts';
import { MesManager } from '../../bus/MesManager.ts';
import { GlobalD3Environment } from '../../scene/GlobalD3Environment.ts';
import { middleOf } from '../../scene/middleOf.ts';
import { Spotlight } from './Spotlight.ts';
import '../../../../engine/testing/longPlay.ts';

/** How bright the canvas is at a point of the stage, from 0 to 255. */
function brightness(x: number, y: number): number {
  const gl = threeRenderer().getContext();
  const pixel = new Uint8Array(4);
  const scale = gl.drawingBufferWidth / stage.width;
  clock.draw();
  gl.readPixels(x * scale, gl.drawingBufferHeight - y * scale, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, pixel);
  return pixel[1]!;
}

test('whoever a guide shows stands in the light all the time, also while it opens for a hook', async () => {
  document.head.append(Object.assign(document.createElement('base'), { href: '/games/rope/' }));
  await startEngine({ width: 750, height: 1334, background: '#ffffff' });
  GlobalD3Environment.init();
  const { width, height } = stage;
  stage.addChild(Object.assign(new Shape(), { width, height, color: '#ffffff' }));
  const target = new Object3D();
  target.position.set(1, 0, -12);
  stage.addChild(new Spotlight(target));
  const { x, y } = middleOf(target);
  const seen = Array.from({ length: 90 }, (_, tick) => {
    if (tick === 45) MesManager.event(ESceneEvent.FiringWeapons, { x, y });
    clock.step();
    return brightness(x - 50, y - 20);
  });
  expect(seen.filter((light) => light < 255)).toEqual([]);
});
