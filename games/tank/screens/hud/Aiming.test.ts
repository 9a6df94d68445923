import { MathUtils } from 'three';
import { beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { Hands } from '../../../../common/testing/Hands.ts';
import { Finger } from '../../../../engine/testing/Finger.ts';
import { seen } from '../../../../engine/testing/seen.ts';
import { PLAYER } from '../../battle/rules.ts';
import { SceneHub } from '../../scene/SceneHub.ts';
import { level, openGame, pass } from '../../testing/game.ts';
import { beginFight, newBattle } from '../../testing/screens.ts';
import { UiHub } from '../UiHub.ts';

const finger = new Finger();

beforeAll(openGame);
beforeEach(newBattle);

describe('a battle', () => {
  it('fires where a finger has pressed, dragged and let go, and nothing else can be pressed meanwhile', () => {
    const fire = beginFight();
    finger.down(fire.x, fire.y);
    pass(0.6);
    expect([level().aimState, seen('miaoRoot')?.alpha, seen('fireBut')]).toEqual([1, 1, undefined]);
    const before = SceneHub.mainCameraTranslate.rotation.y;
    finger.move(fire.x - 30, fire.y);
    expect(SceneHub.mainCameraTranslate.rotation.y).not.toBeCloseTo(before);
    const other = new Finger(2);
    other.tap({ x: 652, y: 72 });
    expect(level().tankZiDanNum()).toBe(PLAYER.shells);
    finger.up();
    expect(level().tankZiDanNum()).toBe(PLAYER.shells - 1);
  });

  it('is fired by the finger that presses the button, while another one rests on the glass', () => {
    const fire = beginFight();
    const resting = new Finger(2).down(60, 500);
    finger.down(fire.x, fire.y);
    pass(0.6);
    const before = SceneHub.mainCameraTranslate.rotation.y;
    for (let step = 1; step <= 3; step++) {
      finger.tell('pointermove', fire.x - 20 * step, fire.y, 0);
      resting.move(60 + (step % 2), 500);
    }
    expect(SceneHub.mainCameraTranslate.rotation.y - before).toBeCloseTo((6 * Math.PI) / 180);
    resting.up();
    expect([level().aimState, level().tankZiDanNum()]).toEqual([1, PLAYER.shells]);
    finger.up();
    expect(level().tankZiDanNum()).toBe(PLAYER.shells - 1);
  });

  it.each([
    ['comes down while the scope sinks', PLAYER.shells, 1.3],
    ['comes down while the scope sinks after the last shell', 1, 0.05],
    ['waits on the fire button’s place while the gun is loaded', 1, 0.6],
  ])('gives the next shot to a finger that %s', (_, shells, seconds) => {
    const fire = beginFight();
    level().player!.ziDanNum = shells;
    finger.down(fire.x, fire.y);
    pass(0.6);
    finger.up();
    pass(seconds);
    expect([level().aimState, level().tankZiDanNum(), seen('fireBut')]).toEqual([0, shells - 1, undefined]);
    finger.down(fire.x, fire.y);
    pass(2);
    const before = level().tankZiDanNum();
    expect([level().aimState, seen('miaoRoot')?.alpha]).toEqual([1, 1]);
    finger.up();
    expect(level().tankZiDanNum()).toBe(before - 1);
  });

  it.each([
    ['waits on the fire button’s place', true],
    ['rests elsewhere', false],
  ])('looks, once the gun is loaded, at the finger that %s, not at others that move', (_, waits) => {
    const fire = beginFight();
    level().player!.ziDanNum = 0;
    level().player!.tankReload();
    const aside = { x: 60, y: 500 };
    const [first, last] = waits ? [fire, aside] : [aside, fire];
    finger.down(first.x, first.y);
    const other = new Finger(2).down(aside.x, aside.y).move(last.x, last.y);
    pass(2);
    expect(level().aimState).toBe(waits ? 1 : 0);
    other.up();
    finger.up();
  });

  it.each([
    ['the phone takes the finger away', () => finger.cancel()],
    [
      'the finger goes on to the way out',
      () => {
        const { x, y } = seen('fanHuiBut')!.toStage({ x: 88, y: 52 });
        finger.move(x, y).up();
      },
    ],
  ])('fires nothing when %s, and answers the next press', (_, leave) => {
    const fire = beginFight();
    finger.down(fire.x, fire.y);
    pass(0.6);
    leave();
    pass(1);
    expect([level().aimState, level().tankZiDanNum(), seen('miaoRoot')]).toEqual([
      0,
      PLAYER.shells,
      undefined,
    ]);
    finger.down(fire.x, fire.y);
    pass(0.6);
    finger.up();
    expect(level().tankZiDanNum()).toBe(PLAYER.shells - 1);
  });

  it('shows who has slid from the lens to the way out what he aimed at', () => {
    const yaw = () => MathUtils.radToDeg(SceneHub.mainCameraTranslate.rotation.y);
    const { x, y } = beginFight();
    finger.down(x, y);
    pass(0.6);
    finger.move(x - 40, y).move(x - 80, y);
    const aimed = yaw();
    pass(0.3);
    const out = seen('fanHuiBut')!.toStage({ x: 88, y: 52 });
    for (let share = 0.1; share < 1; share += 0.1)
      finger.move(MathUtils.lerp(x - 80, out.x, share), MathUtils.lerp(y, out.y, share));
    // His thumb rolls as it rests there.
    pass(0.3);
    finger.move(out.x - 20, out.y);
    expect(yaw()).toBeGreaterThan(aimed + 15);
    finger.up();
    pass(0.5);
    expect([level().aimState, yaw()]).toEqual([0, expect.closeTo(aimed)]);
  });

  it('stays in the player’s hands, whatever several fingers do', () => {
    const opening = vi.spyOn(UiHub, 'ShowUIPanel').mockResolvedValue(false);
    level().gameStart();
    pass(0.5);
    // Nobody may end it.
    level().attackEnemy = () => {};
    const { fanHuiBut } = UiHub.gameUI!;
    const fire = seen('fireBut')!.toStage({ x: 100, y: 100 });
    for (let seed = 1; seed <= 30; seed++) {
      const hands = new Hands(seed, () => [fire, fire, fanHuiBut.toStage({ x: 88, y: 52 })]);
      hands.play(80);
      hands.leave();
      pass(4);
      const diary = `hands ${seed}\n${hands.diary.join('\n')}`;
      expect([level().aimState, level().scope.first, Boolean(seen('fireBut'))], diary).toEqual([
        0,
        false,
        true,
      ]);
      const shells = level().tankZiDanNum();
      finger.down(fire.x, fire.y);
      pass(0.6);
      expect(level().aimState, diary).toBe(1);
      finger.up();
      expect(level().tankZiDanNum(), diary).toBe(shells - 1);
      pass(4);
    }
    opening.mockRestore();
  });
});
