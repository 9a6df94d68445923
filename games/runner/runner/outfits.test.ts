import { afterEach, beforeAll, describe, expect, it, vi } from 'vitest';
import { isActive } from '../../../engine/script/life.ts';
import { clock } from '../../../engine/time/Clock.ts';
import { GameController } from '../race/GameController.ts';
import { Global } from '../save/Global.ts';
import { slowModels } from '../testing/slowModels.ts';
import { openTrack, pass, startRace } from '../testing/track.ts';
import { AnimType } from './AnimType.ts';
import { JumpKind } from './Moves.ts';

beforeAll(() => openTrack());
afterEach(() => vi.restoreAllMocks());

const seen = () => Global.player.owner.children.filter((model) => isActive(model)).map((model) => model.name);

describe('a runner whose new model is still on its way', () => {
  it('ends up in the one that was asked for last', async () => {
    startRace();
    const bring = slowModels(21, 22);
    Global.player.init(0, 20, 0, false);
    expect(Global.player.m_IsLoad).toBe(false);
    Global.player.init(0, 21, 0, false);
    await bring(22);
    await bring(21);
    expect(seen()).toEqual(['Player22']);
    expect(Global.player.m_IsLoad).toBe(true);
    Global.player.init(0, 0, 0, false);
    Global.player.init(0, 21, 0, false);
    expect(seen()).toEqual(['Player22']);
    expect(Global.player.owner.children.filter(({ name }) => name === 'Player22')).toHaveLength(1);
  });

  it('runs on in his own until it comes, and does not stop for it', async () => {
    const player = startRace();
    const bring = slowModels(30);
    player.changeInit(0, 30, 0);
    expect(seen()).toEqual(['Player1']);
    pass(0.5);
    const { z } = player.owner.position;
    await bring(30);
    expect(seen()).toEqual(['Player30']);
    pass(0.5);
    expect(player.owner.position.z).toBeGreaterThan(z + 0.7);
  });

  it('changes in the middle of a jump, and flies on', async () => {
    const player = startRace();
    const bring = slowModels(33);
    player.changeInit(0, 33, 0);
    pass(0.5);
    player.moves.onJump(JumpKind.pad);
    pass(0.1);
    const { animType } = player;
    const { y } = player.owner.position;
    await bring(33);
    expect([seen(), player.animType, player.body.animator?.state]).toEqual([
      ['Player33'],
      animType,
      animType,
    ]);
    pass(0.1);
    expect(player.owner.position.y).toBeGreaterThan(y + 0.1);
  });

  it('does not run into the menu when the race was left meanwhile', async () => {
    const player = startRace();
    const bring = slowModels(31);
    player.changeInit(0, 31, 0);
    player.init(0, 0);
    GameController.instance.GameOver();
    await bring(31);
    clock.step(5);
    expect([seen(), player.animType]).toEqual([['Player1'], AnimType.Idle]);
  });

  it('keeps what he has when it can’t be had, and can start', async () => {
    startRace();
    const bring = slowModels(32);
    Global.player.init(0, 31, 0, false);
    await bring(32, false);
    expect([seen(), Global.player.m_IsLoad]).toEqual([['Player1'], true]);
  });
});
