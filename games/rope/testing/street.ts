import { Object3D, Vector3 } from 'three';
import { vi } from 'vitest';
import { Body } from '../../../engine/bodies/Body.ts';
import { loadBodies } from '../../../engine/bodies/loadBodies.ts';
import { addScript, endLife } from '../../../engine/script/life.ts';
import { clock } from '../../../engine/time/Clock.ts';
import { timers } from '../../../engine/time/Timers.ts';
import { Collider } from '../../../engine/world/Collider.ts';
import type { Triple } from '../../../engine/world/extras.ts';
import { toStagePoint } from '../../../engine/world/view.ts';
import { ESceneEvent } from '../bus/events.ts';
import { MesManager } from '../bus/MesManager.ts';
import { CameraManager } from '../play/camera/CameraManager.ts';
import { EffectManager } from '../play/effect/EffectManager.ts';
import { Player } from '../play/hand/Player.ts';
import { WeaponManager } from '../play/hook/WeaponManager.ts';
import { GameManager } from '../play/level/GameManager.ts';
import type { GameObject } from '../play/prop/GameObject.ts';
import { DataManager } from '../save/DataManager.ts';
import { MainDataProxy } from '../save/MainDataProxy.ts';
import { GlobalD3Environment } from '../scene/GlobalD3Environment.ts';
import { AudioProxy } from '../sound/AudioProxy.ts';

// An empty street with the player's hand, for tests that put things there and drive the clock by hand.

const PERSON: Triple = [0.66, 1.76, 0.5];
const CRATE: Triple = [1, 1, 1];

export function node(name: string, ...children: Object3D[]): Object3D {
  const made = new Object3D();
  made.name = name;
  if (children.length > 0) made.add(...children);
  return made;
}

/** Holds what a test puts there. */
let street: Object3D;

/** Opens the game's world, once for a file of tests. */
export async function openStreet(): Promise<void> {
  DataManager.instance.init();
  GlobalD3Environment.init();
  vi.spyOn(AudioProxy.instance, 'playSound').mockReturnValue();
  vi.spyOn(EffectManager, 'PlayEffect').mockReturnValue();
  await loadBodies();
  GameManager.instance.Init();
  const { Scene3D, Camera } = GlobalD3Environment;
  Camera.position.set(0, 3.5, -5.4);
  Camera.lookAt(0, 1.6, 9);
  const rig = node('CameraRoot');
  const hand = makeHand();
  Scene3D.add(rig, hand);
  addScript(hand, Player);
  addScript(hand, WeaponManager);
  addScript(rig, CameraManager);
  street = node('street');
}

function makeHand(): Object3D {
  const slots = [1, 2, 3].map((slot) => node(`Hook_${slot}`, node('Arrow'), node('Claw'), node('Magnet')));
  const watches = node('Clock', node('OriginalWatch'), node('Gold_Watch'));
  const hand = node('Player', node('Character1_RightHand'), node('Obi Rope_1'), ...slots, watches);
  hand.position.set(-0.6, 1.3, 0.3);
  return hand;
}

/** Begins with an empty road, a fresh record and `hooks` hooks. */
export function clearStreet({ hooks = 1 } = {}): void {
  MesManager.event(ESceneEvent.LevelDestroy);
  endLife(street);
  timers.clearAll(GameManager.instance);
  pass(1);
  // Paper of the last win would still rain.
  for (const left of GlobalD3Environment.Scene3D.children.filter(({ name }) => name === 'burst'))
    endLife(left);
  // As if a level had just begun, however the last one has ended.
  Object.assign(GameManager.instance, { _isGameFail: false, _isGameCom: false });
  Object.assign(MainDataProxy.instance.data, {
    HookNumber: hooks,
    HookModel: 'Arrow',
    LastHook: '',
    level: 0,
    due: 0,
    isWon: false,
  });
  street = node('street');
  const ground = node('ground');
  addScript(ground, Collider, { size: [40, 1, 80], at: [0, -0.5, 30] });
  street.add(ground);
  GlobalD3Environment.Scene3D.add(street);
}

/** Puts a thing on the road, with a body in which it stands. */
export function put<Kind extends GameObject>(
  name: string,
  kind: new () => Kind,
  [x, y, z]: Triple,
  { size = CRATE, parent = street, body = {} as Partial<Body>, parts = [] as Object3D[] } = {},
): Kind {
  const thing = node(name, node('GameObject'), ...parts);
  thing.position.set(x, y, z);
  addScript(thing, Collider, { size, at: [0, size[1] / 2, 0] });
  addScript(thing, Body, body);
  parent.add(thing);
  return addScript(thing, kind);
}

export const putPerson = <Kind extends GameObject>(
  name: string,
  kind: new () => Kind,
  x: number,
  z: number,
) => put(name, kind, [x, 0, z], { size: PERSON });

/** The player has pressed start. */
export function begin(): void {
  MesManager.event(ESceneEvent.StartGame);
  MesManager.event(ESceneEvent.CanShoot);
}

/** Lets seconds pass. */
export const pass = (seconds: number) => clock.step(Math.round(seconds * 60));

/** Where the player sees a thing, in the middle of its body. */
export function seenAt(thing: GameObject, height = 0.7): { x: number; y: number } {
  const at = thing.owner.getWorldPosition(new Vector3());
  return toStagePoint(GlobalD3Environment.Camera, at.setY(at.y + height));
}

export const tap = (at: { x: number; y: number }) => MesManager.event(ESceneEvent.FiringWeapons, at);

/** Draws a finger over the stage, to the right and down. */
export const swipe = (right: number, down: number) =>
  MesManager.event(ESceneEvent.DragWeapons, new Vector3(-right, -down, 10));
