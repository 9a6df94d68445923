/*
 * Fetches the player and his rivals once, keeps them in `Global`, and on later calls dresses and
 * places the same runners again.
 */
import { addScript, getScript, setActive } from '../../../engine/script/life.ts';
import { ObjectPool } from '../race/ObjectPool.ts';
import { Global } from '../save/Global.ts';
import { AnimType } from './AnimType.ts';
import { Player } from './Player.ts';
import { RIVALS, takeRivals } from './rivals.ts';

/** Puts all six on the start, dressed for the race. The first time it brings them into the scene. */
export function lineUp(): void {
  Global.player ??= bring('Player', { isEnemy: false });
  // Starting at the list's length keeps a second call from adding anybody, and makes each index
  // equal the `EnemyId`.
  for (let id = Global.playerEnemyList.length; id < RIVALS; id++)
    Global.playerEnemyList.push(bring(`playerEnemy${id}`, { isEnemy: true, EnemyId: id }));
  takeRivals().forEach(({ spray, skin }, id) => {
    const rival = Global.playerEnemyList[id]!;
    rival.init(spray, skin);
    rival.InitPlayerPos(true);
  });
  Global.player.init(Global.SkinType, Global.SkinIndex);
  Global.player.InitPlayerPos(true);
}

function bring(name: string, fields: Partial<Player>): Player {
  const node = ObjectPool.getPool(name);
  const runner = getScript(node, Player) ?? addScript(node, Player);
  Object.assign(runner, fields);
  Global.sceneRoot.add(node);
  setActive(node, true);
  // Without an animator on his body this does nothing, and `animType` stays as it was.
  runner.play(AnimType.Idle);
  return runner;
}
