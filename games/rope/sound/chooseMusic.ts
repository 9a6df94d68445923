import { ESceneEvent } from '../bus/events.ts';
import { MesManager } from '../bus/MesManager.ts';
import { KEYS } from '../play/rules.ts';
import { MainDataProxy } from '../save/MainDataProxy.ts';
import { AudioProxy } from './AudioProxy.ts';
import type { EBGMs } from './names.ts';

const me = {};
let piece: EBGMs | undefined;

/** One piece for the levels, another for the treasure room and the shop stand. The first begins at once. */
export function chooseMusic(): void {
  const begin = () => {
    const isTreasure = MainDataProxy.instance.data.keyNum >= KEYS;
    play(isTreasure ? 'treasureBGM' : 'battleBGM');
  };
  // Before the level is built, which takes the keys away.
  MesManager.on(ESceneEvent.GameStart, me, begin);
  MesManager.on(ESceneEvent.MoveCamera, me, () => play('treasureBGM'));
  begin();
}

/** A piece that plays goes on from level to level. */
function play(name: EBGMs): void {
  if (name === piece) return;
  piece = name;
  AudioProxy.instance.playBGM(name);
}
