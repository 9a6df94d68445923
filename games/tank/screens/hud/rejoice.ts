import { throwConfetti } from '../../../../common/screens/celebrate.ts';
import type { Node2D } from '../../../../engine/flat/Node2D.ts';
import { childNamed } from '../../../../engine/script/find.ts';
import { screenTimers, timers } from '../../../../engine/time/Timers.ts';
import { tweens } from '../../../../engine/time/Tweens.ts';
import { TurretState } from '../../battle/player/TurretState.ts';
import type { Director } from '../../scene/Director.ts';
import { cheer } from '../preview/cheer.ts';

/** Milliseconds until the camera is back behind the tank, and in which it turns round to the player. */
const HOME = 350;
const TURN = 650;
/** Where tank and turret look then, in radians from where they have looked. */
const ROUND = { hull: Math.PI - 0.35, turret: 0.2 };

/** Milliseconds until paper flies, and those that belong to the last hit, before the chests come. */
const [PAPER, LASTS] = [950, 1700];

/** The last enemy has fallen. Answers when the player has seen it; never, if the display ends before. */
export function rejoice(hud: { readonly zhunXing: Node2D }, level: Director | null): Promise<void> {
  // A shell in flight may take him even after the player has lost.
  if ((level?.player?.selfHealth ?? 0) > 0) {
    turnRound(level!);
    screenTimers.once(PAPER, hud, throwConfetti, hud.zhunXing);
  }
  return new Promise((over) => screenTimers.once(LASTS, hud, over));
}

/** The player's tank turns round to him, and its commander throws up his arms. */
function turnRound({ player, playerControl, levelCameraTrackNode }: Director): void {
  const tank = childNamed(playerControl, 'Players')?.children.find(({ name }) => name === player?.selfId);
  // The camera behind the last shell sees the blast instead.
  if (!tank || !player || levelCameraTrackNode) return;
  timers.once(HOME, tank, () => {
    player.setSelfState(TurretState.Still);
    const turret = childNamed(tank, 'V_Base_Turret');
    tweens.to(tank.rotation, { y: ROUND.hull }, TURN, { ease: 'backOut' });
    if (turret) tweens.to(turret.rotation, { y: ROUND.turret }, TURN);
    void cheer(tank);
  });
}
