import { Object3D, PerspectiveCamera } from 'three';
import { describe, expect, it, vi } from 'vitest';
import { turn } from '../../../engine/world/turns.ts';
import { Util } from './Util.ts';
import { Vector3 } from './Vector3.ts';

const rounded = ({ x, y, z }: Vector3) => [x, y, z].map((value) => Math.round(value * 1000) / 1000 + 0);

describe('a text', () => {
  it.each([
    ['0101', [48, 49, 48, 49]],
    ['é', [195, 169]],
    ['€', [226, 130, 172]],
    ['😀', [237, 160, 189, 237, 184, 128]],
  ])('%s goes into bytes and back', (text, bytes) => {
    expect(Util.stringToBytes(text)).toEqual(bytes);
    expect(Util.byteToString(bytes)).toBe(text);
  });

  it('comes back from damaged bytes without what is damaged', () => {
    expect(Util.byteToString([0xa9, 48, 255, 49, 226, 130])).toBe('01');
    expect(Util.byteToString('abc')).toBe('abc');
  });
});

it('writes dates with two digits and times without', () => {
  vi.useFakeTimers({ now: new Date(2026, 2, 7, 9, 5, 3), toFake: ['Date'] });
  expect([Util.getNowDate(), Util.getDate()]).toEqual(['2026-03-07 9:5:3', '2026-03-07']);
  vi.useRealTimers();
});

it('draws the ends of a range half as often as what lies between', () => {
  const drawn = [0, 0.24, 0.26, 0.74, 0.76, 0.999].map((luck) => {
    vi.spyOn(Math, 'random').mockReturnValueOnce(luck);
    return Util.getRandomInt(0, 2);
  });
  expect(drawn).toEqual([0, 0, 1, 1, 2, 2]);
});

describe('a vector', () => {
  it('stays as it is, whatever is made from it', () => {
    const vector = new Vector3(1, 2, 3);
    expect(vector.multiply(2)).toEqual(new Vector3(2, 4, 6));
    expect(vector.multiply(new Vector3(2, 0, 1))).toEqual(new Vector3(2, 0, 3));
    expect(vector).toEqual(new Vector3(1, 2, 3));
  });

  it('turns by yaw, pitch and roll', () => {
    const turned = new Vector3(0, 0, 1).transformQuat(new Vector3(90, 90, 0).createQueternionByVector());
    expect(rounded(turned)).toEqual([0, -1, 0]);
  });
});

it('finds points in the space of a node, and on the stage', () => {
  const node = new Object3D();
  node.position.set(1, 0, 0);
  turn(node, 0, 90, 0);
  const point = Util.TransformPoint(node, new Vector3(0, 2, 3));
  expect(rounded(point)).toEqual([4, 2, 0]);
  expect(rounded(Util.InverseTransformPoint(node, point))).toEqual([0, 2, 3]);

  const camera = new PerspectiveCamera(60, 750 / 1334);
  const seen = Util.WorldToScreen2(camera, new Vector3(0.5, 1, -4));
  expect(seen.z).toBe(-4);
  expect(rounded(Util.ScreenToWorld(camera, new Vector3(seen.x, seen.y, 4)))).toEqual([0.5, 1, -4]);
});
