import { Mesh, MeshLambertMaterial } from 'three';
import { beforeAll, expect, it } from 'vitest';
import { addScript } from '../../../../engine/script/life.ts';
import { GlobalD3Environment } from '../../scene/GlobalD3Environment.ts';
import { pass } from '../../testing/street.ts';
import { Blink } from './Blink.ts';

beforeAll(() => GlobalD3Environment.init());

it('brightens what hangs on a hook without making it pale, never at one blow, and leaves no trace', () => {
  const thing = new Mesh(undefined, new MeshLambertMaterial({ color: '#201840' }));
  GlobalD3Environment.Scene3D.add(thing);
  const blink = addScript(thing, Blink);
  const { color, emissive } = thing.material;
  const own = color.clone();
  const light = Array.from({ length: 60 }, () => {
    pass(1 / 60);
    // Dark blue stays dark blue: all parts of the colour grow alike.
    expect([color.r / own.r, emissive.getHex()]).toEqual([expect.closeTo(color.b / own.b), 0]);
    return color.b / own.b;
  });
  const steps = light.slice(1).map((now, at) => Math.abs(now - light[at]!));
  expect(Math.max(...light)).toBeGreaterThan(1.5);
  expect(Math.max(...steps)).toBeLessThan(0.15);
  blink.enabled = false;
  expect(color.equals(own)).toBe(true);
});
