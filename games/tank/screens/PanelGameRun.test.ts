import { type Object3D, Vector3 } from 'three';
import { beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { Picture } from '../../../engine/flat/Picture.ts';
import { loader } from '../../../engine/load/loader.ts';
import { addScript } from '../../../engine/script/life.ts';
import { storage } from '../../../engine/storage.ts';
import { Finger } from '../../../engine/testing/Finger.ts';
import { seen, text } from '../../../engine/testing/seen.ts';
import { clock } from '../../../engine/time/Clock.ts';
import { winnerFile } from '../art/parts/files.ts';
import { FurtherDirector } from '../battle/further/FurtherDirector.ts';
import { LevelActionState } from '../battle/level/LevelActionState.ts';
import { PLAYER } from '../battle/rules.ts';
import { FREE_GOLD, WIN_GOLD } from '../save/pay.ts';
import { readRecord } from '../save/readRecord.ts';
import { SceneHub } from '../scene/SceneHub.ts';
import { endVideos, level, levelStands, openGame, opens, pass, tap, winBattle } from '../testing/game.ts';
import { beginFight, kept, newBattle } from '../testing/screens.ts';
import { nextBattle } from './nextBattle.ts';
import { UiHub } from './UiHub.ts';

const finger = new Finger();

beforeAll(openGame);
beforeEach(newBattle);

describe('a battle', () => {
  it('begins at a touch, once the player has chosen a tank; wins, chests and the next level follow', async () => {
    // One more tap, on a button that leaves, doesn't keep it there.
    const leaving = seen('goldButton')!;
    finger.tap({ x: 360, y: 400 }).tap(leaving);
    await opens('fangqiBut');
    expect(level().actionState).toBe(LevelActionState.WaitingForStart);
    tap('btn_nothank');
    pass(0.25);
    // The box has gone. The game's title, which made way for it, isn't wanted in the battle.
    expect(['fangqiBut', 'logo', 'goldButton'].filter((name) => seen(name))).toEqual([]);
    pass(0.25);
    expect(level().actionState).toBe(LevelActionState.Battle);
    expect(text('npcNum')).toBe(`${level().npcNum}/${level().npcNum}`);
    await winBattle();
    expect(clock.scale).toBe(1);
    // Whoever leaves in the room of chests, or at the win, comes back to the same.
    expect(readRecord(storage.get('userData')!)).toMatchObject({ gold: WIN_GOLD, activeLevel: 2 });
    tap('btn_nothank');
    await opens('goldLable');
    expect(readRecord(storage.get('userData')!)).toMatchObject({ gold: WIN_GOLD, activeLevel: 2 });
    const won = level();
    tap('btn_putonglingqu', 3);
    expect(kept()).toMatchObject({ gold: WIN_GOLD, activeLevel: 2 });
    await levelStands(won);
    expect(readRecord(storage.get('userData')!)).toMatchObject({ gold: WIN_GOLD, activeLevel: 2 });
    expect(text('lvLabel')).toBe('2');
  });

  it('is not disturbed by the coins of a video that comes into it', async () => {
    tap('goldButton');
    finger.tap({ x: 360, y: 400 });
    await opens('fangqiBut');
    tap('btn_nothank');
    pass(1);
    expect(endVideos()).toBe(1);
    pass(0.1);
    expect([kept().gold, Boolean(seen('flying'))]).toEqual([FREE_GOLD, false]);
  });

  it('brings the commander who cheers at its end as soon as the player aims', async () => {
    const commander = winnerFile('Player1');
    loader.forget(commander);
    const fire = beginFight();
    finger.down(fire.x, fire.y);
    pass(0.6);
    finger.up();
    await vi.waitUntil(() => loader.get(commander));
  });

  it('reddens the picture’s rim the more, the more health a moment costs, and calms down again', () => {
    level().gameStart();
    pass(0.5);
    const redAfter = (seconds: number) => {
      pass(seconds);
      return seen('hurt')?.alpha ?? 0;
    };
    const wound = (power: number) => {
      level().attackEnemy(level().playerControl, power, null, level().playerControl.position);
      return redAfter(0.05);
    };
    const bullet = wound(2.5);
    expect([bullet > 0, redAfter(2)]).toEqual([true, 0]);
    expect(wound(40)).toBeGreaterThan(2 * bullet);
    expect(redAfter(3)).toBe(0);
    wound(300);
    expect(Math.max(redAfter(3), ...Array.from({ length: 30 }, () => redAfter(1 / 60)))).toBeGreaterThan(0.3);
  });

  it('ends with a tank that turns round to the player, however soon an earlier death brings the win', async () => {
    level().gameStart();
    pass(0.5);
    const strike = (unit: Object3D) => level().attackEnemy(unit, 1e5, level().playerControl, unit.position);
    strike(level().npcs[0]!);
    pass(2.9);
    for (const unit of [...level().npcs]) strike(unit);
    pass(1.5);
    const parts = ['fireBut', 'zhunXing', 'reloadRoot', 'BoxBtn1'].filter((name) => seen(name));
    expect([parts, level().isWin]).toEqual([[], true]);
    const tank = level().playerControl.getObjectByName('Player1')!;
    expect(tank.getWorldDirection(new Vector3()).z).toBeLessThan(-0.5);
    await opens('BoxBtn1');
  });

  it('leaves the commander turned to the player while the chests are open', () => {
    level().gameStart();
    pass(0.5);
    for (const unit of [...level().npcs])
      level().attackEnemy(unit, 1e5, level().playerControl, unit.position);
    pass(6);
    const turret = level().playerControl.getObjectByName('Player1')!.getObjectByName('V_Base_Turret')!;
    expect([level().isWin, turret.getWorldDirection(new Vector3()).z < -0.5]).toEqual([true, true]);
  });

  it('shows who is hit hard the way into cover, until he takes it', async () => {
    const { x, y } = beginFight();
    finger.down(x, y);
    pass(0.5);
    level().attackEnemy(level().playerControl, 100, level().npcs[0]!, level().playerControl.position);
    pass(0.2);
    expect([seen('coverHint')?.visible, seen('zhiyin2')]).toEqual([true, undefined]);
    // The finger that aims stays where it is; the other one hides him before it is lifted.
    const out = seen('fanHuiBut')!.toStage({ x: 88, y: 52 });
    const other = new Finger(2).down(out.x, out.y);
    expect(level().aimState).toBe(0);
    pass(0.5);
    expect([seen('coverHint'), level().aimState]).toEqual([undefined, 0]);
    other.up();
    finger.up();
    expect(level().tankZiDanNum()).toBe(PLAYER.shells);
  });

  it('shows by an arrow only who has just hit the player, not who did so while he was in sight', () => {
    const arrow = UiHub.gameUI!.createArrow();
    const sizeAfter = (seconds: number) => {
      pass(seconds);
      arrow.lay(1, 0);
      return arrow.children[0]!.scale.x;
    };
    arrow.flare();
    expect(sizeAfter(0)).toBeGreaterThan(1.5);
    arrow.flare();
    expect(sizeAfter(3)).toBeCloseTo(1);
  });

  it('points to enemies who are out of the picture, as long as the scope is down', () => {
    level().gameStart();
    pass(0.5);
    const arrows = () =>
      UiHub.gameUI!.xuTiaoRoot.children.filter((part) => part instanceof Picture && part.visible).length;
    expect(arrows()).toBe(0);
    SceneHub.mainCameraTranslate.rotation.y = 0.5;
    pass(0.1);
    expect(arrows()).toBeGreaterThan(0);
    level().tankAim();
    pass(0.5);
    expect(arrows()).toBe(0);
  });
});

it('a level that ends by itself has the game’s own screens, too', async () => {
  const { beginBattle } = SceneHub;
  SceneHub.beginBattle = (world) => addScript(world, FurtherDirector, { scene: SceneHub, screens: UiHub });
  const before = level();
  nextBattle();
  await levelStands(before);
  SceneHub.beginBattle = beginBattle;
  level().gameStart();
  pass(0.5);
  const { finish } = level() as FurtherDirector;
  finish.applyHurt(200.5);
  expect(text('playerHealthLabel')).toBe(`${PLAYER.health - 200}`);
  finish.levelFinishActive();
  await opens('BoxBtn1');
});

it('shows the stars of the player’s hotel', () => {
  expect([text('starLabel'), text('levelLabel')]).toEqual(['0/30', '1']);
  const { starMask, starFg } = UiHub.gameUI!;
  expect(starMask.width / starFg.width).toBeCloseTo(0.01);
});
