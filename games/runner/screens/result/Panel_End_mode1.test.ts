import { beforeAll, beforeEach, describe, expect, it } from 'vitest';
import { Label } from '../../../../engine/flat/Label.ts';
import { storage } from '../../../../engine/storage.ts';
import { seen, text } from '../../../../engine/testing/seen.ts';
import { toStagePoint } from '../../../../engine/world/view.ts';
import { VideoAdState } from '../../../../sdk/index.ts';
import { CameraController } from '../../camera/CameraController.ts';
import { LevelController } from '../../course/LevelController.ts';
import { LevelState } from '../../race/LevelState.ts';
import { GOLD_FOR_WIN, goldFor } from '../../race/pay.ts';
import { race } from '../../race/Race.ts';
import { Global } from '../../save/Global.ts';
import { endVideos, openGame, pass, tap } from '../../testing/game.ts';
import { menus, toMenu } from '../../testing/menu.ts';
import { skipAhead } from '../../testing/plain.ts';
import { PUiPanel_Name } from '../names.ts';

beforeAll(openGame);
beforeEach(() => toMenu());

describe('the result', () => {
  const finish = (place: number) => {
    Global.player.finish.done = true;
    LevelController.instance.playerRanking = place;
    menus.OpenUi(PUiPanel_Name.Panel_End_mode1);
    pass(1);
  };

  it('tells only who was near the first that he was, and counts to the hundredth race', () => {
    const words = [
      [2, 98],
      [6, 99],
      [6, 100],
    ].map(([place, level]) => {
      Global.level = level!;
      finish(place!);
      return ['text2', 'level'].map((name) => (seen(name) as Label).text);
    });
    expect(words).toEqual([
      ['差一点，再来一次!', '99/100'],
      ['别灰心，再来一次!', '100/100'],
      ['别灰心，再来一次!', '101'],
    ]);
  });

  it('begins with a pointer on its way to the highest field, however the one before was left', () => {
    finish(2);
    const pointer = seen('pointer')!;
    const step = () => {
      const before = pointer.angle;
      pass(1 / 60);
      return pointer.angle - before;
    };
    while (step() > 0);
    pass(0.5);
    menus.OpenUi(PUiPanel_Name.Panel_End_mode1);
    expect(step()).toBeGreaterThan(0);
  });

  it('hides nothing of the winner, down to his soles', () => {
    tap('btn_kaishitiaozhan');
    pass(1);
    tap('btn_noThank');
    pass(4);
    if (seen('btn_nothank')) tap('btn_nothank');
    skipAhead();
    for (let tick = 0; tick < 600 && race.isOn; tick++) pass(1 / 60);
    pass(1);
    const wheel = seen('endWheel')!.toStage({ x: 0, y: 0 }).y;
    const soles = toStagePoint(CameraController.instance.owner, Global.player.owner.position);
    expect(soles.y).toBeLessThan(wheel);
  });

  it('lets all that lies on the lowest row come in with it', () => {
    finish(1);
    const { _view } = menus.GetPanel(PUiPanel_Name.Panel_End_mode1)!;
    const row = _view.child('row')!;
    const lying = _view.children.filter(
      ({ y, height, visible }) => visible && y >= row.y && y + height <= row.y + row.height,
    );
    expect(lying.length).toBeGreaterThan(4);
    menus.OpenUi(PUiPanel_Name.Panel_End_mode1);
    pass(0.1);
    expect(lying.map(({ alpha }) => alpha)).toEqual(lying.map(() => 0));
  });

  it('offers times what this race has earned, not the one before', () => {
    finish(1);
    const { _view } = menus.GetPanel(PUiPanel_Name.Panel_End_mode1)!;
    const offered = () => Number(_view.part('endWheel/itemNum', Label).text.slice(1));
    while (offered() < 3 * GOLD_FOR_WIN) pass(1 / 60);
    tap('btn_putonglingqu');
    LevelController.instance.playerRanking = 4;
    menus.OpenUi(PUiPanel_Name.Panel_End_mode1);
    expect(offered()).toBeLessThan(3 * GOLD_FOR_WIN);
  });

  it('multiplies the gold once for a video, however often it is tapped and answered', () => {
    finish(1);
    tap('btn_duobeilingqu', 3);
    const rate = Number((seen('itemNum') as unknown as { text: string }).text.slice(1)) / GOLD_FOR_WIN;
    expect(rate).toBeGreaterThanOrEqual(2);
    // Whoever got no answer may ask again; meanwhile the SDK takes the touches.
    expect(endVideos()).toBe(1);
    expect(Global.Gold).toBe((rate - 1) * GOLD_FOR_WIN);
    expect(storage.get('Gold')).toBe(`${Global.Gold}`);
    expect(seen('btn_kaishitiaozhan')).toBeTruthy();
  });

  it('lets what was earned fly to the menu, whose gold counts up to what is there by then', () => {
    const shown = () => Number(seen('n33')!.part('text_number', Label).text);
    finish(1);
    Global.Gold += 100;
    tap('btn_putonglingqu');
    expect(shown()).toBe(0);
    pass(0.85);
    expect(shown()).toBeGreaterThan(20);
    expect(shown()).toBeLessThan(80);
    Global.Gold -= 30;
    pass(1);
    expect(shown()).toBe(70);
  });

  it('keeps the coins that fly to the menu out of the shop', () => {
    finish(1);
    Global.Gold += 100;
    tap('btn_putonglingqu');
    pass(0.3);
    expect(Boolean(seen('flying'))).toBe(true);
    tap('btn_store');
    expect(seen('btn_return') && !seen('flying')).toBe(true);
  });

  it('swings on after a video that was left, and pays one that ends after the screen in the menu', () => {
    finish(4);
    tap('btn_duobeilingqu');
    endVideos(VideoAdState.uncomplete);
    expect(Global.Gold).toBe(0);
    tap('btn_duobeilingqu');
    const rate = menus.GetPanel(PUiPanel_Name.Panel_End_mode1)!._view;
    const offered = Number(rate.part('endWheel/itemNum', Label).text.slice(1));
    tap('btn_putonglingqu', 2);
    expect(seen('btn_kaishitiaozhan')).toBeTruthy();
    // The next race pays otherwise.
    LevelController.instance.playerRanking = 1;
    endVideos();
    expect(Global.Gold).toBe(offered - goldFor(4));
    expect(seen('n33')!.part('text_number', Label).text).toBe(`${Global.Gold}`);
  });

  it.each([
    ['the shop', () => tap('btn_store')],
    ['the next result', () => finish(1)],
    ['the result of a daily race', () => menus.OpenUi(PUiPanel_Name.Panel_End_mode2)],
  ])('pays a late video also into %s', (_, goOn) => {
    finish(1);
    tap('btn_duobeilingqu');
    tap('btn_putonglingqu');
    goOn();
    pass(1);
    endVideos();
    expect(Global.Gold).toBeGreaterThan(0);
    expect(text('text_number')).toBe(`${Global.Gold}`);
  });

  it('keeps gold and level of the next race for who leaves the page behind its line after a late video', () => {
    finish(1);
    tap('btn_duobeilingqu');
    tap('btn_putonglingqu');
    pass(3);
    Object.assign(race, { state: LevelState.Playing, place: 1 });
    Global.player.finish.done = true;
    race.emit('crossedLine');
    endVideos();
    const { Gold, level } = Global;
    expect(Gold).toBeGreaterThan(0);
    Global.readScore();
    expect([Global.Gold, Global.level]).toEqual([Gold + GOLD_FOR_WIN, level + 1]);
  });
});
