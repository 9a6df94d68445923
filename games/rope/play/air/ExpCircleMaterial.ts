import { Color, DoubleSide, ShaderMaterial, type Vector3 } from 'three';

/** The inside of a warning mark: white, and filled from its foot as time runs out. */
export class ExpCircleMaterial extends ShaderMaterial {
  constructor() {
    super({
      name: 'ExpCircleShader',
      side: DoubleSide,
      uniforms: {
        u_Color: { value: new Color(1, 0, 0) },
        u_Value: { value: 0 },
        u_MaxRadius: { value: 1 },
        u_MinRadius: { value: 0 },
      },
      vertexShader: /* glsl */ `
        varying vec2 v_Texcoord;
        void main() {
          v_Texcoord = uv;
          gl_Position = projectionMatrix * modelViewMatrix * vec4( position, 1.0 );
        }`,
      fragmentShader: /* glsl */ `
        uniform vec3 u_Color;
        uniform float u_Value;
        varying vec2 v_Texcoord;
        void main() {
          gl_FragColor = vec4( 1.0 - v_Texcoord.y < u_Value ? u_Color : vec3( 1.0 ), 1.0 );
          #include <colorspace_fragment>
        }`,
    });
  }

  /** Red, green and blue of the filling. */
  set Color({ x, y, z }: Vector3) {
    (this.uniforms.u_Color!.value as Color).setRGB(x, y, z);
  }

  /** For shaders that draw a ring instead: its outer and inner edge. Pledged. */
  set MaxRadius(radius: number) {
    this.uniforms.u_MaxRadius!.value = radius;
  }
  /** Pledged. */
  set MinRadius(radius: number) {
    this.uniforms.u_MinRadius!.value = radius;
  }

  /** How much is filled, from 0 to 1. */
  set Value(share: number) {
    this.uniforms.u_Value!.value = share;
  }
}
