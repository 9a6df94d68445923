import type { Object3D, Vector3 } from 'three';
import type { EngineBehaviour } from '../scene/EngineBehaviour.ts';
import type { ItemData } from '../tables/ItemData.ts';
import type { RandomItemData } from '../tables/RandomItemData.ts';
import type { SkinType } from '../tables/SkinType.ts';
import type { MesEvent } from './MesEvent.ts';
import { MesT } from './MesT.ts';

/** The number of the next event in its list. */
let next = 0;
/** An event in the lists below, which number theirs from 0; in brackets, what its listeners are told. */
const tells = <Heard extends unknown[] = []>() => next++ as unknown as MesEvent<Heard>;

/** Screens that open and close, and what players choose in them. */
export const EUIEvent = MesT.packE({
  SceneGameCustomsLoading: tells(),
  Updata3D: tells(),
  UnlockSkin: tells<[name: string, kind: SkinType]>(),
  ShowUISkin: tells(),
  ShowUIGame: tells(),
  /** A chest has opened. */
  ShowUIBox: tells<[coins: number, isAnotherLeft: boolean]>(),
  ShowUIStart: tells(),
  ShowUISetting: tells(),
  /** Before a level, something that the player doesn't own is offered for it. */
  ShowUIGetProp: tells<[item: RandomItemData]>(),
  ShowUIReward: tells(),
  ShowUIUnlock: tells<[openSlots: number]>(),
  ShowUILodingLv: tells(),
  ShowUICom: tells(),
  ShowUIFail: tells<[canRelive: boolean]>(),
  ShowUIMain: tells(),
  HideUISkin: tells(),
  /** The player wants to wear this glove, watch or hook; the hand answers with the scene event. */
  ChangeGrove: tells<[texture: string]>(),
  ChangeClock: tells<[model: string]>(),
  ChangeHook: tells<[model: string]>(),
  /** A level is being built; from 0 to 1. */
  OnLevelLoad: tells<[progress: number]>(),
  ShowUIShop: tells<[goods: ItemData[]]>(),
  ShowTipsUI: tells<[text: string]>(),
  HideUIGame: tells(),
  /** Villains have gone in quick succession. */
  ShowUIEvent: tells<[combo: number]>(),
  UIClickStart: tells(),
  HideUIStart: tells(),
  /** The player has done what the guide showed. */
  HideGuide: tells(),
});

next = 0;
/** What happens in the game's world. */
export const ESceneEvent = MesT.packE({
  /** The level that the record names is to be built. */
  GameStart: tells(),
  GameSuspend: tells(),
  GameGoOn: tells(),
  /** The player was revived: the level goes on. */
  GameRestart: tells(),
  GameEnd: tells(),
  /** The level is won. */
  GameCom: tells(),
  GameFail: tells(),
  RoleDie: tells(),
  RoleRevive: tells(),
  /** The hand wears it now. */
  ChangeGlove: tells<[texture: string]>(),
  ChangeClock: tells<[model: string]>(),
  ChangeHook: tells<[model: string]>(),
  /** A tap, at this point of the stage. */
  FiringWeapons: tells<[at: { x: number; y: number }]>(),
  /** A swipe: stage pixels to the right and down, and a fixed z. The vector is used again for the next one. */
  DragWeapons: tells<[force: Vector3]>(),
  NPC_Destroy: tells<[character: EngineBehaviour, isEnemy: boolean]>(),
  NPC_Spawn: tells<[character: EngineBehaviour, isEnemy: boolean]>(),
  NPC_Hit: tells<[hook: Object3D]>(),
  NPC_ApplyImpulse: tells<[force: Vector3, isSwipe: boolean]>(),
  /** A level goes, since the next one comes. */
  LevelDestroy: tells(),
  Explode: tells<[at: Vector3, distance: number]>(),
  /** The player has pressed start: everybody begins to move. */
  StartGame: tells(),
  AddKey: tells<[keys: number]>(),
  TryShoot: tells<[agent: EngineBehaviour]>(),
  OpenTreasureBox: tells(),
  /** One more chest may be opened. */
  ReSetTreasureBox: tells(),
  /** The camera goes to the shop stand. */
  MoveCamera: tells(),
  ReflectBullet: tells<[bullet: EngineBehaviour]>(),
  MagnetEffect: tells<[at: Vector3, target: Object3D, hook: Object3D]>(),
  MagnetBackEffect: tells<[force?: Vector3]>(),
  MagnetEffectAttackTarget: tells(),
  HandUp: tells(),
  HandDown: tells(),
  ShootHook: tells<[target: Object3D]>(),
  /** A blast has thrown this away: whoever holds it lets go. */
  TryRetractHook: tells<[thing: EngineBehaviour]>(),
  /** Asks whether all ropes are back; `UpdateHook` answers. */
  CheckUpdateHook: tells(),
  UpdateHook: tells<[areAllBack: boolean]>(),
  LevelLoadComplete: tells(),
  EnvLoadComplete: tells(),
  CanShoot: tells(),
  NoShoot: tells(),
  /** Barrels nearer than this go off. */
  TryExplode: tells<[at: Vector3, distance: number]>(),
  /** Behind the last level of the table, one of them is drawn again. */
  GetRandomLevel: tells(),
  Explosive_Create: tells<[barrel: EngineBehaviour]>(),
});
