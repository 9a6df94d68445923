/*
 * Starts Main with a salon whose game callbacks do nothing, so a screen can stand without play
 * behind it. Only two do work: initScene opens the loading view, and onLoadedComplete shows the
 * world and then calls show. That fills the shared GameGlobals from the level's record before it
 * opens the screen, so that the screen finds them set.
 */
import { loader } from '../../../engine/load/loader.ts';
import { getScript } from '../../../engine/script/life.ts';
import { showWorld } from '../../../engine/world/World.ts';
import '../look/index.ts';
import { MainLayer } from '../screens/MainLayer.ts';
import type { Salon } from '../screens/Salon.ts';
import { SceneHelper } from '../screens/SceneHelper.ts';
import { Main } from '../start/Main.ts';
import { GameGlobals } from '../state/GameGlobals.ts';
import { LEVEL_TABLE, type LevelTable } from '../tables/LevelRecord.ts';
import { ScenePaths } from '../tables/paths.ts';
import { offerViews } from './offerViews.ts';

// For developers: each screen by itself, over an empty salon. `?see=` names its file, `level` and `step` choose
// what it shows, and `hint` one of the hints of a level.

const params = new URLSearchParams(location.search);
/**
 * The usual number stands in only when the name is absent: `level=` gives 0, and a word gives NaN.
 */
const asked = (name: string, usual: number) => Number(params.get(name) ?? usual);
const nothing = () => {};

const salon: Salon = {
  mainLayer: undefined,
  drawColor: undefined,
  drawPaper: undefined,
  initScene: () => void SceneHelper.Ins.sceneOpen(ScenePaths.LoadSceneView),
  onLoadedComplete(world) {
    showWorld(world);
    void show();
  },
  initMainLayer: nothing,
  reStartGame: nothing,
  loadGameState: nothing,
  onTouchDown: nothing,
  onTouchMove: () => false,
  onMouseUp: nothing,
  changeSwearTexture: nothing,
  changeDrawT: nothing,
  changePaperT: nothing,
  changeBeauty: nothing,
  changeCam: nothing,
  changeShopTool: nothing,
  shopRotY: nothing,
  GameFinish: nothing,
  removeNode: nothing,
  nextGame: nothing,
};

async function show(): Promise<void> {
  const [level, step] = [asked('level', 5), asked('step', 2)];
  // Level 5 reads the key L5. A level without a record throws below, where GameState is read.
  const record = loader.get<LevelTable>(LEVEL_TABLE)![`L${level}`]!;
  GameGlobals._curData = record;
  GameGlobals.nCurScene = level;
  GameGlobals.nGameState = step;
  GameGlobals.nStateLen = record.GameState.length;
  // Counted from 1: with GameState [1, 2, 4], step 2 gives 2. A step that the level lacks gives 0.
  GameGlobals.nStateSteps = record.GameState.indexOf(step) + 1;
  GameGlobals.taskScore = 88;
  GameGlobals.bLoadEnd = true;
  const file = params.get('see') ?? ScenePaths.GameStartView;
  const screen = await SceneHelper.Ins.sceneOpen(file, true, { won: record });
  const hud = screen && getScript(screen, MainLayer);
  if (!hud) return;
  hud.updateProgress(150);
  hud.updateTask([2, 4, 5, 6].includes(step));
  const hints = [
    () => hud.showList(true),
    () => hud.handSlip(true),
    () => hud.handSlip1(true),
    () => hud.handUIMove(),
  ];
  // Without `hint` this is showList; 4 or more finds no entry, and nothing is called.
  hints[asked('hint', 0)]?.();
}

offerViews(Object.values(ScenePaths));
void new Main(salon).start();
