import type { Object3D } from 'three';
import { registerScript } from '../../../engine/script/registry.ts';
import { Script } from '../../../engine/script/Script.ts';
import { clock } from '../../../engine/time/Clock.ts';

// What is never quite still, so that a place lives before anybody fires.

/** From -1 to 1 and back in so many ticks. */
const swing = (ticks: number) => Math.sin((clock.frame / ticks) * 2 * Math.PI);

/** Sails in the wind: radians in a tick. */
const WIND = 0.012;

class Sails extends Script<Object3D> {
  override onUpdate(): void {
    this.owner.rotation.z += WIND;
  }
}

/** Clouds on threads: how far they swing aside, in units, and how far they dip. */
const THREADS = { aside: 1.6, ticks: 420, dips: 0.5 };

class Clouds extends Script<Object3D> {
  override onUpdate(): void {
    const aside = swing(THREADS.ticks);
    this.owner.position.set(THREADS.aside * aside, THREADS.dips * aside ** 2, 0);
  }
}

/** A tank whose engine runs: how much it stretches with each breath, and how far it trembles, in radians. */
const ENGINE = { breath: 0.022, ticks: 50, trembles: 0.005, fast: 7 };

class Purr extends Script<Object3D> {
  override onUpdate(): void {
    const { scale, rotation } = this.owner;
    const breath = ENGINE.breath * swing(ENGINE.ticks);
    scale.set(1 - breath / 2, 1 + breath, 1 - breath / 2);
    rotation.z = ENGINE.trembles * swing(ENGINE.fast);
  }
}

registerScript('Sails', Sails);
registerScript('Clouds', Clouds);
registerScript('Purr', Purr);
