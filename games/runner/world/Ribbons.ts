import { type Object3D, Vector2 } from 'three';
import { registerScript } from '../../../engine/script/registry.ts';
import { Script } from '../../../engine/script/Script.ts';
import { TICK } from '../../../engine/time/Clock.ts';
import { patch } from '../../../engine/world/patch.ts';
import { GROUND, ToyMaterial, toyKind } from '../../../engine/world/toy.ts';
import { RIBBONS, ribbonPlace } from './ribbonPlaces.ts';
import { isRunner } from './shadows.ts';

/** How far each ribbon swings: forwards, and to the side. 1 is as far as a runner pushes it. */
const swings = { value: Array.from({ length: RIBBONS }, () => new Vector2()) };

/** What the ribbons of the finish are made of. Each point knows its ribbon, and how far down it hangs. */
class RibbonMaterial extends ToyMaterial {
  override onBeforeCompile(shader: Parameters<ToyMaterial['onBeforeCompile']>[0]): void {
    super.onBeforeCompile(shader);
    shader.uniforms.swings = swings;
    shader.vertexShader = `uniform vec2 swings[ ${RIBBONS} ];\n${patch(shader.vertexShader, {
      '#include <begin_vertex>': `#include <begin_vertex>
      vec2 swing = swings[ int( uv.x + 0.5 ) ];
      transformed.x += 0.45 * swing.y * uv.y;
      transformed.y += abs( swing.x ) * uv.y * ( 0.39 + 0.1 * uv.y );
      transformed.z += swing.x * pow( uv.y, 1.5 );`,
    })}`;
  }

  override customProgramCacheKey(): string {
    return 'ribbon';
  }
}

toyKind('ribbon', (look) => new RibbonMaterial({ ...GROUND, takesShadow: false }, look));

/** Whoever runs this near takes a ribbon along. */
const WIDE = 0.42;
/** How far behind the gate it slips off him, and how high it hangs at most. */
const REACH = 1.1;
const HIGH = 1.6;
/** How fast ribbons swing back, and how soon they come to rest. */
const SPRING = 26;
const DRAG = 2.4;

/** Lets the ribbons in the gate give way to runners, and swing after them. */
class Ribbons extends Script<Object3D> {
  private readonly speeds = swings.value.map(() => new Vector2());
  private time = 0;

  override onUpdate(): void {
    const seconds = TICK / 1000;
    this.time += seconds;
    const gate = this.owner.parent!;
    const runners = (gate.parent?.children ?? []).filter(
      (node) => isRunner(node) && node.visible && node.position.y - this.owner.position.y < HIGH,
    );
    swings.value.forEach((swing, nth) => {
      const speed = this.speeds[nth]!;
      const wind = 0.05 * Math.sin(this.time * 1.3 + nth * 0.7);
      speed.x += ((wind - swing.x) * SPRING - speed.x * DRAG) * seconds;
      speed.y += (-swing.y * SPRING - speed.y * DRAG) * seconds;
      swing.addScaledVector(speed, seconds);
      for (const { position } of runners) {
        const past = position.z - gate.position.z - this.owner.position.z + 0.15;
        if (past < 0 || past > REACH) continue;
        const aside = ribbonPlace(nth) - position.x;
        const push = Math.min(past, 1) * Math.exp(-((aside / WIDE) ** 2));
        if (push <= swing.x) continue;
        swing.set(push, Math.sign(aside || 1) * push);
        speed.set(0, 0);
      }
    });
  }
}

registerScript('ribbons', Ribbons);
