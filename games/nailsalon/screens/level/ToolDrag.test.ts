import { Object3D } from 'three';
import { afterEach, beforeAll, expect, it } from 'vitest';
import { Node2D } from '../../../../engine/flat/Node2D.ts';
import { stage } from '../../../../engine/stage/stage.ts';
import { Finger } from '../../../../engine/testing/Finger.ts';
import { GameGlobals } from '../../state/GameGlobals.ts';
import { GameTables } from '../../tables/GameTables.ts';
import { type Salon, setSalon } from '../Salon.ts';
import { ToolDrag } from './ToolDrag.ts';

const before = { ...GameGlobals };
beforeAll(() => setSalon({ onTouchDown() {}, onTouchMove: () => false, onMouseUp() {} } as unknown as Salon));
afterEach(() => void Object.assign(GameGlobals, before));

function openTable(): Node2D {
  const table = stage.addChild(new Node2D());
  table.resize(720, 1280);
  table.touch = 'solid';
  new ToolDrag(table);
  return table;
}

it('leads a tool along the edge of its place, and meets it there when the finger comes back', () => {
  const table = openTable();
  const curTool = new Object3D();
  curTool.position.z = 0.3;
  Object.assign(GameGlobals, { bStart: true, nGameState: GameTables.State_Mill, curTool });
  const place = () => [curTool.position.x, curTool.position.z].map((at) => Math.round(at * 1000));

  const finger = new Finger().down(300, 600);
  finger.move(360, 600);
  expect(place()).toEqual([15, 300]);
  // Far beyond the right edge, and a little down.
  finger.move(600, 680);
  expect(place()).toEqual([20, 320]);
  finger.move(400, 640);
  expect(place()).toEqual([20, 310]);
  finger.move(340, 640);
  expect(place()).toEqual([10, 310]);
  // One move across the whole screen, as after a hitch.
  finger.move(340, 0).move(-500, 1200).up();
  expect(place()).toEqual([-70, 380]);
  table.destroy();
});

it('lets the last finger work, whatever rests on the glass, also since the table before', () => {
  const table = openTable();
  Object.assign(GameGlobals, { bStart: true, nGameState: GameTables.State_Mill });
  const thumb = new Finger(1).down(100, 900);
  table.destroy();
  const next = openTable();
  const hand = new Finger(2).down(360, 600);
  thumb.up();
  expect(GameGlobals.bMouseMoving).toBe(true);
  const other = new Finger(3).down(300, 900);
  hand.up();
  expect(GameGlobals.bMouseMoving).toBe(true);
  other.cancel();
  expect(GameGlobals.bMouseMoving).toBe(false);
  next.destroy();
});

it('a palm that rests on the glass stops no finger that rubs on', () => {
  const table = openTable();
  const curTool = new Object3D();
  curTool.position.z = 0.3;
  Object.assign(GameGlobals, { bStart: true, nGameState: GameTables.State_Cut, curTool });
  const finger = new Finger(1).down(300, 600).move(300, 640);
  const palm = new Finger(2).down(600, 1100);
  for (const y of [620, 600, 640, 680]) {
    palm.move(600 + (y % 7), 1100);
    finger.move(300, y);
  }
  expect(curTool.position.z).toBeCloseTo(0.325, 4);
  palm.up();
  finger.move(300, 640);
  expect(curTool.position.z).toBeCloseTo(0.315, 4);
  finger.up();
  expect(GameGlobals.bMouseMoving).toBe(false);
  table.destroy();
});

it('a palm that comes and goes gives the tool back to a finger that holds it still, but none takes it from the palm', () => {
  const table = openTable();
  const curTool = new Object3D();
  curTool.position.z = 0.3;
  Object.assign(GameGlobals, { bStart: true, nGameState: GameTables.State_Cut, curTool });
  const finger = new Finger(1).down(300, 600).move(300, 620).move(300, 625);
  const palm = new Finger(2).down(600, 1100).up();
  expect(GameGlobals.bMouseMoving).toBe(true);
  finger.move(300, 640);
  expect(curTool.position.z).toBeCloseTo(0.31, 4);
  palm.down(600, 1100);
  finger.up();
  palm.up();
  expect(GameGlobals.bMouseMoving).toBe(false);
  // A palm that was there first has never worked.
  palm.down(600, 1100);
  finger.down(300, 600).up();
  expect(GameGlobals.bMouseMoving).toBe(false);
  palm.up();
  table.destroy();
});
