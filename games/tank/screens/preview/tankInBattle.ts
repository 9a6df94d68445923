import { equippedTank } from '../../save/tanks.ts';
import { SceneHub } from '../../scene/SceneHub.ts';

/** The tank that the player has seen fight: one on trial isn't his own. */
export const tankInBattle = (): string => SceneHub.levelManager?.player?.selfId || equippedTank().selfId;
