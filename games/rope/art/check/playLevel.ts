import { getScript, getScripts } from '../../../../engine/script/life.ts';
import { clock } from '../../../../engine/time/Clock.ts';
import { Animator } from '../../../../engine/world/Animator.ts';
import { ESceneEvent, EUIEvent } from '../../bus/events.ts';
import { MesManager } from '../../bus/MesManager.ts';
import { Player } from '../../play/hand/Player.ts';
import { Weapon } from '../../play/hook/Weapon.ts';
import { WeaponType } from '../../play/hook/WeaponType.ts';
import { roster, type Villain } from '../../play/level/roster.ts';
import { NPC } from '../../play/person/NPC.ts';
import { SLOT_LEVELS } from '../../play/rules.ts';
import { MainDataProxy } from '../../save/MainDataProxy.ts';
import { GlobalD3Environment } from '../../scene/GlobalD3Environment.ts';
import { beginLevel } from '../../testing/play.ts';
import { type Feats, watchFeats } from './feats.ts';
import type { Tester } from './players.ts';
import { isInPicture } from './sight.ts';

/** How a level went, and after how many seconds. */
export interface Outcome {
  end: 'won' | 'lost' | 'bored';
  seconds: number;
  /** How many villains were out by then. */
  beaten: number;
  /** How many of them hung in the air though no rope held them. */
  stuck: number;
  /** The longest time in which others were still to come, and none of them was in the picture. */
  lonely: number;
  /** How often he has done what needs its own moment. */
  done: Feats;
}

/** Whoever isn't done by then gives up, in seconds. */
const LONGEST = 75;

/** Lets somebody play a level, counted from 0, with the hooks that players have there, for so many seconds at most. */
export async function playLevel(
  level: number,
  { pace, act, hasMagnet }: Tester,
  longest = LONGEST,
): Promise<Outcome> {
  const hooks = Math.max(1, ...SLOT_LEVELS.filter((step) => level >= step.level).map(({ slots }) => slots));
  await beginLevel(level, hooks);
  if (hasMagnet) wearMagnet();
  // Models take their poses when they are drawn, and nothing is drawn here: the truck would never drive off.
  const truck = GlobalD3Environment.Scene3D.getObjectByName('truck');
  const drive = truck && getScript(truck, Animator);
  const referee = {};
  const villains = roster.enemies.length;
  let end: Outcome['end'] | undefined;
  const win = () => {
    end ??= 'won';
  };
  MesManager.once(EUIEvent.ShowUICom, referee, win);
  // Before a shop stand, the camera flies there first.
  MesManager.once(ESceneEvent.MoveCamera, referee, win);
  MesManager.once(EUIEvent.ShowUIFail, referee, () => {
    end ??= 'lost';
  });
  const feats = watchFeats(referee);
  const stuck = new Set<Villain>();
  let tick = 0;
  let seen = 0;
  let lonely = 0;
  for (; !end && tick < longest * 60; tick++) {
    clock.step();
    drive?.pose();
    if (roster.enemies.length === 0 || roster.enemies.some((each) => isInPicture(each))) seen = tick;
    lonely = Math.max(lonely, tick - seen);
    for (const villain of roster.enemies) if (isStuck(villain)) stuck.add(villain);
    if (tick % Math.round(pace * 60) === Math.round(pace * 30)) act();
  }
  MesManager.offAllCaller(referee);
  return {
    end: end ?? 'bored',
    seconds: Math.round(tick / 60),
    beaten: villains - roster.enemies.length,
    stuck: stuck.size,
    lonely: Math.round(lonely / 6) / 10,
    done: feats(),
  };
}

function wearMagnet(): void {
  const main = MainDataProxy.instance;
  main.TempMagnet = WeaponType.Magnet;
  main.data.LastHook = main.data.HookModel;
  MesManager.event(EUIEvent.ChangeHook, WeaponType.Magnet);
}

/** He was flung and flies no more, or hangs on a hook that has come home without him. */
function isStuck(villain: Villain): boolean {
  if (!(villain instanceof NPC) || !villain.isHit || !villain.rigidBody?.kinematic) return false;
  const hangsOn = getScripts(Player.instance.owner, Weapon).find(({ hook }) => hook === villain.hook);
  return villain.flight !== null || hangsOn?.IsBackRope === true;
}
