/*
 * Checks how courses are read from the level table, built from pieces, raised out of the sea and
 * replaced by newer ones, along with the rivals, colours and volume names that belong to them. The
 * track is opened once and shared, while the list of pieces is set afresh before each test. Most
 * tests ask for a course, move the clock on with pass and then read the global state that the
 * controller fills. Where late files matter, the loader's answers are given or withheld by the
 * test.
 */
import { beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { loader } from '../../../engine/load/loader.ts';
import { childNamed, findNode } from '../../../engine/script/find.ts';
import { getScript, isActive, setActive } from '../../../engine/script/life.ts';
import { GameController } from '../race/GameController.ts';
import { CLASSIC, DAILY, LevelState } from '../race/LevelState.ts';
import { FIRST_CHALLENGE } from '../save/daily.ts';
import { Global } from '../save/Global.ts';
import { GameData } from '../tables/GameData.ts';
import { LENGTH, openTrack, pass, piece, setCourse } from '../testing/track.ts';
import { LOOKS } from '../world/looks.ts';
import { scenery } from '../world/scenery.ts';
import { LevelController } from './LevelController.ts';
import { courseAt, rowOf } from './rows.ts';
import { addTemplate } from './templates.ts';
import { kindOf } from './volumeNames.ts';
import { CollisionTouchdownScript } from './volumes.ts';

const PIECES = ['Stage1', 'Stage2', 'Stage3', 'Stage2', 'Stage1'];
const build = (level = 0) => LevelController.instance.newloadLevel(level, CLASSIC);
const countOf = (name: string) =>
  Global.sceneRoot.children.filter((node) => node.name === name && isActive(node)).length;

beforeAll(() => openTrack());
beforeEach(() => setCourse(PIECES));

describe('a course', () => {
  it('rises out of the sea, and then the race may start', () => {
    build();
    // The places are at height 0 and RISE_DEPTH is taken off, so 0 - 15 = -15, for the hidden
    // pieces too.
    expect(Global.stageArray.map(({ owner }) => owner.position.y)).toEqual([-15, -15, -15, -15, -15]);
    expect(GameController.levelState).toBe(LevelState.Waiting);
    // The rise takes 1.5 seconds, and only its end turns Waiting into WaitPlay.
    pass(1.6);
    expect(Global.stageArray.map(({ owner }) => owner.position.toArray())).toEqual(
      PIECES.map((_, at) => [0, 0, at * LENGTH]),
    );
    expect(GameController.levelState).toBe(LevelState.WaitPlay);
  });

  it('keeps its late pieces back, and hangs the curtain at its last', () => {
    build();
    // Hidden are the pieces 3 and 2 from the end, here 5 - 2 = 3 and 5 - 3 = 2.
    expect(Global.stageArray.map(({ owner }) => isActive(owner))).toEqual([true, true, false, false, true]);
    expect(Global.stageArray.map(({ m_EndMoBu }) => isActive(m_EndMoBu!))).toEqual([
      false,
      false,
      false,
      false,
      true,
    ]);
  });

  it('takes the place of the one before, however soon it follows', () => {
    build();
    pass(0.5);
    build();
    // The first one's rise would have ended by now.
    pass(1.2);
    // This is 1.7 seconds after the first wish but only 1.2 after the second, whose rise needs
    // 1.5.
    expect(GameController.levelState).toBe(LevelState.Waiting);
    pass(0.5);
    expect(GameController.levelState).toBe(LevelState.WaitPlay);
    expect(['Start', 'End', 'Airwall', 'Player', 'Stage1', 'Stage2'].map(countOf)).toEqual([
      1, 1, 1, 1, 2, 2,
    ]);
  });

  it('is built once, from the newest wish, when its pieces come late', async () => {
    const late: (() => void)[] = [];
    vi.spyOn(loader, 'load').mockImplementation(
      (paths) =>
        new Promise((there) => [paths].flat().join().includes('Late') && late.push(() => there(true))),
    );
    build();
    setCourse(['Late1', 'Stage1', 'Stage2']);
    GameData.RoadDataDic.set('Late1', { RoadID: 'Late1', RoadRes: 'Stage3' });
    // The missing file keeps this wish waiting, but it has already raised the counter, so the end
    // of the first course's rise no longer opens the race.
    build();
    // Nobody may start on the course before, which still rises.
    pass(1.6);
    expect(GameController.levelState).toBe(LevelState.Waiting);
    setCourse(['Stage2', 'Stage2', 'Stage2']);
    build();
    for (const arrive of late) arrive();
    await Promise.resolve();
    expect(Global.stageArray.map(({ stageName }) => stageName)).toEqual(['Stage2', 'Stage2', 'Stage2']);
    vi.mocked(loader.load).mockRestore();
  });

  it('gives way to the one before when the network falls silent, but not while it still brings something', async () => {
    build();
    let tell: (share: number) => void = () => {};
    vi.spyOn(loader, 'load').mockImplementation((_, { progress } = {}) => {
      if (progress) tell = progress;
      // The load never settles, so only the silence timer can end the wait.
      return new Promise(() => {});
    });
    setCourse(['Never1', 'Stage1', 'Stage2']);
    build(1);
    // Six seconds pass, twice the limit of 3, yet each report restarts the timer after only 2.
    for (const share of [0.1, 0.2, 0.3]) {
      pass(2);
      tell(share);
    }
    await Promise.resolve();
    expect(GameController.levelState).toBe(LevelState.Waiting);
    pass(3.1);
    // The course before is built again in a promise callback, which must run before the clock
    // moves on, or its rise would not have begun.
    await Promise.resolve();
    pass(1.6);
    expect(GameController.levelState).toBe(LevelState.WaitPlay);
    expect(Global.stageArray.map(({ stageName }) => stageName)).toEqual(PIECES);
    vi.mocked(loader.load).mockRestore();
  });

  it('is whole, though its pieces came while the shop hid the scene', () => {
    addTemplate(piece('Stage9'));
    setCourse(['Stage9', 'Stage9', 'Stage9', 'Stage9']);
    // Under a hidden scene the new pieces don't wake, so initPos has to read their nodes itself;
    // otherwise no curtain would be known when the last piece is to show it.
    setActive(Global.mainScene, false);
    build();
    setActive(Global.mainScene, true);
    const curtains = Global.stageArray.map(({ m_EndMoBu }) => Boolean(m_EndMoBu && isActive(m_EndMoBu)));
    expect(curtains).toEqual([false, false, false, true]);
    const floor = findNode(Global.stageArray[1]!.owner, 'CollisionTouchdownScript')!;
    // The second piece stands at LENGTH and its spot 1 further on: recovery places are in world
    // coordinates, taken after placing.
    expect(getScript(floor, CollisionTouchdownScript)?.recoveryPos.z).toBe(LENGTH + 1);
  });

  it('has its own colours on each daily challenge', () => {
    const daily = LOOKS.slice(1).map((_, at) => at + 1);
    // One day more than there are daily looks: with n of them, day n gives 1 + n % n = 1.
    const palettes = [...daily, 'the first again'].map((_, day) => {
      Global.specialLevel = FIRST_CHALLENGE + day;
      LevelController.instance.newloadLevel(Global.specialLevel, DAILY);
      return scenery.palette;
    });
    expect(palettes).toEqual([...daily, 1]);
    build();
    expect(scenery.palette).toBe(0);
  });

  it.each([
    ['on the first pieces, which rise with them', PIECES],
    ['nowhere in particular, where these have no places', ['Bare', 'Bare', 'Bare']],
  ])('lines rivals up on the start and %s', (_, pieces) => {
    const bare = piece('Bare');
    bare.remove(childNamed(bare, '_EnemyPos')!);
    addTemplate(bare);
    setCourse(pieces);
    build();
    const heights = Global.playerEnemyList.map(({ owner }) => Math.round(owner.position.y));
    // The start doesn't sink, so two rivals stand at full height; the others begin at 6 - 15 = -9,
    // even when no piece offers a spot.
    expect(heights).toEqual([6, 6, -9, -9, -9]);
    pass(1.6);
    expect(Global.playerEnemyList.every(({ owner }) => Math.round(owner.position.y) === 6)).toBe(true);
  });
});

describe('a level', () => {
  it('leads to its row of the table; whoever has raced them all gets one of the later courses', () => {
    // Daily rows follow the 50 classic ones and count from 100, so 111 leads to 50 + 111 - 100 =
    // 61.
    expect([rowOf(0, CLASSIC), rowOf(49, CLASSIC), rowOf(100, DAILY), rowOf(111, DAILY)]).toEqual([
      0, 49, 50, 61,
    ]);
    // Level 50 is past the last classic row, so the row is drawn from 10 to 49, both ends
    // included.
    vi.spyOn(Math, 'random').mockReturnValueOnce(0).mockReturnValueOnce(0.9999);
    expect([rowOf(50, CLASSIC), rowOf(50, CLASSIC)]).toEqual([10, 49]);
  });

  it('counts x towards the other side', () => {
    GameData.LevelDataList[3] = { LevelData: 'Stage1', PosString: '3,0,10_0,1,30', AiDataId: 'AI1' };
    const { places, cameraSpeeds } = courseAt(3);
    // The 3 becomes -3, but 0 must stay a plain 0, since toEqual tells it from -0.
    expect(places.map(({ x, y, z }) => [x, y, z])).toEqual([
      [-3, 0, 10],
      [0, 1, 30],
    ]);
    // Without the column the list is empty, and each piece then gets a camera speed of 1.
    expect(cameraSpeeds).toEqual([]);
  });
});

describe('the name of a volume', () => {
  // A jump reads up to three numbers and a boost exactly one; with a wrong count their fields fall
  // to 0. Plain kinds take no numbers, so adding one makes the name unknown.
  it.each([
    ['CollisionJumpScript_0.02', { addSpeed: 0.02, JumpH: 0, JumpW: 0 }],
    ['CollisionJumpScript_0.02_6_0.01', { addSpeed: 0.02, JumpH: 6, JumpW: 0.01 }],
    ['CollisionJumpScript', { addSpeed: 0, JumpH: 0, JumpW: 0 }],
    ['CollisionJumpScript_1_2_3_4', { addSpeed: 0, JumpH: 0, JumpW: 0 }],
    ['CollisionAddSpeedScript_0.03', { addSpeed: 0.03 }],
    ['CollisionAddSpeedScript_0.03_1', { addSpeed: 0 }],
    ['CollisionSlideScript_fast', { addSpeed: 0 }],
    ['CollisionSideslipRightScript', { m_type: 1 }],
    ['CollisionClimbScript_1', undefined],
    ['Tree', undefined],
  ])('%s says what it does', (name, fields) => {
    expect(kindOf(name)?.fields).toEqual(fields);
  });
});
