/** Where a level stands, from its set-up to its end. Screens set some of these from outside. */
export enum LevelActionState {
  SceneInitEnter = 10,
  SceneInitUpdate = 15,
  WaitingForStart = 20,
  LevelWait = 25,
  StartEnter = 30,
  StartUpdate = 35,
  BattleEnter = 40,
  Battle = 45,
  FinishEnter = 50,
  FinishUpdate = 55,
  EndEnter = 60,
  EndUpdate = 65,
  Ended = 70,
  PlayerDead = 100,
  ShopPaused = 10000,
}
