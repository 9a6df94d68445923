/*
 * Starts the main screen with plain shapes and a bench that paints by itself. Other screens are
 * not opened: each request is logged, and for some of them a timer sends the event that lets the
 * game go on.
 */
import { loader } from '../../../engine/load/loader.ts';
import { startEngine } from '../../../engine/stage/start.ts';
import { timers } from '../../../engine/time/Timers.ts';
import '../../../sdk/index.ts';
import { EventManager } from '../events/EventManager.ts';
import { Room } from '../room/Room.ts';
import { GameManager } from '../save/GameManager.ts';
import '../scene/MainScene.ts';
import { UIManager } from '../screens/UIManager.ts';
import { StandInBench } from './StandInBench.ts';
import { useStandIns } from './standInRoom.ts';

await startEngine({ width: 720, height: 1280, background: '#c9b3f0' });
await loader.atlases('fileconfig.json');
useStandIns();
Room.makeBench = (place) => new StandInBench(place);
/**
 * Kept before it is replaced below, since the main screen still has to open for real.
 */
const open = UIManager.open;
const bus = EventManager.getIns();
UIManager.open = async (scene) => {
  console.log('open', scene, GameManager.getIns().score);
  if (scene === UIManager.TRYUSE) timers.once(300, bus, () => bus.emit('EVENT_START'));
  if (scene === UIManager.PHOTO || scene === UIManager.MYSTERY)
    timers.once(1500, bus, () => {
      const game = GameManager.getIns();
      // A score of 0 is not recorded, so that level stays undone.
      if (game.score) game.gameInfo.completeness[game.realLevel] = game.score;
      bus.emit('EVENT_INIT');
    });
  return true;
};
await open(UIManager.MAIN);
