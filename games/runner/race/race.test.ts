import { Vector3 } from 'three';
import { beforeAll, beforeEach, describe, expect, it } from 'vitest';
import { addScript, endLife } from '../../../engine/script/life.ts';
import { clock } from '../../../engine/time/Clock.ts';
import { Trail } from '../../../engine/world/Trail.ts';
import { LevelController } from '../course/LevelController.ts';
import { AnimType } from '../runner/AnimType.ts';
import { Global } from '../save/Global.ts';
import { writeNumber } from '../save/texts.ts';
import { finishRace, LENGTH, node, openTrack, pass, startRace } from '../testing/track.ts';
import { GameController } from './GameController.ts';
import { CLASSIC, DAILY, LevelState } from './LevelState.ts';
import { GOLD_FOR_RACE, GOLD_FOR_WIN } from './pay.ts';
import { race } from './Race.ts';

const FINISH = LENGTH * 3;
/** What was told, with the player's gold at that moment. */
let told: [event: string, gold: number][] = [];

beforeAll(() => {
  openTrack();
  for (const event of ['built', 'started', 'finished', 'paid'] as const)
    race.on(event, null, () => told.push([event, Global.Gold]));
});
beforeEach(() => {
  Global.DeBugsaveScore();
  told = [];
});

describe('a race', () => {
  it('runs from the start line to the result', () => {
    startRace();
    finishRace();
    expect(GameController.levelState).toBe(LevelState.GameOver);
    expect(Global.player.owner.position.z).toBeGreaterThan(FINISH);
    // Three rivals started before him, and nobody was faster.
    expect(LevelController.instance.playerRanking).toBe(4);
    expect([Global.Gold, Global.level]).toEqual([GOLD_FOR_RACE, 0]);
    // A result can still show the gold from before the race.
    expect(told).toEqual([
      ['built', 0],
      ['started', 0],
      ['finished', 0],
      ['paid', GOLD_FOR_RACE],
    ]);
  });

  it('pays the winner more and leads him to the next course', () => {
    startRace({ z: FINISH - 2 });
    finishRace();
    expect(LevelController.instance.playerRanking).toBe(1);
    expect([Global.Gold, Global.level]).toEqual([GOLD_FOR_WIN, 1]);
  });

  it.each([
    ['gold and level', CLASSIC, [GOLD_FOR_WIN, 1, 1]],
    ['his daily run', DAILY, [0, 0, 0]],
  ] as const)('leaves %s to who leaves the page between the line and the result', (_, kind, kept) => {
    const player = startRace({ z: FINISH - 0.5 });
    Global.saveScore();
    // Today's free run was used.
    Global.checkDay(0);
    writeNumber('mianfei', 1);
    Global.mianfei = 1;
    race.kind = kind;
    while (player.animType !== AnimType.dance2) clock.step();
    pass(0.5);
    LevelController.instance.newloadLevel(0, CLASSIC);
    Global.readScore();
    expect([Global.Gold, Global.level, Global.mianfei]).toEqual(kept);
  });

  it('pays nothing when it was left in the second between the line and the result', () => {
    const player = startRace({ z: FINISH - 0.5 });
    while (player.animType !== AnimType.dance2) clock.step();
    pass(0.5);
    LevelController.instance.newloadLevel(0, CLASSIC);
    pass(3);
    expect(GameController.levelState).toBe(LevelState.WaitPlay);
    expect(told.map(([event]) => event)).toEqual(['built', 'started', 'built']);
  });

  it('shows the result of who has flown high over the line once he is down', () => {
    const player = startRace({ z: FINISH - 2 });
    while (player.animType !== AnimType.dance2) clock.step();
    player.owner.position.y += 10;
    finishRace();
    expect(player.walker.grounded).toBe(true);
  });

  it('leaves the ribbons of his hands where they are while the winner dances, until the next menu', () => {
    const player = startRace({ z: FINISH - 2 });
    const [hand, ribbon] = [node('hand'), node('TrailSprite1')];
    player.owner.add(hand.add(ribbon));
    const trail = addScript(ribbon, Trail);
    player.body.trails = [hand];
    const { time } = trail;
    finishRace();
    expect([trail.still, trail.time > time]).toEqual([true, true]);
    player.huifu();
    expect([trail.still, trail.time]).toEqual([false, time]);
    endLife(hand);
    player.body.trails = [];
  });

  it('brings a rival who is far behind in again ahead, but none whom the player sees', () => {
    const player = startRace({ z: FINISH * 0.35 });
    const [last, near, ...others] = Global.playerEnemyList.map(({ owner }) => owner.position);
    last!.z = 2;
    near!.z = player.owner.position.z - 0.5;
    for (const place of others) place.z = FINISH - 10;
    pass(3);
    expect(race.way).toBeGreaterThan(0.4);
    expect(last!.z).toBeGreaterThan(player.owner.position.z + 10);
    expect(near!.z).toBeCloseTo(player.owner.position.z - 0.5, 1);
  });

  it('never says that the player leads when rivals come in again ahead of him', () => {
    const player = startRace({ z: FINISH * 0.39 });
    Global.playerEnemyList.forEach(({ owner }, at) => {
      owner.position.z = 2 + at;
    });
    const places = new Set<number>();
    const look = () => player.m_isAiF && places.add(race.place);
    race.on('moved', look, look);
    pass(3);
    race.off('moved', look, look);
    expect([...places]).toEqual([3]);
  });

  it('lets rivals run as fast as the player with the same boost, wherever he is', () => {
    const player = startRace({ z: 2 });
    const runners = [player, ...Global.playerEnemyList.slice(2)];
    runners.forEach((runner, at) => {
      runner.owner.position.z = 2 + at * 5;
      runner.m_speedWAdd = 0.02;
    });
    const places = () => runners.map(({ owner }) => owner.position.z);
    const before = places();
    pass(1);
    const ways = places().map((z, at) => z - before[at]!);
    expect(Math.max(...ways) - Math.min(...ways)).toBeLessThan(0.01);
  });

  it('lets a rival step aside for the player, who is seen beside him and never in him', () => {
    const player = startRace({ z: 2 });
    const rival = Global.playerEnemyList[2]!;
    rival.owner.position.set(0.05, player.owner.position.y, 4.5);
    // Both come down first: who is put elsewhere jumps.
    pass(1.4);
    player.m_speedWAdd = 0.03;
    const { x } = rival.owner.position;
    let nearest = Number.POSITIVE_INFINITY;
    for (let tick = 0; tick < 400; tick++) {
      clock.step();
      const body = rival.body.model!.getWorldPosition(new Vector3());
      nearest = Math.min(nearest, body.distanceTo(player.owner.position));
    }
    expect(nearest).toBeGreaterThan(0.3);
    expect(player.owner.position.z).toBeGreaterThan(rival.owner.position.z);
    expect(rival.owner.position.x).toBeCloseTo(x, 3);
  });

  it('lets rivals on nearly the same way run beside one another, and beside the player', () => {
    const player = startRace({ z: 2 });
    const rivals = [Global.playerEnemyList[2]!, Global.playerEnemyList[3]!] as const;
    for (const [at, x] of [0.65, 0.8].entries())
      rivals[at]!.owner.position.set(x, player.owner.position.y, player.owner.position.z);
    pass(3);
    const [one, other, me] = [...rivals, player].map(
      ({ body }) => body.model!.getWorldPosition(new Vector3()).x,
    );
    expect(other! - one!).toBeGreaterThan(0.35);
    expect(one! - me!).toBeGreaterThan(0.4);
    expect(rivals.map(({ owner }) => owner.position.x)).toEqual([0.65, 0.8]);
  });

  it('begins with rivals in their places, also with one who has just stepped aside', () => {
    const player = startRace({ z: 2 });
    const rival = Global.playerEnemyList[0]!;
    pass(1.4);
    const isAside = () => Math.abs(rival.body.model!.position.x);
    for (let tick = 0; tick < 20; tick++) {
      rival.owner.position.set(0.05, player.owner.position.y, player.owner.position.z + 0.3);
      clock.step();
    }
    expect(isAside()).toBeGreaterThan(0.2);
    LevelController.instance.newloadLevel(0, CLASSIC);
    clock.step();
    expect(isAside()).toBeLessThan(0.05);
  });

  it('shows the winner from the front who steered over the line', () => {
    const player = startRace({ z: FINISH - 2 });
    player.m_localRotationEulerY = 35;
    finishRace();
    const { x, y, z } = player.body.model!.rotation;
    for (const turned of [x, y, z]) expect(turned).toBeCloseTo(0, 2);
  });

  it('begins without anything of the one before', () => {
    const player = startRace({ z: 5 });
    const rival = Global.playerEnemyList[0]!;
    for (const runner of [player, rival]) {
      runner.speedWAdd(0.05);
      runner.moves.onFlip(0);
      runner.moves.onSideslip(1);
      runner.moves.onClimb();
    }
    player.m_speedAD = 0.03;
    Global.PlayerControl(false);
    startRace();
    expect(player.owner.position.y).toBeCloseTo(6);
    pass(0.5);
    for (const runner of [player, rival]) {
      expect(runner.animType).toBe(AnimType.run);
      expect(runner.m_speedWAdd).toBe(0);
    }
    expect(player.owner.position.x).toBe(0);
  });

  it('stands still while the runners are held, and goes on', () => {
    const player = startRace({ z: 5 });
    pass(0.5);
    const { z } = player.owner.position;
    Global.PlayerControl(false);
    pass(1);
    expect(player.owner.position.z).toBe(z);
    Global.PlayerControl(true);
    pass(1);
    expect(player.owner.position.z).toBeCloseTo(z + 60 * 0.028, 1);
  });
});

describe('places', () => {
  it('count the rivals who are behind, and crown the first once the race is open', () => {
    const player = startRace({ z: FINISH * 0.3 });
    clock.step();
    const crown = player.body.model!.children[0]!;
    expect([player.m_RankingNum, crown.visible]).toEqual([1, false]);
    player.m_isAiF = true;
    clock.step();
    expect(crown.visible).toBe(true);
    Global.playerEnemyList[0]!.owner.position.z = FINISH - 5;
    clock.step(2);
    expect([player.m_RankingNum, crown.visible]).toEqual([2, false]);
  });

  it('are lost to a rival who has come in before', () => {
    const player = startRace({ z: FINISH - 4 });
    Global.playerEnemyList[0]!.owner.position.z = FINISH - 1.5;
    finishRace();
    expect(player.m_RankingNum).toBe(2);
  });
});
