import { loader } from '../../../engine/load/loader.ts';
import { Util } from '../tool/Util.ts';
import { modelFile, modelName, sprayFile } from './files.ts';

export const RIVALS = 5;
/** Rivals wear one of the first skins and any spray (both from 0). */
const LAST_SKIN = 26;
const LAST_SPRAY = 26;

interface Look {
  spray: number;
  skin: number;
}

/** What the rivals wear in the next race: chosen early, so that their models are there when it begins. */
let next: Look[] = [];

/** Chooses their looks at random, and answers the files. */
export function chooseRivals(): string[] {
  next = Array.from({ length: RIVALS }, () => ({
    spray: Util.getRandomInt(0, LAST_SPRAY),
    skin: Util.getRandomInt(0, LAST_SKIN),
  }));
  return next.flatMap(({ skin, spray }) => [modelFile(modelName(skin + 1)), sprayFile(spray)]);
}

/** The looks for the race that begins. Those of the race after it are on their way from now on. */
export function takeRivals(): Look[] {
  if (next.length === 0) chooseRivals();
  const looks = next;
  loader.prefetch(chooseRivals());
  return looks;
}
