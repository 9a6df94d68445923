import { patch } from '../../../engine/world/patch.ts';
import { GROUND, ToyMaterial, toyKind } from '../../../engine/world/toy.ts';
import { INK_NAMES, mixInks, runLight } from './inks.ts';
import { LOOKS, type Paint } from './looks.ts';

const inks = { value: mixInks(LOOKS[0]!.paint) };

/**
 * What the course is made of. Where the fourth part of a vertex's colour is the number of an ink, the
 * ink is shown in its place: so a whole course changes its colours at once.
 */
class CourseMaterial extends ToyMaterial {
  override onBeforeCompile(shader: Parameters<ToyMaterial['onBeforeCompile']>[0]): void {
    super.onBeforeCompile(shader);
    shader.uniforms.inks = inks;
    shader.vertexShader = `uniform vec3 inks[ ${INK_NAMES.length} ];\n${patch(shader.vertexShader, {
      '#include <color_vertex>': `#include <color_vertex>
      int ink = int( color.a * 255.0 + 0.5 );
      if ( ink < ${INK_NAMES.length} ) vColor.rgb = inks[ ink ];`,
    })}`;
  }

  override customProgramCacheKey(): string {
    return 'course';
  }
}

toyKind('course', (look) => new CourseMaterial(GROUND, look));

export function paintCourse(paint: Paint): void {
  mixInks(paint).forEach((color, at) => {
    inks.value[at]!.copy(color);
  });
}

export const lightStrips = (seconds: number): void => runLight(inks.value, seconds);
