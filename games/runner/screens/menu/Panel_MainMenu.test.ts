/*
 * Plays the way from the menu into a race, through two offers: batteries first, then an outfit to
 * try on. The tests tap buttons by name, let game time go by with `pass` and end the videos with
 * `endVideos`, whose answer is how many there were. That lets them tap too early, tap twice or end
 * a video late. They share one game, opened once, so each begins at the menu and some put back
 * what they changed.
 */
import { afterEach, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { isInFront } from '../../../../common/testing/inFront.ts';
import { Node2D } from '../../../../engine/flat/Node2D.ts';
import { findNode } from '../../../../engine/script/find.ts';
import { isActive } from '../../../../engine/script/life.ts';
import { storage } from '../../../../engine/storage.ts';
import { Finger } from '../../../../engine/testing/Finger.ts';
import { seen } from '../../../../engine/testing/seen.ts';
import { LevelController } from '../../course/LevelController.ts';
import { GameController } from '../../race/GameController.ts';
import { CLASSIC, LevelState } from '../../race/LevelState.ts';
import { race } from '../../race/Race.ts';
import { SPEED_UP_PROP } from '../../runner/speeds.ts';
import { Global } from '../../save/Global.ts';
import { tryOut } from '../../save/tryOut.ts';
import { GameData } from '../../tables/GameData.ts';
import { UnlockType } from '../../tables/kinds.ts';
import { endVideos, openGame, pass, tap } from '../../testing/game.ts';
import { menus, raceBegins, toMenu } from '../../testing/menu.ts';
import { PUiPanel_Name } from '../names.ts';
import { videoNumber } from '../shop/wardrobe.ts';
import { addHostWidgets } from './hostWidgets.ts';

beforeAll(openGame);
beforeEach(() => toMenu());

describe('the menu', () => {
  it('starts as soon as the course stands for who taps before', async () => {
    LevelController.instance.newloadLevel(0, CLASSIC);
    pass(0.5);
    tap('btn_kaishitiaozhan', 2);
    // The level was ordered just before, so the tap comes while the course isn't standing yet: the
    // state stays Waiting and the start is carried out later.
    expect(GameController.levelState).toBe(LevelState.Waiting);
    await raceBegins();
  });

  it('keeps only the last wish of who taps before the course stands', async () => {
    const { LevelEnd } = GameController.instance;
    // Ends the level and taps before the next course stands. The taps must change nothing at once,
    // neither the state nor the mode.
    const tapEarly = (...names: string[]) => {
      LevelEnd.call(GameController.instance);
      pass(0.5);
      for (const name of names) tap(name);
      expect([GameController.levelState, race.isDaily]).toEqual([LevelState.Waiting, false]);
    };
    tapEarly('btn_kaishitiaozhan', 'btn_richang');
    pass(2);
    expect(race.isDaily).toBe(true);
    pass(3);
    // Back in the classic race, nobody remembers the start any more.
    tap('btn_jingdian');
    pass(3);
    expect(GameController.levelState).toBe(LevelState.WaitPlay);
    // The reverse order: the daily race is asked for first and the classic one last, so the
    // classic race stands and waits.
    tapEarly('btn_richang', 'btn_jingdian');
    pass(3);
    expect([GameController.levelState, race.isDaily]).toEqual([LevelState.WaitPlay, false]);
  });

  it('leads nowhere else once the race has begun, though it takes a moment to leave', () => {
    const shop = seen('btn_store')!;
    const { SkinIndex } = tryOut;
    // There is nothing to try on.
    tryOut.SkinIndex = 0;
    tap('btn_kaishitiaozhan');
    tap('btn_adGet');
    expect(endVideos()).toBe(1);
    // The node was fetched while the menu was up; the finger taps its place although the race has
    // begun. No return button afterwards means that the shop stayed shut.
    new Finger().tap(shop);
    tryOut.SkinIndex = SkinIndex;
    expect([GameController.levelState, Boolean(seen('btn_return'))]).toEqual([LevelState.Playing, false]);
  });

  it('has its shop in reach beside the keys of hosts', () => {
    const hostKeys: Node2D[] = [];
    const addKey = async (place: Node2D) => {
      const key = place.addChild(new Node2D());
      Object.assign(key, { width: 120, height: 140, middle: 'pivot', touch: 'solid' });
      hostKeys.push(key);
    };
    for (const name of ['showSliderBarBtn', 'fastAddShortcutBtn'] as const)
      vi.spyOn(globalThis.tavoSdk!, name).mockImplementationOnce(addKey);
    // No host leads to the hall.
    vi.spyOn(globalThis.tavoSdk!, 'showH5ReturnBtn').mockImplementationOnce(() => {});
    const { xieyiRoot } = menus.GetPanel(PUiPanel_Name.Panel_MainMenu)!;
    const widgets = (xieyiRoot.parent as Node2D).addChild(new Node2D());
    xieyiRoot.visible = false;
    addHostWidgets(widgets);
    const inReach = [seen('btn_store')!, ...hostKeys].map(isInFront);
    xieyiRoot.visible = true;
    widgets.destroy();
    // Three answers also prove that both keys were added, as a key that was not asked for would
    // shorten the list.
    expect(inReach).toEqual([true, true, true]);
  });

  it('shows the player without anything that belongs to a race', async () => {
    await vi.waitUntil(() => findNode(Global.player.owner, 'PlayerFX'));
    const effects = findNode(Global.player.owner, 'PlayerFX')!.children;
    const seen = effects.filter((effect) => isActive(effect)).map(({ name }) => name);
    expect(seen).toEqual(['Run Particle']);
  });

  it('lets the race begin after both offers, declined or paid', () => {
    tap('btn_kaishitiaozhan', 2);
    pass(1);
    tap('btn_adGet', 2);
    endVideos();
    expect(Global.speedUpProp).toBe(2);
    pass(4);
    tap('btn_nothank', 2);
    // Moving on by more than 1 along z within a second shows that the race is running.
    const { z } = Global.player.owner.position;
    pass(1);
    expect(Global.player.owner.position.z).toBeGreaterThan(z + 1);
  });
});

it('starts no video for who taps twice to decline an offer, where the next one comes up', () => {
  tap('btn_kaishitiaozhan');
  pass(1);
  tap('btn_noThank');
  // This tap follows the decline with no game time in between and must start nothing; the same tap
  // a second later starts a video.
  tap('Btn_ljsy');
  expect(endVideos()).toBe(0);
  pass(1);
  tap('Btn_ljsy');
  expect(endVideos()).toBe(1);
});

it('lets the race begin for who declines once more, because the next offer was late', () => {
  tap('btn_kaishitiaozhan');
  pass(1);
  const decline = seen('btn_noThank')!;
  // Kept as a place on the stage, because the second tap lands there when the next offer has
  // replaced the first.
  const place = decline.toStage({ x: decline.width / 2, y: decline.height / 2 });
  tap('btn_noThank');
  pass(1);
  expect(seen('Btn_ljsy')).toBeTruthy();
  new Finger().tap(place);
  expect(endVideos()).toBe(0);
  const { z } = Global.player.owner.position;
  pass(1);
  expect(Global.player.owner.position.z).toBeGreaterThan(z + 1);
});

it('late videos fill the batteries and count for what was to be tried on, and the race goes on', () => {
  Global.clearSpeedUpProp();
  // A copy, as `tryOut` is one shared object whose fields can change before the checks at the end.
  const offered = { ...tryOut };
  tap('btn_kaishitiaozhan');
  pass(1);
  for (const [video, decline] of [
    ['btn_adGet', 'btn_noThank'],
    ['Btn_ljsy', 'btn_nothank'],
  ] as const) {
    tap(video);
    tap(decline);
    pass(1);
    const { z } = Global.player.owner.position;
    expect(endVideos(), video).toBe(1);
    pass(1);
    // The second offer holds him once more.
    if (decline === 'btn_nothank') expect(Global.player.owner.position.z).toBeGreaterThan(z + 1);
  }
  expect(Global.speedUpProp).toBe(SPEED_UP_PROP.most);
  expect(storage.keys().filter((key) => key.startsWith('VideoNum'))).toHaveLength(3);
  // Skin numbers begin at 1, so skin 5 is item 4 in the shop; the other two are item numbers
  // already.
  for (const [kind, index] of [
    [UnlockType.StoreType, offered.SkinType],
    [UnlockType.StoreIndex, offered.SkinIndex - 1],
    [UnlockType.DanceIndex, offered.DanceIndex],
  ] as const) {
    expect(Global.GetVideoNum(videoNumber(kind, index))).toBe(1);
    // One video was counted: an item that costs 1 is now owned, one that costs 3 is still locked.
    expect(Global.IsUnlock(kind, index)).toBe(GameData.shopDataDic[kind][index]!.UseVarSub > 1 ? 0 : 1);
  }
});

describe('a video for batteries that ends late', () => {
  const start = () => {
    tap('btn_kaishitiaozhan');
    pass(1);
  };
  const leaveRace = () => {
    tap('btn_stop');
    pass(1);
    tap('btn_stop_yes');
    pass(3);
  };
  afterEach(() => {
    // Outfits are offered again where they have come in time. The next test has no use for an open offer.
    pass(1);
    if (seen('btn_nothank')) tap('btn_nothank');
  });

  it.each([
    [
      'behind the finish line',
      () => {
        // The finish is marked as done by hand, so the video ends behind the finish line but
        // before `LevelComplete`.
        Global.player.finish.done = true;
        endVideos();
        GameController.instance.LevelComplete();
        pass(1);
        tap('btn_putonglingqu');
        pass(3);
        start();
      },
    ],
    [
      'while the next race offers them',
      () => {
        // The video is still open when this race is left, and ends while the next race's offer is
        // showing.
        leaveRace();
        start();
        endVideos();
      },
    ],
  ])('%s pays for those of the next race, once', (_, goOn) => {
    start();
    tap('btn_adGet');
    tap('btn_noThank');
    pass(1);
    if (seen('btn_nothank')) tap('btn_nothank');
    goOn();
    const costsVideo = () => Boolean(seen('video', seen('btn_adGet')));
    // Nothing is in the batteries yet, but the offer shows no video mark: the late video is kept
    // as a credit.
    expect([Global.speedUpProp, costsVideo()]).toEqual([0, false]);
    tap('btn_adGet');
    expect([Global.speedUpProp, endVideos()]).toEqual([SPEED_UP_PROP.most, 0]);
    pass(1);
    if (seen('btn_nothank')) tap('btn_nothank');
    leaveRace();
    start();
    // The credit is spent, so the race after that asks for a video again.
    expect(costsVideo()).toBe(true);
    tap('btn_noThank');
  });
});
