import { Color, ShaderMaterial } from 'three';

/** What clouds are made of: a colour above and one below, passed into each other by the grey of the vertices. */
export class CloudMaterial extends ShaderMaterial {
  readonly top = new Color();
  readonly foot = new Color();

  constructor() {
    super({ vertexShader: VERTEX, fragmentShader: FRAGMENT });
    this.uniforms = { top: { value: this.top }, foot: { value: this.foot } };
  }
}

const VERTEX = /* glsl */ `
  attribute vec4 color;
  varying float lit;
  void main() {
    lit = color.r;
    gl_Position = projectionMatrix * modelViewMatrix * vec4( position, 1.0 );
  }`;

const FRAGMENT = /* glsl */ `
  uniform vec3 top, foot;
  varying float lit;
  void main() {
    gl_FragColor = vec4( mix( foot, top, lit ), 1.0 );
    #include <colorspace_fragment>
  }`;
