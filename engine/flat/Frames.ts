import { addScript } from '../script/life.ts';
import { Script } from '../script/Script.ts';
import { clock, TICK } from '../time/Clock.ts';
import { Picture } from './Picture.ts';

/** A frame animation: picture after picture, in a loop. */
export class Frames extends Picture {
  /** Skins in their order. */
  skins: string[] = [];
  /** Milliseconds that each picture stands. */
  each = 200;
  playing = true;

  constructor(skins: string[] = []) {
    super(skins[0]);
    this.skins = skins;
    addScript(this, Turning);
  }
}

class Turning extends Script<Frames> {
  private begun = 0;

  override onEnable(): void {
    this.begun = clock.frame;
  }

  override onUpdate(): void {
    const { skins, each, playing } = this.owner;
    if (!playing || skins.length === 0) return;
    const turn = Math.floor(((clock.frame - this.begun) * TICK) / each);
    this.owner.skin = skins[turn % skins.length]!;
  }
}
