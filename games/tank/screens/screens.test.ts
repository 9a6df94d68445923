/*
 * Plays the game through its own screens: fingers tap and drag on the stage, `pass` moves time on
 * by seconds, and the tests look at what can be seen, what the level holds and what storage has
 * kept. The game is opened once; before each test the screens, videos and player's record of the
 * last one are cleared away and a new battle begins. Screens come asynchronously, so a test waits
 * with `opens` for a part of one, or with `levelStands` for a new level, while the course of a
 * battle is stepped by `pass`.
 */
import { type Object3D, Vector3 } from 'three';
import { afterEach, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { makeScreen } from '../../../common/screens/makeScreen.ts';
import { breathe } from '../../../common/testing/breathe.ts';
import { Hands } from '../../../common/testing/Hands.ts';
import type { Label } from '../../../engine/flat/Label.ts';
import { Picture } from '../../../engine/flat/Picture.ts';
import { loader } from '../../../engine/load/loader.ts';
import { addScript } from '../../../engine/script/life.ts';
import { stage } from '../../../engine/stage/stage.ts';
import { storage } from '../../../engine/storage.ts';
import { Finger } from '../../../engine/testing/Finger.ts';
import { seen } from '../../../engine/testing/seen.ts';
import { clock } from '../../../engine/time/Clock.ts';
import { VideoAdState } from '../../../sdk/index.ts';
import { winnerFile } from '../art/parts/files.ts';
import { FurtherDirector } from '../battle/further/FurtherDirector.ts';
import { LevelActionState } from '../battle/level/LevelActionState.ts';
import { PLAYER } from '../battle/rules.ts';
import { CHESTS, DAY_GOLD, FREE_GOLD, TANK_PRICES, WIN_GOLD } from '../save/pay.ts';
import { readRecord } from '../save/readRecord.ts';
import { equippedTank } from '../save/tanks.ts';
import { UserStore } from '../save/UserStore.ts';
import { SceneHub } from '../scene/SceneHub.ts';
import { endVideos, level, levelStands, openGame, opens, pass, tap, winBattle } from '../testing/game.ts';
import { type PanelName, panelFile } from './names.ts';
import { nextBattle } from './nextBattle.ts';
import { TankPicture } from './preview/TankPicture.ts';
import { UiHub } from './UiHub.ts';

const finger = new Finger();
/**
 * Undefined, not an error, when the label is out of sight, so that a comparison shows what was
 * missing.
 */
const text = (name: string) => (seen(name) as Label | undefined)?.text;
/**
 * What a restart would find, in contrast to `gold`, which asks the running game. With nothing
 * stored it is an empty record.
 */
const kept = () => JSON.parse(storage.get('userData') ?? '{}');
const gold = () => UserStore.getUserData('gold');

async function open(name: PanelName, part: string): Promise<void> {
  UiHub.ShowUIPanel(name, false);
  await opens(part);
}

beforeAll(openGame);

beforeEach(async () => {
  // Videos that the last test left running end without success, so that none of them pays into
  // this one.
  endVideos(VideoAdState.uncomplete);
  // What a hurried finger of the test before has asked for would come over this one's battle.
  await breathe();
  // The display of the battle, GameRun, isn't among them: `nextBattle` leaves the old one standing
  // until the new one has come.
  for (const name of ['Push', 'Box', 'Win', 'Fail', 'Shop', 'PanelAddGold', 'Sign', 'set'])
    stage.child(name)?.destroy();
  // Several tests count on a fresh player: no gold, level 1 and Player1 as his tank.
  UserStore.userData = {};
  UserStore.isShowSignIn = false;
  // Taken before the new battle is asked for, because `levelStands` needs the old level to tell
  // the new one from it.
  const before = level();
  nextBattle();
  await levelStands(before);
});

describe('a battle', () => {
  it('begins at a touch, once the player has chosen a tank; wins, chests and the next level follow', async () => {
    finger.tap({ x: 360, y: 400 });
    await opens('fangqiBut');
    // The offer of a tank holds the battle back; only when it is turned down may the state change.
    expect(level().actionState).toBe(LevelActionState.WaitingForStart);
    tap('btn_nothank');
    pass(0.5);
    expect(level().actionState).toBe(LevelActionState.Battle);
    expect(text('npcNum')).toBe(`${level().npcNum}/${level().npcNum}`);
    await winBattle();
    // Whatever slowed the clock for the last hit must have given it back by now.
    expect(clock.scale).toBe(1);
    // Whoever leaves in the room of chests, or at the win, comes back to the same.
    expect(readRecord(storage.get('userData')!)).toMatchObject({ gold: WIN_GOLD, activeLevel: 2 });
    tap('btn_nothank');
    await opens('goldLable');
    expect(readRecord(storage.get('userData')!)).toMatchObject({ gold: WIN_GOLD, activeLevel: 2 });
    const won = level();
    // Three hurried taps may pay once: gold stays at one WIN_GOLD, and the level goes from 1 to 2,
    // not further.
    tap('btn_putonglingqu', 3);
    expect(kept()).toMatchObject({ gold: WIN_GOLD, activeLevel: 2 });
    await levelStands(won);
    expect(readRecord(storage.get('userData')!)).toMatchObject({ gold: WIN_GOLD, activeLevel: 2 });
    expect(text('lvLabel')).toBe('2');
  });

  it('fires where a finger has pressed, dragged and let go, and nothing else can be pressed meanwhile', () => {
    level().gameStart();
    pass(0.5);
    const fire = seen('fireBut')!.toStage({ x: 100, y: 100 });
    finger.down(fire.x, fire.y);
    pass(0.6);
    expect([level().aimState, seen('miaoRoot')?.alpha, seen('fireBut')]).toEqual([1, 1, undefined]);
    const before = SceneHub.mainCameraTranslate.rotation.y;
    finger.move(fire.x - 30, fire.y);
    expect(SceneHub.mainCameraTranslate.rotation.y).not.toBeCloseTo(before);
    // A second finger taps elsewhere while the first one aims. It must not cost a shell, which
    // leaves only when the aiming finger is lifted.
    const other = new Finger(2);
    other.tap({ x: 652, y: 72 });
    expect(level().tankZiDanNum()).toBe(PLAYER.shells);
    finger.up();
    expect(level().tankZiDanNum()).toBe(PLAYER.shells - 1);
  });

  it('brings the commander who cheers at its end as soon as the player aims', async () => {
    const commander = winnerFile('Player1');
    // Otherwise a file that an earlier test has loaded would fulfil the wait at the end, and
    // nothing would be proved.
    loader.forget(commander);
    level().gameStart();
    pass(0.5);
    const fire = seen('fireBut')!.toStage({ x: 100, y: 100 });
    finger.down(fire.x, fire.y);
    pass(0.6);
    finger.up();
    await vi.waitUntil(() => loader.get(commander));
  });

  it('reddens the picture’s rim the more, the more health a moment costs, and calms down again', () => {
    level().gameStart();
    pass(0.5);
    // Time moves on first, then the rim is read; a rim that is out of sight counts as 0. Each call
    // therefore changes what the next one finds.
    const redAfter = (seconds: number) => {
      pass(seconds);
      return seen('hurt')?.alpha ?? 0;
    };
    const wound = (power: number) => {
      level().attackEnemy(level().playerControl, power, null, level().playerControl.position);
      return redAfter(0.05);
    };
    const bullet = wound(2.5);
    // The two seconds inside `redAfter(2)` also bring the rim back to 0, so that the next wound is
    // measured from calm.
    expect([bullet > 0, redAfter(2)]).toEqual([true, 0]);
    expect(wound(40)).toBeGreaterThan(2 * bullet);
    expect(redAfter(3)).toBe(0);
    wound(300);
    // After this heavy wound the rim has to stay alive beyond the three seconds that calmed it
    // before. The highest of 31 looks counts, 30 of them a sixtieth of a second apart, as a single
    // look could meet a faint moment.
    expect(Math.max(redAfter(3), ...Array.from({ length: 30 }, () => redAfter(1 / 60)))).toBeGreaterThan(0.3);
  });

  it('ends with a tank that turns round to the player, however soon an earlier death brings the win', async () => {
    level().gameStart();
    pass(0.5);
    const strike = (unit: Object3D) => level().attackEnemy(unit, 1e5, level().playerControl, unit.position);
    strike(level().npcs[0]!);
    // One enemy falls 2.9 seconds ahead of the rest. This is the case of the title, in which his
    // death and not theirs brings the win.
    pass(2.9);
    // Goes through a copy, since striking units may change the level's own list under the loop.
    for (const unit of [...level().npcs]) strike(unit);
    // In `rejoice` the turn is over after 350 + 650 = 1000 ms, and the chests wait until 1700 ms.
    // This look is meant to fall between: the tank is round, and BoxBtn1 isn't there yet.
    pass(1.5);
    const parts = ['fireBut', 'zhunXing', 'reloadRoot', 'BoxBtn1'].filter((name) => seen(name));
    expect([parts, level().isWin]).toEqual([[], true]);
    const tank = level().playerControl.getObjectByName('Player1')!;
    // A hull turned by π − 0.35 looks along z = cos(π − 0.35) ≈ −0.94, while one that hasn't
    // turned looks along +1. So −0.5 tells them apart with room to spare.
    expect(tank.getWorldDirection(new Vector3()).z).toBeLessThan(-0.5);
    await opens('BoxBtn1');
  });

  it('leaves the commander turned to the player while the chests are open', () => {
    level().gameStart();
    pass(0.5);
    for (const unit of [...level().npcs])
      level().attackEnemy(unit, 1e5, level().playerControl, unit.position);
    // Long enough for the chests to have come, so that a turret which swings back afterwards would
    // be noticed.
    pass(6);
    const turret = level().playerControl.getObjectByName('Player1')!.getObjectByName('V_Base_Turret')!;
    expect([level().isWin, turret.getWorldDirection(new Vector3()).z < -0.5]).toEqual([true, true]);
  });

  it('shows who is hit hard the way into cover, until he takes it', async () => {
    level().gameStart();
    pass(0.5);
    const { x, y } = seen('fireBut')!.toStage({ x: 100, y: 100 });
    finger.down(x, y);
    pass(0.5);
    level().attackEnemy(level().playerControl, 100, level().npcs[0]!, level().playerControl.position);
    pass(0.2);
    // The hint about cover takes the place of the hand that teaches dragging: both at once would
    // point a beginner two ways.
    expect([seen('coverHint')?.visible, seen('zhiyin2')]).toEqual([true, undefined]);
    // The finger that aims stays where it is.
    new Finger(2).tap(seen('fanHuiBut')!);
    pass(0.5);
    expect([seen('coverHint'), level().aimState]).toEqual([undefined, 0]);
    // This finger was aiming when the scope went down by the other one's tap. Lifting it now must
    // not fire, so the shells are still complete.
    finger.up();
    expect(level().tankZiDanNum()).toBe(PLAYER.shells);
  });

  it('shows by an arrow only who has just hit the player, not who did so while he was in sight', () => {
    const arrow = UiHub.gameUI!.createArrow();
    // An arrow takes on its size only in `lay`, so time has to pass before that call and the scale
    // be read after it.
    const sizeAfter = (seconds: number) => {
      pass(seconds);
      arrow.lay(1, 0);
      return arrow.children[0]!.scale.x;
    };
    arrow.flare();
    // Just after a hit the heat is 1 and the scale 1 + 0.7 × 1 = 1.7. The limit of 1.5 still holds
    // five frames later, with 1 + 0.7 × 0.94⁵ ≈ 1.51.
    expect(sizeAfter(0)).toBeGreaterThan(1.5);
    arrow.flare();
    // Nothing calls `lay` during these three seconds, as for an enemy in sight. Heat goes by the
    // frames since the hit: at 60 a second, 0.94¹⁸⁰ is about 0.00001, and no flare is left over
    // for later.
    expect(sizeAfter(3)).toBeCloseTo(1);
  });

  it('points to enemies who are out of the picture, as long as the scope is down', () => {
    level().gameStart();
    pass(0.5);
    // The same root holds the health bars, too, so only visible pictures directly under it are
    // counted.
    const arrows = () =>
      UiHub.gameUI!.xuTiaoRoot.children.filter((part) => part instanceof Picture && part.visible).length;
    expect(arrows()).toBe(0);
    // Half a radian, about 29°, is enough to turn at least one enemy out of the picture.
    SceneHub.mainCameraTranslate.rotation.y = 0.5;
    pass(0.1);
    expect(arrows()).toBeGreaterThan(0);
    level().tankAim();
    pass(0.5);
    expect(arrows()).toBe(0);
  });

  it('is fired by the finger that presses the button, while another one rests on the glass', () => {
    level().gameStart();
    pass(0.5);
    // Comes down before the firing finger, so a game that simply follows the first finger on the
    // glass would fail here.
    const resting = new Finger(2).down(60, 500);
    const fire = seen('fireBut')!.toStage({ x: 100, y: 100 });
    finger.down(fire.x, fire.y);
    pass(0.6);
    const before = SceneHub.mainCameraTranslate.rotation.y;
    for (let step = 1; step <= 3; step++) {
      finger.tell('pointermove', fire.x - 20 * step, fire.y, 0);
      resting.move(60 + (step % 2), 500);
    }
    // The pressing finger has gone 60 pixels to the left in three steps, which makes 6°, a tenth
    // of a degree for each pixel. Had the resting finger's moves been mixed in, the leap between
    // both places would show as a far larger turn.
    expect(SceneHub.mainCameraTranslate.rotation.y - before).toBeCloseTo((6 * Math.PI) / 180);
    // Lifting the finger that only rests neither fires nor lowers the scope.
    resting.up();
    expect([level().aimState, level().tankZiDanNum()]).toEqual([1, PLAYER.shells]);
    finger.up();
    expect(level().tankZiDanNum()).toBe(PLAYER.shells - 1);
  });

  // Each case gives the shells in the gun before the first shot, and the seconds from that shot
  // until the finger comes down again. In all of them the fire button is out of sight at that
  // moment.
  it.each([
    ['comes down while the scope sinks', PLAYER.shells, 1.3],
    ['comes down while the scope sinks after the last shell', 1, 0.05],
    ['waits on the fire button’s place while the gun is loaded', 1, 0.6],
  ])('gives the next shot to a finger that %s', (_, shells, seconds) => {
    level().gameStart();
    pass(0.5);
    const fire = seen('fireBut')!.toStage({ x: 100, y: 100 });
    level().player!.ziDanNum = shells;
    finger.down(fire.x, fire.y);
    pass(0.6);
    finger.up();
    pass(seconds);
    expect([level().aimState, level().tankZiDanNum(), seen('fireBut')]).toEqual([0, shells - 1, undefined]);
    finger.down(fire.x, fire.y);
    pass(2);
    // Read after the two seconds, not worked out from `shells`: with one shell the gun was empty
    // after the shot and has been loaded since.
    const before = level().tankZiDanNum();
    expect([level().aimState, seen('miaoRoot')?.alpha]).toEqual([1, 1]);
    finger.up();
    expect(level().tankZiDanNum()).toBe(before - 1);
  });

  it.each([
    ['waits on the fire button’s place', true],
    ['rests elsewhere', false],
  ])('looks, once the gun is loaded, at the finger that %s, not at others that move', (_, waits) => {
    level().gameStart();
    pass(0.5);
    const fire = seen('fireBut')!.toStage({ x: 100, y: 100 });
    level().player!.ziDanNum = 0;
    level().player!.tankReload();
    const aside = { x: 60, y: 500 };
    // In the first case the finger that came down on the button's place stays, and the other one
    // wanders off. In the second nobody came down there: the other finger only slides onto the
    // place, and that must not raise the scope.
    const [first, last] = waits ? [fire, aside] : [aside, fire];
    finger.down(first.x, first.y);
    const other = new Finger(2).down(aside.x, aside.y).move(last.x, last.y);
    pass(2);
    expect(level().aimState).toBe(waits ? 1 : 0);
    other.up();
    finger.up();
  });

  it('fires nothing when the phone takes the finger away, and answers the next press', () => {
    level().gameStart();
    pass(0.5);
    const fire = seen('fireBut')!.toStage({ x: 100, y: 100 });
    finger.down(fire.x, fire.y);
    pass(0.6);
    // A touch that the system takes back is not a finger lifted on purpose: the scope sinks, but
    // the shell stays in the gun.
    finger.cancel();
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

  it('stays in the player’s hands, whatever several fingers do', () => {
    // No screen may come over the battle while the hands play. The answer false says that none has
    // opened.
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
      // Time for the scope to sink and the gun to be loaded, so that whatever the hands did, the
      // battle must be back at rest with its fire button.
      pass(4);
      // Handed to each check as its message: a failure then names the seed and lists what the
      // hands did.
      const diary = `hands ${seed}\n${hands.diary.join('\n')}`;
      expect([level().aimState, level().scope.first, Boolean(seen('fireBut'))], diary).toEqual([
        0,
        false,
        true,
      ]);
      const shells = level().tankZiDanNum();
      // Rest alone proves little, as the controls could be dead. One whole shot after each round
      // shows that they still answer.
      finger.down(fire.x, fire.y);
      pass(0.6);
      expect(level().aimState, diary).toBe(1);
      finger.up();
      expect(level().tankZiDanNum(), diary).toBe(shells - 1);
      pass(4);
    }
    // UiHub is shared by all tests: with this answer left in place the next `nextBattle` would
    // bring no display, and its level would never stand.
    opening.mockRestore();
  });

  it('goes on after a defeat for a video, in whole, and pays the video once', async () => {
    level().gameStart();
    pass(0.5);
    await open('Fail', 'reviveBut');
    const revived = vi.spyOn(level(), 'resetPlayerData');
    tap('reviveBut', 2);
    // A video broken off pays nothing and leaves the button for another try; the two taps after it
    // must then lead to a single revival.
    endVideos(VideoAdState.uncomplete);
    expect(seen('reviveBut')).toBeTruthy();
    tap('reviveBut', 2);
    endVideos();
    expect(revived).toHaveBeenCalledTimes(1);
    expect([seen('reviveBut'), level().tankZiDanNum(), UserStore.gameState]).toEqual([
      undefined,
      PLAYER.shells,
      true,
    ]);
  });

  it('shows a beaten player how his tank goes down before it asks him, and is as before when he goes on', async () => {
    level().gameStart();
    pass(0.5);
    const parts = () => ['fireBut', 'zhunXing', 'reviveBut'].filter((name) => seen(name));
    const tank = level().playerControl.getObjectByName('Player1')!;
    const turret = tank.getObjectByName('V_Base_Turret')!;
    // Signs are dropped because a tiny negative number would be written as -0.00 and differ from
    // 0.00, though the tank stands as before.
    const stands = () =>
      [tank.rotation.z, tank.position.y, turret.rotation.z, turret.position.y].map((at) =>
        Math.abs(at).toFixed(2),
      );
    const before = stands();
    level().attackEnemy(
      level().playerControl,
      PLAYER.health,
      level().npcs[0]!,
      level().playerControl.position,
    );
    pass(0.7);
    // Shortly after the deadly hit the controls are gone, the turret is up in the air, and the
    // question about going on hasn't come yet.
    expect([parts(), turret.position.y > 1]).toEqual([[], true]);
    await opens('reviveBut');
    tap('reviveBut');
    endVideos();
    pass(1);
    expect([parts(), stands()]).toEqual([['fireBut', 'zhunXing'], before]);
  });

  it.each([
    ['Fail', 'reviveBut'],
    ['Win', 'goldLable'],
  ] as const)('ends with the tank that has fought it, also one on trial (%s)', async (screen, part) => {
    // Tanks on offer are counted from 0 and their names from 1, so 3 stands for Player4.
    UserStore.tuisongId = 3;
    level().tuiSongSkin();
    // Spied on the prototype, as the screen makes its own TankPicture. Calls are cleared because a
    // spy from the case before may still hold them.
    const shown = vi.spyOn(TankPicture.prototype, 'show').mockClear();
    await open(screen, part);
    expect(shown.mock.calls).toEqual([['Player4']]);
  });

  it('begins the same level anew when the player gives up, and hears no late video', async () => {
    await open('Fail', 'reviveBut');
    tap('reviveBut');
    const beaten = level();
    const revived = vi.spyOn(beaten, 'resetPlayerData');
    // Gives up while the video still runs. Its end comes only after the new level stands, and must
    // not revive the beaten one.
    tap('abandonBut', 2);
    await levelStands(beaten);
    endVideos();
    expect(revived).not.toHaveBeenCalled();
    expect(UserStore.getUserData('activeLevel')).toBe(1);
  });
});

it('a level that ends by itself has the game’s own screens, too', async () => {
  const { beginBattle } = SceneHub;
  // Only the script that runs the battle is exchanged; scene and screens are the game's own.
  SceneHub.beginBattle = (world) => addScript(world, FurtherDirector, { scene: SceneHub, screens: UiHub });
  const before = level();
  nextBattle();
  await levelStands(before);
  // Put back only once the new level stands, since `nextBattle` works on after it has returned its
  // promise.
  SceneHub.beginBattle = beginBattle;
  level().gameStart();
  pass(0.5);
  const { finish } = level() as FurtherDirector;
  finish.applyHurt(200.5);
  // A loss of 200.5 is shown as 200: the half point that is left counts as a whole one.
  expect(text('playerHealthLabel')).toBe(`${PLAYER.health - 200}`);
  finish.levelFinishActive();
  await opens('BoxBtn1');
});

// UiHub's list of panel names lacks these four, so they are made straight from their files. The
// label shows that the right one came.
it.each(['Box_tt', 'Fail_tt', 'Push_tt', 'Win_tt'])('the screen %s can be opened', async (name) => {
  expect((await makeScreen(`UIPanel/${name}.json`))?.label).toBe(name);
});

describe('when a screen can’t be had', () => {
  /** Takes the file of a screen away as often as that, or for good. */
  function takeAway(name: PanelName, times = Number.POSITIVE_INFINITY): void {
    // The file has to be asked for anew, or the 404 below would never be met.
    loader.forget(panelFile(name));
    const { fetch } = window;
    let left = times;
    vi.spyOn(window, 'fetch').mockImplementation((...asked) =>
      String(asked[0]).includes(panelFile(name)) && left-- > 0
        ? Promise.resolve(new Response(null, { status: 404 }))
        : fetch(...asked),
    );
  }

  /** Presses a button of the notice that asks to try again. */
  async function answer(choice: 'again' | 'without'): Promise<void> {
    const button = () => document.querySelectorAll<HTMLButtonElement>('.load-notice button');
    await vi.waitUntil(() => button().length > 0);
    button()[choice === 'again' ? 0 : 1]!.click();
  }

  afterEach(() => vi.mocked(window.fetch).mockRestore());

  it('the battle begins without an offer', async () => {
    takeAway('Push');
    finger.tap({ x: 360, y: 400 });
    finger.tap({ x: 360, y: 400 });
    expect(level().actionState).toBe(LevelActionState.WaitingForStart);
    await answer('without');
    await vi.waitUntil(() => level().actionState !== LevelActionState.WaitingForStart);
  });

  it('the player can begin without the shop', async () => {
    takeAway('Shop');
    tap('shopButton');
    await answer('without');
    await vi.waitUntil(() => level().actionState === LevelActionState.WaitingForStart);
  });

  it('he is asked until the chests are there', async () => {
    // Box isn't among the optional screens: after `without` the notice has to come back, and only
    // then does `again` bring the chests.
    takeAway('Box', 2);
    void UiHub.ShowUIPanel('Box', false);
    await answer('without');
    await answer('again');
    await opens('BoxBtn1');
  });
});

describe('the chests', () => {
  it('open with keys, then with videos; each pays once, the best one before all are open', async () => {
    await open('Box', 'BoxBtn1');
    let seenGold = gold();
    for (let number = 1; number <= CHESTS.bestChance.length; number++) {
      // Taps twice, so that a chest which paid or asked for a video at each tap would be found
      // out.
      tap(`BoxBtn${number}`, 2);
      if (number > CHESTS.keys) expect(endVideos()).toBeGreaterThan(0);
      pass(0.8);
      // The gain lies between the smallest ordinary prize and the largest best one, and it is in
      // storage at once, not only when the screen closes.
      expect(gold() - seenGold).toBeGreaterThanOrEqual(CHESTS.gold[0]);
      expect(gold() - seenGold).toBeLessThanOrEqual(CHESTS.best[1]);
      expect(kept().gold).toBe(gold());
      seenGold = gold();
    }
    tap('BoxBtn1');
    expect(gold()).toBe(seenGold);
    expect(seen('closeBut')).toBeTruthy();
  });

  it('open no video under a finger that still taps when the last key is used', async () => {
    await open('Box', 'BoxBtn1');
    for (let number = 1; number <= CHESTS.keys + 1; number++) tap(`BoxBtn${number}`);
    // The last of these quick taps finds no key left. It must not start a video; the same tap
    // after a pause does.
    expect(endVideos()).toBe(0);
    pass(0.8);
    tap(`BoxBtn${CHESTS.keys + 1}`);
    expect(endVideos()).toBe(1);
  });

  it('are in sight when a video has opened them: what the SDK says of it hides none', async () => {
    await open('Box', 'BoxBtn1');
    globalThis.tavoSdk!.showToastDefault('…');
    pass(1);
    // Counts on the notice being the newest child of the stage. As y grows downwards, its lower
    // edge must lie above the upper edge of each part.
    const toast = stage.children.at(-1)!.getBounds();
    for (const name of ['BoxBtn1', 'BoxBtn9', 'hint'])
      expect(toast.maxY, name).toBeLessThanOrEqual(seen(name)!.getBounds().minY);
  });

  it('give three keys for a video, not three more', async () => {
    await open('Box', 'BoxBtn1');
    tap('BoxBtn1');
    tap('BoxBtn2');
    tap('addBut', 2);
    endVideos();
    expect(['key0', 'key1', 'key2'].map((name) => Boolean(seen(name)))).toEqual([true, true, true]);
    // Three chests use up three keys. If the video had added three to those left over, key0 would
    // still be in sight.
    for (const number of [3, 4, 5]) tap(`BoxBtn${number}`);
    expect(seen('key0')).toBeUndefined();
  });
});

describe('the shop', () => {
  const buy = (number: number) => {
    // The cards have buttons of the same name, so the button is looked for inside its own card.
    const card = seen(`cell${number}`)!;
    finger.tap(card.at('goumaiBut')!);
  };

  it('sells a tank for exactly its price, sends it to the start, and sells it once', async () => {
    UserStore.setUserData('gold', TANK_PRICES.Player2);
    tap('shopButton', 2);
    await opens('fanhuiBut');
    expect(level().actionState).toBe(LevelActionState.ShopPaused);
    buy(2);
    buy(2);
    // The second tap finds the tank already sold. Gold ends at exactly 0, and a price of 0 marks
    // the tank as the player's own.
    expect(gold()).toBe(0);
    expect(kept().shopDatas[1]).toEqual({ selfId: 'Player2', goldValue: 0, isTrue: true });
    expect(level().player?.selfId).toBe('Player2');
    pass(2);
    expect(text('gold')).toBe('0');
    tap('fanhuiBut');
    expect(level().actionState).toBe(LevelActionState.WaitingForStart);
  });

  it('offers gold for a video when there is too little', async () => {
    tap('shopButton');
    await opens('fanhuiBut');
    buy(3);
    await opens('addBtn');
    tap('addBtn', 2);
    endVideos();
    pass(2);
    // Two taps, one video, one payment. The tank that was too dear keeps its price, as the gold is
    // not spent on it by itself.
    expect([gold(), text('gold')]).toEqual([FREE_GOLD, `${FREE_GOLD}`]);
    expect(UserStore.getUserData('shopDatas')[2]!.goldValue).toBe(TANK_PRICES.Player3);
  });
});

it('shows the stars of the player’s hotel', () => {
  expect([text('starLabel'), text('levelLabel')]).toEqual(['0/30', '1']);
  const { starMask, starFg } = UiHub.gameUI!;
  // Even with 0 of 30 stars a hundredth of the bar stays filled.
  expect(starMask.width / starFg.width).toBeCloseTo(0.01);
});

it('settings stay open for who taps their key twice, and close at a tap beside them', async () => {
  const gear = seen('setBtn')!.toStage({ x: 48, y: 48 });
  finger.tap(gear);
  // Each look also moves the game on by a frame, so the second tap comes as soon as the close
  // button can be seen.
  await vi.waitUntil(() => {
    pass(1 / 60);
    return seen('closeBtn');
  });
  finger.tap(gear);
  pass(1);
  // The game's title would peep out behind theirs.
  expect([seen('closeBtn'), seen('logo')]).toEqual([expect.anything(), undefined]);
  // The same place on the glass, but now the settings have stood for a second: the tap counts as
  // one beside them and closes them.
  finger.tap(gear);
  pass(1);
  expect([seen('closeBtn'), seen('logo')]).toEqual([undefined, expect.anything()]);
});

it('the whole row in the settings leads back to the hall, and stays away where there is none', async () => {
  const sdk = globalThis.tavoSdk!;
  const back = vi.spyOn(sdk, 'h5back').mockImplementation(() => {});
  const inHall = vi.spyOn(sdk, 'isWebsub', 'get').mockReturnValue(true);
  await open('set', 'music');
  finger.tap(seen('hallRow')!.toStage({ x: 60, y: 60 }));
  expect(back).toHaveBeenCalledTimes(1);
  // The screen is built anew for the second half, so that it meets the changed answer about the
  // hall.
  stage.child('set')!.destroy();
  inHall.mockReturnValue(false);
  await open('set', 'music');
  expect(seen('hallRow')).toBeUndefined();
  for (const spy of [back, inHall]) spy.mockRestore();
});

describe('the tank on trial', () => {
  /** Makes these the player's, by their numbers from 0 on. */
  const own = (...numbers: number[]) =>
    UserStore.setUserData(
      'shopDatas',
      UserStore.getUserData('shopDatas').map((tank, at) =>
        numbers.includes(at) ? { ...tank, goldValue: 0 } : tank,
      ),
    );

  it.each([
    [0, 3],
    [0.999, 5],
  ])('is never one that the player owns, and lasts for a level (luck %s)', async (luck, offered) => {
    own(0, 1, 2, 4);
    // Tanks 3 and 5 are left to offer. The lowest and nearly the highest luck must reach the first
    // and the last of them, and never step outside.
    const random = vi.spyOn(Math, 'random').mockReturnValue(luck);
    finger.tap({ x: 360, y: 400 });
    random.mockRestore();
    await opens('fangqiBut');
    expect(UserStore.tuisongId).toBe(offered);
    tap('addBut');
    endVideos();
    expect(level().player?.selfId).toBe(`Player${offered + 1}`);
    // The trial changes the tank in this level, not the one that the player has equipped.
    expect(equippedTank().selfId).toBe('Player1');
  });

  it('isn’t offered to whoever owns them all: his battle begins at once', async () => {
    own(0, 1, 2, 3, 4, 5);
    finger.tap({ x: 360, y: 400 });
    pass(0.5);
    expect(level().actionState).toBe(LevelActionState.Battle);
  });
});

describe('signing in', () => {
  it('is offered once a day after a win, and pays each day once, doubled for a video', async () => {
    const last = DAY_GOLD.at(-1)!;
    UserStore.isShowSignIn = true;
    // Puts the player on the last day of the row, where the count has to start over at 0.
    UserStore.setUserData('signCount', DAY_GOLD.length - 1);
    UiHub.gameUI!.sceneLoadOver();
    await opens('adButton');
    const keep = vi.spyOn(storage, 'set');
    tap('adButton', 2);
    // Whoever leaves now has neither lost the day nor been paid for it.
    expect(keep).not.toHaveBeenCalled();
    expect(UserStore.getUserData('rewardDate')).toBe(0);
    tap('closeButton', 2);
    endVideos();
    // Gold, count and date go into storage in a single write, so nobody who leaves can keep the
    // pay without the day being marked.
    expect(keep).toHaveBeenCalledTimes(1);
    keep.mockRestore();
    expect(kept()).toMatchObject({ gold: last, signCount: 0, rewardDate: SceneHub.getDayZeroTime() });
    pass(2);
    expect(text('goldLabel')).toBe(`${last}`);
    UserStore.isShowSignIn = true;
    // The wish to show the screen is set again, but the stored date is today's, and that alone
    // must keep it away.
    UiHub.gameUI!.sceneLoadOver();
    pass(1);
    expect(seen('adButton')).toBeUndefined();
  });

  it('is offered after another win when its screen could not be had', async () => {
    UserStore.isShowSignIn = true;
    vi.spyOn(UiHub, 'ShowUIPanel').mockResolvedValueOnce(false);
    UiHub.gameUI!.sceneLoadOver();
    await breathe();
    // The test doesn't set `isShowSignIn` a second time: the failed opening must have left the
    // offer standing.
    UiHub.gameUI!.sceneLoadOver();
    await opens('adButton');
  });
});
