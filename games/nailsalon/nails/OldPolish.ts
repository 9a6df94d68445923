import { type Object3D, Vector3 } from 'three';
import { getScript, setActive } from '../../../engine/script/life.ts';
import { registerScript } from '../../../engine/script/registry.ts';
import { Script } from '../../../engine/script/Script.ts';
import { Particles } from '../../../engine/world/Particles.ts';

/** Ticks between two nails that come clean by themselves. */
const PAUSE = 5;

/** Old polish: a cloud rises where a piece breaks, and when the last one has gone, the other nails follow suit. */
export class OldPolish extends Script<Object3D> {
  declare pieces: Object3D;
  declare dust: Object3D;
  others: Object3D[] = [];

  private whole: Object3D[] = [];
  private waits = 0;

  override onAwake(): void {
    this.whole = [...this.pieces.children];
  }

  override onUpdate(): void {
    const broken = this.whole.filter(({ parent }) => parent !== this.pieces);
    if (broken.length > 0) this.whole = this.whole.filter((piece) => !broken.includes(piece));
    for (const { position } of broken) this.puff(this.pieces, position);
    if (this.whole.length > 0 || this.others.length === 0 || this.waits++ % PAUSE) return;
    const next = this.others.shift()!;
    this.puff(next, MIDDLE);
    setActive(next, false);
  }

  private puff(on: Object3D, at: Vector3): void {
    on.updateWorldMatrix(true, false);
    this.dust.position.copy(this.owner.worldToLocal(on.localToWorld(place.copy(at))));
    this.dust.updateWorldMatrix(false, false);
    getScript(this.dust, Particles)?.play();
  }
}

const place = new Vector3();
/** Of a nail, in nail widths. */
const MIDDLE = new Vector3(0, 0, -1.2);

registerScript('OldPolish', OldPolish);
