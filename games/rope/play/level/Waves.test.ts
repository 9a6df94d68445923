import { Vector3 } from 'three';
import { beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { addScript, endLife, isDestroyed, setActive } from '../../../../engine/script/life.ts';
import { deal } from '../../../../engine/testing/chance.ts';
import { ESceneEvent, EUIEvent } from '../../bus/events.ts';
import type { MesEvent } from '../../bus/MesEvent.ts';
import { MesManager } from '../../bus/MesManager.ts';
import { MainDataProxy } from '../../save/MainDataProxy.ts';
import { GlobalD3Environment } from '../../scene/GlobalD3Environment.ts';
import { begin, clearStreet, node, openStreet, pass, put, putPerson } from '../../testing/street.ts';
import { Bullet } from '../air/Bullet.ts';
import { Copter } from '../air/Copter.ts';
import { Agent } from '../person/Agent.ts';
import { Man } from '../person/Man.ts';
import type { NPC } from '../person/NPC.ts';
import { Explosive } from '../prop/Explosive.ts';
import { LEARNER, WAVE } from '../rules.ts';
import { roster } from './roster.ts';
import { Waves } from './Waves.ts';

beforeAll(openStreet);
/** It goes with the street. */
let level = node('level');
beforeEach(() => {
  deal(1);
  endLife(level);
  clearStreet();
  MainDataProxy.instance.data.level = LEARNER.level + 1;
});

const PULL = new Vector3(0, -300, 10);
/** From the last villain's fall until the next wave stands there and acts. */
const LANDED = WAVE.breath + WAVE.falls + WAVE.springs + 0.2;
const PERSON = { size: [0.66, 1.76, 0.5] as [number, number, number] };

/** A level whose waves hold what `fill` puts into each. Play has begun. */
function playWaves(...fill: ((wave: ReturnType<typeof node>) => void)[]): void {
  level = node('level');
  GlobalD3Environment.Scene3D.add(level);
  for (const bring of fill) {
    const wave = node('wave');
    wave.userData.comesAfter = 5;
    setActive(wave, false);
    level.add(wave);
    bring(wave);
  }
  addScript(level, Waves);
  begin();
}
const heightOf = ({ owner }: { owner: { position: Vector3 } }) => owner.position.y;
const agentAt = (x: number, z: number, keep?: (agent: Agent) => void) => (wave: ReturnType<typeof node>) => {
  const agent = put('Agent', Agent, [x, 0, z], { ...PERSON, parent: wave });
  keep?.(agent);
};
function hear(event: MesEvent<unknown[]>): () => number {
  const heard = vi.fn();
  MesManager.on(event, { heard }, heard);
  return () => heard.mock.calls.length;
}
const knockOut = (...all: NPC[]) => {
  for (const each of all) each.ApplyImpulse(PULL);
};

describe('a wave', () => {
  it('drops in as soon as nobody stands any more, and the level is won only after the last one', () => {
    const wins = hear(EUIEvent.ShowUICom);
    const first = putPerson('Agent', Agent, 0, 12);
    let second!: Agent;
    playWaves(
      agentAt(1, 14, (agent) => {
        second = agent;
      }),
    );
    pass(1);
    expect(roster.enemies).toEqual([first]);
    knockOut(first);
    for (let tick = 0; tick < 300 && roster.waves.length > 0; tick++) pass(1 / 60);
    expect(heightOf(second)).toBeGreaterThan(WAVE.high - 1);
    pass(LANDED);
    expect([heightOf(second) < 0.1, second.isPause]).toEqual([true, false]);
    pass(1);
    expect(wins()).toBe(0);
    knockOut(second);
    pass(4);
    expect(wins()).toBe(1);
  });

  it('comes to whoever takes too long, too, one after the other', () => {
    putPerson('Agent', Agent, 0, 12);
    playWaves(agentAt(1, 14), agentAt(-1, 14));
    const counts = [4.8, 0.4, 4.4, 0.6].map((seconds) => {
      pass(seconds);
      return roster.enemies.length;
    });
    expect(counts).toEqual([1, 2, 2, 3]);
  });

  it('is nowhere before it comes: no blast, catch or magnet reaches it, and a dart sent back flies off', () => {
    const hook = node('hook');
    hook.position.set(0, 1, 14);
    let late!: Agent;
    playWaves(
      agentAt(0, 14, (agent) => {
        late = agent;
      }),
    );
    pass(0.1);
    MesManager.event(ESceneEvent.Explode, [new Vector3(0, 0, 14), 4]);
    MesManager.event(ESceneEvent.NPC_Hit, hook);
    MesManager.event(ESceneEvent.MagnetEffect, [new Vector3(0, 0, 14), hook, hook]);
    const dart = put('Bullet', Bullet, [0, 0.6, 6], { body: { kinematic: true } });
    dart.Fire();
    dart.OnHit();
    pass(LANDED);
    expect([late.isHit, late.isBlown, late.isDispose, heightOf(late) < 0.1]).toEqual([
      false,
      false,
      false,
      true,
    ]);
    pass(5);
    expect(isDestroyed(dart.owner)).toBe(true);
  });

  it('brings barrels that go off only once they stand, whatever lies where they land', () => {
    putPerson('Agent', Agent, 0, 12).ApplyImpulse(new Vector3(0, -20, 10));
    let barrel!: Explosive;
    playWaves((wave) => {
      barrel = put('Explosive_Barrel', Explosive, [0, 0, 12], { parent: wave });
      agentAt(1.5, 13)(wave);
    });
    for (let tick = 0; tick < 300 && !barrel.isComing; tick++) pass(1 / 60);
    const lying = putPerson('Agent', Agent, 0.1, 12);
    pass(WAVE.falls - 0.05);
    lying.onCollisionEnter(barrel.owner);
    expect(barrel.isDispose).toBe(false);
    pass(1);
    lying.onCollisionEnter(barrel.owner);
    expect(barrel.isDispose).toBe(true);
  });

  it('waits while the player is down, and goes on when he is revived', () => {
    putPerson('Agent', Agent, 2, 12);
    let walker!: Man;
    playWaves(
      (wave) => {
        walker = put('Ninja', Man, [0, 0, 14], { ...PERSON, parent: wave });
      },
      agentAt(1, 14),
    );
    pass(5.1);
    MesManager.event(ESceneEvent.GameFail);
    pass(8);
    // He has landed meanwhile, and waits for the player.
    expect([roster.waves.length, heightOf(walker), walker.owner.position.z]).toEqual([1, 0, 14]);
    MesManager.event(ESceneEvent.GameRestart);
    pass(2);
    expect(walker.owner.position.z).toBe(14);
    pass(2);
    expect(walker.owner.position.z).toBeLessThan(13);
    pass(2);
    expect(roster.waves.length).toBe(0);
  });

  it('comes no more when the level was skipped', () => {
    putPerson('Agent', Agent, 2, 12);
    playWaves(agentAt(1, 14));
    pass(1);
    MesManager.event(ESceneEvent.GameCom);
    pass(10);
    expect([roster.enemies.length, roster.waves.length]).toEqual([1, 1]);
  });

  it('falls on when a hook that caught it in the air lets go, and walks on from there', () => {
    let man!: Man;
    playWaves((wave) => {
      man = put('Ninja', Man, [0, 0, 14], { ...PERSON, parent: wave });
    });
    for (let tick = 0; tick < 300 && !man.isComing; tick++) pass(1 / 60);
    pass(WAVE.falls / 2);
    man.OnHit(node('hook'));
    pass(1);
    expect(heightOf(man)).toBeGreaterThan(1);
    man.Free();
    man.owner.position.x = 0.5;
    pass(WAVE.falls);
    expect([heightOf(man) < 0.1, man.owner.position.x > 0.4]).toEqual([true, true]);
    pass(1);
    expect(man.owner.position.z).toBeLessThan(13.5);
  });

  it('loses a copter to a blast that meets it on its way down', () => {
    let copter!: Copter;
    playWaves((wave) => {
      copter = put('Aircraft', Copter, [0, 4, 14], { parent: wave, body: { kinematic: true } });
    });
    for (let tick = 0; tick < 300 && !copter.isComing; tick++) pass(1 / 60);
    pass(WAVE.falls / 2);
    MesManager.event(ESceneEvent.Explode, [new Vector3(1, 0, 14), 4]);
    pass(6);
    expect(copter.isDispose).toBe(true);
  });

  it('shows how a copter flies in that lurks behind crates from then on', () => {
    const rotor = node('rotor');
    let copter!: Copter;
    playWaves((wave) => {
      copter = put('Aircraft', Copter, [0, 1.2, 14], {
        parent: wave,
        body: { kinematic: true },
        parts: [node('hull', rotor)],
      });
    });
    for (let tick = 0; tick < 300 && !copter.isComing; tick++) pass(1 / 60);
    const seenAt = () => rotor.getWorldPosition(new Vector3()).y;
    pass(1);
    expect([heightOf(copter), seenAt() > 3]).toEqual([1.2, true]);
    pass(1.2);
    expect(seenAt()).toBeCloseTo(1.2);
  });

  it('may be caught in the air, and flung from there', () => {
    let agent!: Agent;
    playWaves(
      agentAt(0, 14, (each) => {
        agent = each;
      }),
    );
    for (let tick = 0; tick < 300 && !agent.isComing; tick++) pass(1 / 60);
    pass(WAVE.falls / 2);
    agent.OnHit(node('hook'));
    const high = heightOf(agent);
    pass(1);
    expect([high > 1, heightOf(agent)]).toEqual([true, high]);
    agent.ApplyImpulse(PULL);
    pass(3);
    expect(roster.enemies).toEqual([]);
  });
});
