import { Color } from 'pixi.js';
import { afterEach, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { breathe } from '../../../common/testing/breathe.ts';
import { Hands } from '../../../common/testing/Hands.ts';
import { buildLayout } from '../../../engine/flat/layout.ts';
import type { Node2D } from '../../../engine/flat/Node2D.ts';
import { Picture } from '../../../engine/flat/Picture.ts';
import { getScript } from '../../../engine/script/life.ts';
import { resizeDrawing } from '../../../engine/stage/drawing.ts';
import { stage } from '../../../engine/stage/stage.ts';
import { startEngine } from '../../../engine/stage/start.ts';
import { storage } from '../../../engine/storage.ts';
import { Finger } from '../../../engine/testing/Finger.ts';
import { seen } from '../../../engine/testing/seen.ts';
import { clock } from '../../../engine/time/Clock.ts';
import { endWorld } from '../../../engine/world/World.ts';
import { Main } from '../art/screens/layouts/main.ts';
import { EventManager, MORE_GOLD } from '../events/EventManager.ts';
import { PersonAniManager } from '../room/PersonAniManager.ts';
import { Room } from '../room/Room.ts';
import { ScreenshotManager } from '../room/ScreenshotManager.ts';
import { GameManager } from '../save/GameManager.ts';
import { FREE_GOLD } from '../save/pay.ts';
import { UIManager } from '../screens/UIManager.ts';
import { ModelManager } from '../start/ModelManager.ts';
import { COLORS } from '../tables/choices.ts';
import { gState } from '../tables/gState.ts';
import { StandInBench } from '../testing/StandInBench.ts';
import { useStandIns } from '../testing/standInRoom.ts';
import { MainScene } from './MainScene.ts';
import '../../../engine/testing/longPlay.ts';

/** Pixels for a design unit: photos this small cost nothing. */
const TINY = 0.02;

const bus = EventManager.getIns();
let finger: Finger;
let bench: StandInBench;
let scene: MainScene;
let view: Node2D;
/** Screens that the dressing has opened, and videos that still run. */
let opened: string[] = [];
let videos: (() => void)[] = [];
/** What the phone was told of levels that begin. */
let reports: unknown[] = [];

beforeAll(async () => {
  await startEngine({ width: 720, height: 1280 });
  clock.advance = () => {};
  resizeDrawing(TINY);
  finger = new Finger();
  Room.makeBench = (place) => {
    bench = new StandInBench(place);
    return bench;
  };
  UIManager.open = async (screen) => opened.push(screen) > 0;
  const showVideoAd = (done: () => void) => videos.push(done);
  const onGameStart = (...report: unknown[]) => reports.push(report);
  vi.stubGlobal('tavoSdk', { showVideoAd, showBanner: () => {}, onGameStart });
});

beforeEach(() => {
  storage.remove('mmCloth_tev');
  Object.assign(GameManager, { ins: undefined });
  useStandIns();
  [opened, videos, reports] = [[], [], []];
  view = buildLayout(Main);
  stage.addChild(view);
  scene = getScript(view, MainScene)!;
});

afterEach(() => {
  view.destroy();
  endWorld(ModelManager.getIns().getRes('Main'));
  for (const event of ['INIT', 'START', 'SKIP_LEVEL', 'SKIP_SPECIAL']) bus.clear(`EVENT_${event}`);
  stage.removeAllListeners(MORE_GOLD);
});

const state = () => scene.dressing.gameState;
const pass = (ms: number) => clock.step(Math.ceil((ms * 60) / 1000));
const tap = (name: string) => finger.tap(seen(name)!);

/** Lets time pass until it has come to that; a player would wait no longer. */
function until(isSo: () => unknown): void {
  for (let ticks = 0; !isSo(); ticks++) {
    if (ticks > 900) throw new Error(`Nothing happens in ${gState[state()]}`);
    clock.step();
  }
}

/** Taps on, as hurried players do, until it has worked. */
function insist(name: string, isSo: () => unknown): void {
  until(() => {
    if (seen(name)) tap(name);
    return isSo();
  });
}

function start(): void {
  insist('btnStart', () => opened.at(-1) === UIManager.TRYUSE);
  bus.emit('EVENT_START');
}

/** Plays the step that is open, and goes on. */
function playStep(): void {
  const now = state();
  if (now === gState.SPRAY || now === gState.BRUSH) {
    until(() => finger.down(360, 600) && scene.dressing.gameState === now && !seen('lockSprite'));
    until(() => seen('btn_next'));
    finger.up();
  } else insist('slot0', () => seen('btn_next'));
  insist('btn_next', () => state() !== now);
}

function playToPhoto(): void {
  start();
  until(() => state() !== gState.START);
  while (state() !== gState.RESULT) playStep();
  until(() => opened.at(-1) !== UIManager.TRYUSE);
}

it('leads a hurried player through twenty levels in a row, and leaves nothing behind', () => {
  const room = ModelManager.getIns().getRes('Main');
  const nodes = () => {
    let count = 0;
    room.traverse(() => count++);
    return count;
  };
  pass(3000);
  const before = [nodes(), stage.children.length];
  for (let level = 0; level < 20; level++) {
    playToPhoto();
    expect(opened.at(-1)).toBe(GameManager.getIns().score > 0 ? UIManager.MYSTERY : UIManager.PHOTO);
    expect(ScreenshotManager.getIns().getPhoto()).toBeTruthy();
    GameManager.getIns().gameInfo.completeness.push(3);
    bus.emit('EVENT_INIT');
    expect(state()).toBe(gState.START);
  }
  pass(5000);
  expect([nodes(), stage.children.length]).toEqual(before);
});

it('begins anew for a video, also in the middle of painting, and lays the tool down', () => {
  start();
  for (const step of [1, 2]) {
    until(() => state() === step);
    playStep();
  }
  until(() => seen('paintTip'));
  pass(500);
  finger.down(360, 600);
  expect(GameManager.getIns().isMouseDown).toBe(true);
  new Finger(2).tap(seen('btnRestart')!);
  videos.pop()!();
  expect([state(), GameManager.getIns().isMouseDown]).toEqual([gState.START, false]);
  finger.up();
  pass(3000);
  expect(seen('btnStart') && !seen('btn_next') && !seen('boxBtn2')).toBe(true);
});

/** Leads to where a colour is to be chosen, or a pattern. */
function chooseAt(wanted: gState): void {
  pass(2500);
  start();
  until(() => state() === gState.CLOTH_CHOOSE);
  while (state() !== wanted) playStep();
  until(() => seen('slot0') && !seen('lockSprite'));
}

it.each([
  ['the can', gState.SPRAY_CHOOSE, gState.SPRAY],
  ['the roller', gState.BRUSH_CHOOSE, gState.BRUSH],
])(
  'whoever has %s beside the garment and rubs that in any direction goes on, and paints with the same stroke',
  (_, from, to) => {
    chooseAt(from);
    const rub = () => finger.down(360, 600).move(330, 604).move(410, 600);
    rub().up();
    expect(state(), 'nothing is chosen').toBe(from);
    tap('slot1');
    const look = { ...scene.dressing.look };
    finger.tap({ x: 360, y: 600 });
    finger.down(360, 600).move(366, 626).up();
    finger.down(40, 600).move(60, 700).up();
    expect(state(), 'he taps, smears, and moves the hand that holds the phone').toBe(from);
    // Another one costs a video, which he closes. A hand that rests on the cloth meanwhile doesn't rub it.
    for (const slot of ['slot2', 'slot1', 'slot9']) {
      const resting = new Finger(2).down(360, 600);
      tap(slot);
      resting.move(360, 700).up();
    }
    expect([state(), scene.dressing.look, videos.length]).toEqual([from, look, 1]);
    rub();
    expect([state(), scene.dressing.look]).toEqual([to, look]);
    pass(50);
    expect(seen('paintTip')!.alpha, 'nobody has to show him how').toBe(0);
    until(() => seen('btn_next'));
    finger.up();
  },
);

it.each([
  ['a garment out of the drawer, which can be scrolled,', gState.CLOTH_CHOOSE, 'modelId'],
  ['a colour out of the drawer', gState.SPRAY_CHOOSE, 'colorId'],
] as const)('whoever draws %s onto the stand has chosen it', (_, choosing, id) => {
  chooseAt(choosing);
  const { x, y } = seen('slot1')!.toStage({ x: 50, y: 50 });
  finger
    .down(x, y)
    .move(x, y - 60)
    .up();
  expect(scene.dressing.look[id], 'he thinks better of it').toBe(-1);
  finger
    .down(x, y)
    .move(x, y - 60)
    .move(360, 600)
    .up();
  expect([scene.dressing.look[id], state()]).toEqual([scene.dressing.chooseArr[1], choosing]);
});

it('whoever scrolls the garments chooses none, wherever the finger lifts', () => {
  chooseAt(gState.CLOTH_CHOOSE);
  const { x, y } = seen('slot1')!.toStage({ x: 50, y: 50 });
  finger
    .down(x, y)
    .move(x - 60, y)
    .move(x - 100, y)
    .move(x - 100, 600)
    .up();
  expect(scene.dressing.look.modelId).toBe(-1);
});

it('however many fingers come, wander, rest and are taken away, none stays pressed, and the next one paints', () => {
  chooseAt(gState.SPRAY_CHOOSE);
  playStep();
  // Nobody gets done, so that the step stays.
  vi.spyOn(bench, 'updateGame').mockReturnValue();
  const press = vi.spyOn(bench, 'press');
  const garment = { x: 360, y: 600 };
  for (let seed = 1; seed <= 60; seed++) {
    const hands = new Hands(seed, () => [garment]);
    hands.play(40);
    hands.leave();
    pass(100);
    const isPressed = GameManager.getIns().isMouseDown;
    press.mockClear();
    finger.down(garment.x, garment.y);
    const isAnswered = press.mock.calls.length === 1;
    finger.up();
    expect([isPressed, isAnswered], `${seed}: ${hands.diary.join(', ')}`).toEqual([false, true]);
  }
  expect(state()).toBe(gState.SPRAY);
});

it('a thumb that comes to rest beside the garment stops no hand that paints', () => {
  chooseAt(gState.SPRAY_CHOOSE);
  playStep();
  vi.spyOn(bench, 'updateGame').mockReturnValue();
  finger.down(360, 600).move(360, 700);
  const thumb = new Finger(2).down(40, 600);
  const move = vi.spyOn(bench, 'move');
  finger.move(360, 500);
  thumb.up();
  finger.move(360, 600);
  expect(move).toHaveBeenCalledTimes(2);
  expect(GameManager.getIns().isMouseDown).toBe(true);
  finger.up();
  expect(GameManager.getIns().isMouseDown).toBe(false);
});

it.each([
  ['beside the garment as a stroke begins', 20, { x: 40, y: 600 }],
  ['on the garment', 100, { x: 380, y: 640 }],
])('a palm that comes to rest %s gives the tool back to the finger that rubs on', (_, rubbed, place) => {
  chooseAt(gState.SPRAY_CHOOSE);
  playStep();
  vi.spyOn(bench, 'updateGame').mockReturnValue();
  finger.down(360, 600).move(360, 600 + rubbed);
  const palm = new Finger(2).down(place.x, place.y);
  const move = vi.spyOn(bench, 'move');
  finger.move(360, 500).move(360, 600);
  expect(move.mock.calls).toEqual([
    [360, 500, 1],
    [360, 600, 1],
  ]);
  palm.up();
  expect(GameManager.getIns().isMouseDown).toBe(true);
  finger.up();
  expect(GameManager.getIns().isMouseDown).toBe(false);
});

it('a palm that has only come and gone leaves the tool to the finger that holds it still', () => {
  chooseAt(gState.SPRAY_CHOOSE);
  playStep();
  vi.spyOn(bench, 'updateGame').mockReturnValue();
  finger.down(360, 600).move(360, 620);
  const press = vi.spyOn(bench, 'press');
  new Finger(2).down(40, 600).up();
  expect(press.mock.lastCall).toEqual([360, 620]);
  expect(GameManager.getIns().isMouseDown).toBe(true);
  finger.up();
  expect(GameManager.getIns().isMouseDown).toBe(false);
});

it('shows patterns on the colour that the garment has', () => {
  chooseAt(gState.BRUSH_CHOOSE);
  const cushion = seen('cushion', seen('slot1')) as Picture;
  expect(cushion.tint).toBe(new Color(COLORS[scene.dressing.look.colorId - 1]![1]).toNumber());
  playStep();
  playStep();
  until(() => seen('slot1'));
  expect(seen('slot1')!.part('cushion', Picture).skin).toBe('');
});

it('whoever has pressed the button can paint at once, but not by pressing it twice', () => {
  chooseAt(gState.SPRAY_CHOOSE);
  tap('slot0');
  // A hand that rests there keeps no finger from it.
  new Finger(2).down(360, 600);
  const button = seen('btn_next')!;
  const press = vi.spyOn(bench, 'press');
  finger.tap(button).tap(button);
  expect(press).not.toHaveBeenCalled();
  finger.down(360, 600);
  expect(press).toHaveBeenCalledOnce();
  finger.up();
});

it('a finger that stays on the garment as the step ends offers no next one, nor when it lifts', () => {
  chooseAt(gState.SPRAY_CHOOSE);
  playStep();
  until(() => !seen('lockSprite'));
  finger.down(360, 600);
  until(() => seen('btn_next'));
  pass(500);
  expect(seen('paintTip')?.alpha, 'nobody has to paint on').toBe(0);
  new Finger(2).tap(seen('btn_next')!);
  const isOffered = () => {
    clock.step();
    return Boolean(seen('btn_next'));
  };
  expect(Array.from({ length: 60 }, isOffered)).not.toContain(true);
  finger.up();
  expect([state(), isOffered()]).toEqual([gState.BRUSH_CHOOSE, false]);
});

it('shows how to paint until somebody does, also to who has pressed the button before twice', () => {
  start();
  until(() => state() === gState.CLOTH_CHOOSE);
  while (state() !== gState.SPRAY) playStep();
  until(() => !seen('lockSprite'));
  finger.tap({ x: 360, y: 1110 });
  pass(500);
  expect(seen('paintTip')!.alpha).toBe(1);
  finger.down(360, 600).move(360, 700);
  pass(500);
  expect(seen('paintTip')!.alpha).toBe(0);
  finger.up();
});

it('points at what is still bare, as high as it is, until the player gets on or the step ends', () => {
  start();
  until(() => state() === gState.CLOTH_CHOOSE);
  while (state() !== gState.SPRAY) playStep();
  const heights = [1.1, 0.6].map((height) => {
    bench.emit('bare', height);
    pass(500);
    return seen('bareTip')!.toStage({ x: 0, y: 0 }).y;
  });
  expect(heights[0]).toBeLessThan(heights[1]! - 200);
  bench.emit('bare', null);
  pass(500);
  expect(seen('bareTip')).toBeUndefined();
  bench.emit('bare', 1);
  playStep();
  expect(seen('bareTip')).toBeUndefined();
});

it('shows the chosen jewellery over the stand until she gets it', () => {
  start();
  until(() => state() === gState.CLOTH_CHOOSE);
  while (state() !== gState.JEWELRY_CHOOSE) playStep();
  insist('slot1', () => seen('jewel'));
  expect((seen('jewel') as Picture).skin).toBe(`level/c${scene.dressing.look.jewelryId}.png`);
  playStep();
  pass(1000);
  expect(seen('jewel')).toBeUndefined();
});

it('gives what costs a video once; what comes in a later step is owned, and changes nothing there', () => {
  start();
  until(() => state() === gState.CLOTH_CHOOSE);
  pass(600);
  tap('slot3');
  expect([scene.dressing.look.modelId, videos.length]).toEqual([-1, 1]);
  videos[0]!();
  videos[0]!();
  expect(GameManager.getIns().gameInfo.special).toEqual([scene.dressing.look.modelId]);
  playStep();
  pass(1000);
  tap('slot3');
  expect(videos).toHaveLength(2);
  const asked = scene.dressing.chooseArr[3];
  playStep();
  const look = { ...scene.dressing.look };
  videos[1]!();
  expect(GameManager.getIns().gameInfo.color).toEqual([1, 2, 3, asked]);
  expect(scene.dressing.look).toEqual(look);
});

it('gold of a late video is the player’s at once, and flies only where he sees how much he has', () => {
  const payLate = () => {
    stage.emit(MORE_GOLD);
    pass(100);
    return [GameManager.getIns().gameInfo.gold, Boolean(seen('flying'))];
  };
  expect(payLate()).toEqual([FREE_GOLD, true]);
  start();
  until(() => state() === gState.CLOTH_CHOOSE);
  expect(payLate()).toEqual([2 * FREE_GOLD, false]);
});

it('the frame stays on what was tapped last, also after a video that was closed early', () => {
  chooseAt(gState.SPRAY_CHOOSE);
  tap('slot1');
  tap('slot9');
  pass(300);
  const [frame, tapped] = [seen('box_xz')!, seen('slot9')!];
  expect(tapped.covers(frame.toStage({ x: frame.width / 2, y: frame.height / 2 }))).toBe(true);
  expect(scene.dressing.look.colorId).toBe(scene.dressing.chooseArr[1]);
});

it('turns her after a finger that draws to the side, and back when it has gone', () => {
  pass(2500);
  const { rotation } = ModelManager.getIns().getRes('Main').getObjectByName('MM2')!;
  const front = rotation.y;
  finger.down(400, 600).move(500, 600);
  expect(rotation.y).toBeGreaterThan(front + 0.2);
  finger.move(300, 600);
  expect(rotation.y).toBeLessThan(front - 0.2);
  finger.up();
  pass(1000);
  expect(rotation.y).toBeCloseTo(front);
});

it('lets her pose for whoever taps her, one pose after the other, until she walks', () => {
  const clips: string[] = [];
  vi.spyOn(PersonAniManager.getIns(), 'playPerson').mockImplementation((clip) => clips.push(clip));
  const touch = () => finger.down(360, 600).up();
  touch();
  expect(clips, 'while she comes in').toEqual([]);
  pass(2500);
  clips.length = 0;
  touch();
  touch();
  expect(clips).toHaveLength(1);
  pass(2000);
  expect(clips.splice(1)).toEqual(['standby']);
  touch();
  expect(clips[1]).not.toBe(clips[0]);
  // Another head comes.
  finger.down(500, 600).move(200, 600).up();
  clips.length = 0;
  pass(3000);
  expect(clips, 'on her way').not.toContain('standby');
  vi.restoreAllMocks();
});

it('changes her head on a long swipe; another one than the level has costs a video at the start', () => {
  pass(2500);
  const swipe = (from: number, to: number) => {
    finger.down(from, 600).move(to, 600).up();
    pass(4000);
  };
  swipe(400, 210);
  expect(seen('vocStart')).toBeUndefined();
  swipe(500, 200);
  expect(seen('vocStart')).toBeDefined();
  tap('btnStart');
  expect([opened, videos.length]).toEqual([[], 1]);
  videos[0]!();
  expect(opened).toEqual([UIManager.TRYUSE]);
  swipe(200, 500);
  expect(seen('vocStart')).toBeUndefined();
});

it("begins the run when the offer before it can't be had", async () => {
  pass(3000);
  vi.spyOn(UIManager, 'open').mockResolvedValue(false);
  tap('btnStart');
  await breathe();
  vi.restoreAllMocks();
  until(() => state() === gState.CLOTH_CHOOSE);
  expect(reports).toEqual([['level', 1]]);
});

it('shows the home view also when a run ends as it begins', () => {
  pass(3000);
  bus.emit('EVENT_START');
  bus.emit('EVENT_INIT');
  pass(3000);
  expect(seen('btnStart')).toBeTruthy();
});

it('brings the sign-in once a day, from the second home view on, and never over a run', async () => {
  pass(3000);
  bus.emit('EVENT_SKIP_LEVEL', 3);
  pass(3000);
  expect(opened).toEqual([]);
  // What was kept away comes again with the next customer.
  vi.spyOn(UIManager, 'open').mockResolvedValueOnce(false);
  for (const times of [0, 1, 1]) {
    bus.emit('EVENT_INIT');
    pass(3000);
    await breathe();
    expect(opened).toEqual(Array(times).fill(UIManager.SIGN));
  }
});

it('wants no sign-in any more once a run has begun', () => {
  pass(3000);
  const open = vi.spyOn(UIManager, 'open');
  bus.emit('EVENT_INIT');
  pass(3000);
  const [screen, , , isWanted] = open.mock.lastCall!;
  expect([screen, isWanted!()]).toEqual([UIManager.SIGN, true]);
  bus.emit('EVENT_START');
  expect(isWanted!()).toBe(false);
  open.mockRestore();
});
