import type { Object3D } from 'three';
import { getScripts, setActive } from '../../../../engine/script/life.ts';
import { ESceneEvent } from '../../bus/events.ts';
import { MesManager } from '../../bus/MesManager.ts';
import { EngineBehaviour } from '../../scene/EngineBehaviour.ts';
import { EngineUtils } from '../../tool/EngineUtils.ts';
import { Copter } from '../air/Copter.ts';
import { GameObject } from '../prop/GameObject.ts';
import { WAVE } from '../rules.ts';
import { Fall } from './Fall.ts';
import { roster, type Villain } from './roster.ts';

/** Lets the waves of a level drop out of the sky: the next one as soon as nobody stands any more. */
export class Waves extends EngineBehaviour {
  /** Play has begun, and isn't over. */
  private isOn = false;
  /** Seconds since the last wave, and those in which nobody has stood. */
  private since = 0;
  private calm = 0;
  private falls: Fall[] = [];
  /** They stand there, and do nothing yet. */
  private landed: GameObject[] = [];

  override onAwake(): void {
    this.owner.traverse((node) => {
      if (node.userData.comesAfter !== undefined) roster.waves.push(node);
    });
    for (const event of [ESceneEvent.StartGame, ESceneEvent.GameRestart])
      MesManager.on(event, this, this.goOn);
    for (const event of [ESceneEvent.GameFail, ESceneEvent.GameCom]) MesManager.on(event, this, this.hold);
  }

  override onUpdate(): void {
    const seconds = EngineUtils.deltaTimeSec;
    for (const fall of this.falls) if (fall.goOn(seconds)) this.landed.push(fall.thing);
    this.falls = this.falls.filter(({ isOver }) => !isOver);
    if (!this.isOn) return;
    this.letJoin();
    this.since += seconds;
    this.calm = roster.enemies.some(stands) ? 0 : this.calm + seconds;
    const [next] = roster.waves;
    if (next && (this.calm >= WAVE.breath || this.since >= next.userData.comesAfter)) this.drop(next);
  }

  private drop(wave: Object3D): void {
    roster.waves.shift();
    this.since = 0;
    this.calm = 0;
    setActive(wave, true);
    const things: GameObject[] = [];
    wave.traverse((node) => things.push(...getScripts(node, GameObject)));
    const middle = things.reduce((sum, { owner }) => sum + owner.position.x, 0) / things.length;
    this.falls.push(
      ...things.map((thing) => new Fall(thing, Math.abs(thing.owner.position.x - middle) * WAVE.beside)),
    );
  }

  private goOn(): void {
    this.isOn = true;
    this.letJoin();
  }

  private hold(): void {
    this.isOn = false;
  }

  private letJoin(): void {
    for (const thing of this.landed.splice(0)) thing.joinIn();
  }
}

/** He hasn't fallen over yet; copters fly until they burst. */
const stands = (villain: Villain) => !villain.isDispose && (villain instanceof Copter || !villain.isDead);
