import { Object3D, Vector3 } from 'three';
import { beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { chance } from '../../../../engine/random.ts';
import { ESceneEvent, EUIEvent } from '../../bus/events.ts';
import type { MesEvent } from '../../bus/MesEvent.ts';
import { MesManager } from '../../bus/MesManager.ts';
import { EssentialResUrls } from '../../load/EssentialResUrls.ts';
import { ResLoad } from '../../load/ResLoad.ts';
import { MainDataProxy } from '../../save/MainDataProxy.ts';
import { GlobalD3Environment } from '../../scene/GlobalD3Environment.ts';
import type { SceneNode } from '../../scene/SceneNode.ts';
import { ClockDataProxy } from '../../tables/ClockDataProxy.ts';
import { LevelDataProxy } from '../../tables/LevelDataProxy.ts';
import { WIN_COINS } from '../../tables/pay.ts';
import { begin, clearStreet, node, openStreet, pass, put, putPerson } from '../../testing/street.ts';
import { Agent } from '../person/Agent.ts';
import { Man } from '../person/Man.ts';
import { Woman } from '../person/Woman.ts';
import { Explosive } from '../prop/Explosive.ts';
import { COMBO_MS } from '../rules.ts';
import { ShopManager } from '../shop/ShopManager.ts';
import { GameManager } from './GameManager.ts';
import { LevelManager } from './LevelManager.ts';

const ROWS = 12;
const diary: unknown[][] = [];

beforeAll(async () => {
  await openStreet();
  LevelDataProxy.instance.dataList.push(
    ...Array.from({ length: ROWS }, (_, level) => ({ level, env: 'Street' })),
  );
  for (const build of ['LoadLevel', 'LoadBox', 'LoadShop'] as const) {
    vi.spyOn(LevelManager, build).mockImplementation(async (what: unknown) => {
      diary.push([build, what]);
    });
  }
  const listen = (name: string, event: MesEvent<unknown[]>) =>
    MesManager.on(event, diary, (...told: unknown[]) => void diary.push([name, ...told]));
  for (const name of [
    'ShowUIStart',
    'ShowUICom',
    'ShowUIFail',
    'ShowUIUnlock',
    'ShowUIEvent',
    'ShowUIGame',
  ] as const)
    listen(name, EUIEvent[name] as MesEvent<unknown[]>);
  listen('StartGame', ESceneEvent.StartGame);
  listen('MoveCamera', ESceneEvent.MoveCamera);
});
const pageTime = performance.now.bind(performance);
let later = 0;
beforeEach(() => {
  // Villains who go in quick succession are counted on from level to level: each test begins after a pause.
  later += COMBO_MS;
  vi.spyOn(performance, 'now').mockImplementation(() => pageTime() + later);
  clearStreet();
  diary.length = 0;
});

const read = () => diary.splice(0);
const start = (level: number, record = {}) => {
  Object.assign(MainDataProxy.instance.data, { level, ...record });
  MesManager.event(ESceneEvent.GameStart);
};
const ready = () => {
  MesManager.event(ESceneEvent.LevelLoadComplete);
  MesManager.event(ESceneEvent.EnvLoadComplete);
};

const game = GameManager.instance;

describe('a level', () => {
  it('is built, waits until everything is there, and begins', () => {
    start(0);
    expect(read()).toEqual([['LoadLevel', 0], ['ShowUIStart']]);
    MesManager.event(ESceneEvent.LevelLoadComplete);
    MesManager.event(EUIEvent.UIClickStart);
    expect(read()).toEqual([]);
    ready();
    MesManager.event(EUIEvent.UIClickStart);
    expect(read()).toEqual([['StartGame'], ['ShowUIGame']]);
  });

  it('is won a moment after the last villain has gone, and the next one follows', () => {
    start(0);
    const agents = [0, 3].map((x) => putPerson('Agent', Agent, x, 12));
    begin();
    read();
    for (const agent of agents) agent.Dispose();
    expect(read()).toEqual([['ShowUIEvent', 2]]);
    pass(1.4);
    expect(read()).toEqual([]);
    pass(0.2);
    expect(read()).toEqual([['ShowUICom']]);
    expect(MainDataProxy.instance.data.level).toBe(1);
  });

  it.each<[string, (friend: Woman) => void, poppers: number]>([
    ['ends in a rain of paper', () => {}, 2],
    ['ends without paper when the last villain takes a friend along', (friend) => friend.Dispose(), 0],
    [
      'ends without paper when a friend is struck right after the last villain has gone',
      (friend) => friend.ApplyImpulse(new Vector3(0, 0, -8)),
      0,
    ],
  ])('%s', (_, then, poppers) => {
    start(0);
    const [agent, friend] = [putPerson('Agent', Agent, 0, 12), putPerson('Woman', Woman, 2, 9)];
    begin();
    agent.Dispose();
    then(friend);
    pass(0.3);
    const { children } = GlobalD3Environment.Scene3D;
    expect(children.filter(({ name }) => name === 'burst').length).toBe(poppers);
    pass(3);
  });

  it('praises nobody from the moment when a friend is struck, whoever else goes', () => {
    start(0);
    const agents = [-1, 1].map((x) => putPerson('Agent', Agent, x, 12));
    const [friend, other] = [-2, 2].map((x) => putPerson('Woman', Woman, x, 9));
    begin();
    pass(0.1);
    read();
    friend!.ApplyImpulse(new Vector3(0, 0, -8));
    for (const agent of agents) agent.Dispose();
    pass(0.3);
    const { children } = GlobalD3Environment.Scene3D;
    expect(children.filter(({ name }) => name === 'burst')).toEqual([]);
    expect(other!.Find('GameObject')!.position.y).toBe(0);
    pass(2);
    expect(read()).toEqual([['ShowUIFail', false]]);
  });

  it('is lost by whoever strikes a friend before the win, though she falls after its time', () => {
    start(0);
    const [agent, friend] = [putPerson('Agent', Agent, 0, 12), putPerson('Woman', Woman, 2, 9)];
    begin();
    read();
    agent.Dispose();
    pass(1.2);
    friend.ApplyImpulse(new Vector3(0, 0, -8));
    pass(3);
    expect(read()).toEqual([['ShowUIFail', false]]);
  });

  it('goes on by itself when nobody in it could be had', () => {
    start(0);
    ready();
    MesManager.event(EUIEvent.UIClickStart);
    read();
    pass(1.6);
    expect(read()).toEqual([['ShowUICom']]);
  });

  it('is lost once, however many friends a blast strikes', () => {
    start(0);
    putPerson('Agent', Agent, 9, 12);
    for (const x of [1, -1]) putPerson('Woman', Woman, x, 12);
    const barrel = put('Explosive_Barrel', Explosive, [0, 0, 12]);
    begin();
    read();
    barrel.OnHit(null);
    expect(read()).toEqual([['ShowUIFail', true]]);
  });

  it.each([
    ['won once, when it was skipped while the last villain still flew', ESceneEvent.GameCom, 1],
    ['not won behind the fail screen, when the last villain goes there', ESceneEvent.GameFail, 0],
  ])('is %s', (_, end, wins) => {
    start(0);
    const agent = putPerson('Agent', Agent, 0, 12);
    begin();
    agent.ApplyImpulse(new Vector3(0, -300, 10));
    MesManager.event(end);
    pass(4);
    expect([game.getEnemyList().length, MainDataProxy.instance.data.level]).toEqual([0, wins]);
  });

  it.each([
    ['won for whoever leaves in the rain of paper', [], 1],
    ['won for whoever leaves on the way to the shop stand', [1.6], 1],
    ['not won for whoever leaves after the last blast has struck a friend', [ESceneEvent.GameFail], 0],
    ['won once for whoever leaves when its coins are paid', [ESceneEvent.GameCom], 1],
  ])('is %s', (_, then, wins) => {
    const record = MainDataProxy.instance;
    ShopManager.GetInstancle().IsLode = true;
    start(0, { money: 0 });
    const agent = putPerson('Agent', Agent, 0, 12);
    begin();
    agent.Dispose();
    for (const next of then) {
      if (typeof next === 'number') pass(next);
      else MesManager.event(next);
    }
    for (const _visit of ['the next', 'a later one']) {
      record.Save(false);
      record.initData();
    }
    const { level, money } = record.data;
    // Nothing of this level goes on behind the next test.
    ShopManager.GetInstancle().IsLode = false;
    start(0);
    expect([level, money]).toEqual([wins, wins * WIN_COINS]);
  });

  it('is won by a revive when nobody was left', () => {
    start(0);
    const agent = putPerson('Agent', Agent, 0, 12);
    begin();
    agent.Dispose();
    pass(1);
    MesManager.event(ESceneEvent.GameFail);
    pass(2);
    read();
    MesManager.event(ESceneEvent.GameRestart);
    expect(read()).toEqual([['ShowUICom']]);
  });
});

it('opens hooks on the way, and takes levels behind the last one from the table', () => {
  start(3);
  expect(read()).toEqual([['ShowUIUnlock', 2], ['LoadLevel', 3], ['ShowUIStart']]);
  start(6, { HookNumber: 3 });
  expect(read()).toEqual([['LoadLevel', 6], ['ShowUIStart']]);
  MainDataProxy.instance.data.level = ROWS + 3;
  vi.spyOn(chance, 'next').mockReturnValueOnce(0.5);
  MesManager.event(ESceneEvent.GetRandomLevel);
  for (let time = 0; time < 2; time++) {
    start(ROWS + 3);
    expect(read()[0]).toEqual(['LoadLevel', ROWS / 2]);
  }
});

it('leads to the treasure room with three keys', () => {
  start(2, { keyNum: 4 });
  expect(read()).toEqual([['LoadBox', 'TreasureBox']]);
  expect(MainDataProxy.instance.data.keyNum).toBe(0);
  start(2);
  expect(read()).toEqual([['LoadLevel', 2], ['ShowUIStart']]);
});

it('asks for one shop on a shop level, however often start is pressed, and visits it after the win', () => {
  const shop = ShopManager.GetInstancle();
  start(5, { HookNumber: 3 });
  MesManager.event(EUIEvent.UIClickStart);
  ready();
  MesManager.event(EUIEvent.UIClickStart);
  expect(read().filter(([what]) => what === 'LoadShop')).toEqual([['LoadShop', 'Shop']]);
  shop.IsLode = true;
  const agent = putPerson('Agent', Agent, 0, 12);
  begin();
  agent.Dispose();
  read();
  pass(1.6);
  expect(read()).toEqual([['MoveCamera']]);
  MesManager.event(ESceneEvent.GameFail);
  expect(read()).toEqual([]);
  MesManager.event(ESceneEvent.GameCom);
  expect(read()).toEqual([['ShowUICom']]);
});

it('leads whoever skips a shop level past its stand, and lets nobody strike him behind the win screen', () => {
  ShopManager.GetInstancle().IsLode = true;
  start(5, { HookNumber: 3 });
  putPerson('man', Man, 0, 7);
  const strikes = vi.fn();
  MesManager.on(ESceneEvent.GameFail, strikes, strikes);
  begin();
  read();
  MesManager.event(ESceneEvent.GameCom);
  pass(6);
  expect([read(), MainDataProxy.instance.data.level]).toEqual([[['ShowUICom']], 6]);
  expect(strikes).not.toHaveBeenCalled();
  ShopManager.GetInstancle().IsLode = false;
});

it('takes from the stand what the player got elsewhere, also when it comes late', () => {
  const { data } = MainDataProxy.instance;
  ClockDataProxy.instance.dataList.push(
    ...['Gold', 'Moss'].map((model) => ({ model, ui: model, price: 100 })),
  );
  const slots = [node('1'), node('2')];
  const items = node('Item_Plan', ...slots);
  const stand = node('Stand_Shop', items);
  const group = { prefabs: { Stand_Shop: [stand] }, delete: () => {} };
  const late: (() => void)[] = [];
  const files = [
    vi.spyOn(EssentialResUrls, 'PrefabURL').mockImplementation((name) => name),
    vi.spyOn(ResLoad, 'Load3D').mockImplementation((_, come) => void late.push(come!)),
    vi.spyOn(ResLoad, 'GetRes').mockImplementation((name) => node(name!)),
  ];
  node('Shop', stand);
  const shop = ShopManager.GetInstancle();
  shop.LodeShop(group as unknown as SceneNode);
  data.ClockList.push('Moss');
  for (const come of late) come();
  for (const file of files) file.mockRestore();
  ClockDataProxy.instance.dataList.length = 0;
  const sold = shop.GetSceneItemDataArray().map(({ m_ItemName }) => m_ItemName);
  expect([sold, slots.flatMap(({ children }) => children.map(({ name }) => name))]).toEqual([
    ['Gold'],
    ['Gold'],
  ]);
});

it('lets one villain shoot in a second', () => {
  const agents = [0, 3].map((x) => putPerson('Agent', Agent, x, 12));
  const shots = agents.map((agent) => vi.spyOn(agent, 'Shoot').mockReturnValue());
  const now = vi.spyOn(performance, 'now');
  for (const [time, agent] of [
    [1e6, 0],
    [1e6 + 1000, 1],
    [1e6 + 1001, 1],
  ] as const) {
    now.mockReturnValue(time);
    MesManager.event(ESceneEvent.TryShoot, agents[agent]!);
  }
  now.mockRestore();
  expect(shots.map((shot) => shot.mock.calls.length)).toEqual([1, 1]);
});

it('draws everybody to a magnet, flings them with one swipe, and draws again the next time', () => {
  const agents = [0, 4, -4].map((x) => putPerson('Agent', Agent, x, 12));
  begin();
  const hook = new Object3D();
  const pull = () =>
    MesManager.event(ESceneEvent.MagnetEffect, [new Vector3(0, 0, 12), agents[0]!.owner, hook]);
  pull();
  pass(0.6);
  for (const { owner } of agents) expect(Math.abs(owner.position.x)).toBeLessThan(1);
  MesManager.event(ESceneEvent.MagnetBackEffect, new Vector3(0, -300, 10));
  pass(3);
  expect(game.getEnemyList()).toEqual([]);
  const late = putPerson('Agent', Agent, 4, 12);
  begin();
  pull();
  MesManager.event(ESceneEvent.GameFail);
  pull();
  expect(late.isHit).toBe(true);
});
