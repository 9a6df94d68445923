import { patch } from '../../../engine/world/patch.ts';
import { toyKind } from '../../../engine/world/toy.ts';
import { LacquerMaterial } from './LacquerMaterial.ts';
import type { SalonShader } from './SalonMaterial.ts';

/** How far the left and the right side of the nails are filed. */
export const filed = { left: { value: 0 }, right: { value: 0 } };

/**
 * A nail that is being filed: each point knows by `uv1` where it was when the tip was raw and square. From
 * there it goes to its place, and stays on the domed plate.
 */
export class FiledMaterial extends LacquerMaterial {
  override onBeforeCompile(shader: SalonShader): void {
    super.onBeforeCompile(shader);
    Object.assign(shader.uniforms, { filedLeft: filed.left, filedRight: filed.right });
    shader.vertexShader = patch(shader.vertexShader, {
      'varying vec2 vNail;': `
        attribute vec2 uv1;
        uniform float filedLeft, filedRight;
        ${PLATE}
        varying vec2 vNail;`,
      '#include <begin_vertex>': /* glsl */ `
        vec2 shaped = vec2( position.x, - position.z );
        vec2 at = mix( uv1, shaped, mix( filedLeft, filedRight, smoothstep( -0.12, 0.12, shaped.x ) ) );
        vec3 transformed = vec3( at.x, position.y + plateHeight( at ) - plateHeight( shaped ), - at.y );
        vNail += ( at - shaped ) * vec2( 0.3965, - 0.3568 );`,
    });
  }

  override customProgramCacheKey(): string {
    return 'filed';
  }
}

const PLATE = /* glsl */ `
  float plateHeight( vec2 at ) {
    float along = at.y / 2.424;
    float root = max( 0.0, 0.16 - along );
    float tip = max( 0.0, along - 0.35 );
    return sqrt( max( 0.02, 0.4356 - at.x * at.x ) ) - 0.66 - 0.9 * root * root - 0.13 * tip * tip;
  }`;

toyKind('filed', (look) => new FiledMaterial(look));
