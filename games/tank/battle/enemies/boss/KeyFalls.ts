import { type Object3D, Vector3 } from 'three';
import { setActive } from '../../../../../engine/script/life.ts';
import { timers } from '../../../../../engine/time/Timers.ts';
import { tweens } from '../../../../../engine/time/Tweens.ts';
import { Script3D } from '../../../../../engine/world/Script3D.ts';
import { SoundPlayer } from '../../../sound/SoundPlayer.ts';
import { flash, shakePicture } from '../../effects.ts';
import type { LevelDirector } from '../../LevelDirector.ts';
import { lookCloser } from './lookCloser.ts';

/** Where it comes down: on the road behind the player's tank, which looks to him by then. */
const PLACE = new Vector3(0.9, 1.1, 16);
/** It comes from so high up, so many milliseconds after the last hit, and falls for so long. */
const FALL = { high: 26, after: 450, ms: 520 };
/** It stands there for so many milliseconds before the chests come. */
const SEEN = 1400;
/** In the air it turns so often about itself; it sticks in the ground askew, in radians. */
const SPINS = 1.5;
const ASKEW = 0.16;

/** The boss has fallen before his escort: with the last of them, the key that wound him up comes back from the sky. */
export class KeyFalls extends Script3D {
  declare level: LevelDirector;
  declare key: Object3D;
  private isDue = true;

  override onUpdate(): void {
    const { level } = this;
    if (!this.isDue || level.npcs.length > 0) return;
    this.isDue = false;
    // The camera behind the last shell has something else to show, and a beaten player has nothing to see.
    if (level.levelCameraTrackNode || (level.player?.selfHealth ?? 0) <= 0) return;
    level.finale = this.key;
    lookCloser(level);
    timers.once(FALL.after, this, this.fall);
  }

  private fall(): void {
    const { key } = this;
    key.position.copy(PLACE).y += FALL.high;
    key.rotation.set(Math.PI / 2, SPINS * 2 * Math.PI, 0, 'ZYX');
    setActive(key, true);
    tweens.to(key.rotation, { y: 0 }, FALL.ms);
    tweens.to(key.position, { y: PLACE.y }, FALL.ms, { ease: 'quadIn', done: () => this.land() });
  }

  private land(): void {
    const { level, key } = this;
    flash(level, 'E5', PLACE).scale.setScalar(2);
    flash(level, 'springs', PLACE, { lasts: 2500 }).scale.setScalar(0.6);
    tweens.to(key.rotation, { z: ASKEW }, 700, { ease: 'elasticOut' });
    SoundPlayer.playSound('paoDanDaQiangBi');
    SoundPlayer.vibrate();
    shakePicture(level);
    timers.once(SEEN, level, level.win);
  }
}
