import { Graphics } from 'pixi.js';
import type { Node2D } from '../../../../engine/flat/Node2D.ts';
import { registerScript } from '../../../../engine/script/registry.ts';
import { Script } from '../../../../engine/script/Script.ts';

const RADIUS = 322;
const SHADE = { color: '#1C2755', alpha: 0.82 };

/** Darkens its node's area, but for the round lens in the middle. */
export class LensShade extends Script<Node2D> {
  override onAwake(): void {
    const { width, height } = this.owner;
    const shade = new Graphics();
    shade.rect(0, 0, width, height).fill(SHADE);
    shade.circle(width / 2, height / 2, RADIUS).cut();
    this.owner.addChild(shade);
  }
}

registerScript('LensShade', LensShade);
