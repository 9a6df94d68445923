/*
 * Scatters points over a dome of directions, anew for each instance, and lets the shaders give
 * each its own size, brightness and pace. Only `time` changes afterwards.
 */
import { BufferGeometry, Float32BufferAttribute, Points, ShaderMaterial } from 'three';

const COUNT = 260;

/** Stars that twinkle a little, as far away as the sky. */
export class Stars extends Points<BufferGeometry, ShaderMaterial> {
  constructor() {
    const towards = Array.from({ length: COUNT }, () => {
      const round = Math.random() * Math.PI * 2;
      // Height as an angle, from 0.06 to 1.26 radians: about 3 to 72 degrees, so none lie on the
      // horizon or straight above. The result has length 1.
      const up = 0.06 + Math.random() * 1.2;
      return [Math.cos(up) * Math.cos(round), Math.sin(up), Math.cos(up) * Math.sin(round)];
    });
    super(
      new BufferGeometry().setAttribute('position', new Float32BufferAttribute(towards.flat(), 3)),
      new ShaderMaterial({
        uniforms: { time: { value: 0 } },
        vertexShader: VERTEX,
        fragmentShader: FRAGMENT,
        transparent: true,
        depthTest: false,
        depthWrite: false,
      }),
    );
    this.name = 'stars';
    // Over the sky, behind everything else.
    this.renderOrder = -9;
    // The bounds lie round the origin, but the stars go with the camera.
    this.frustumCulled = false;
  }

  set time(time: number) {
    this.material.uniforms.time!.value = time;
  }
}

/**
 * `mat3` drops the camera's place and keeps its turn, so no star comes nearer. `own` is a fixed
 * number from 0 to 1 for each star: at 0 it stays at 0.4, near 1 it swings between 0.7 and 1.
 */
const VERTEX = /* glsl */ `
  uniform float time;
  varying float bright;
  void main() {
    float own = fract( position.x * 137.0 + position.z * 71.0 );
    bright = 0.4 + 0.6 * own * ( 0.75 + 0.25 * sin( time * ( 1.0 + 2.0 * own ) + own * 40.0 ) );
    gl_Position = projectionMatrix * vec4( mat3( viewMatrix ) * position, 1.0 );
    gl_PointSize = 2.5 + 2.5 * own;
  }`;

const FRAGMENT = /* glsl */ `
  varying float bright;
  void main() {
    float away = length( gl_PointCoord - 0.5 ) * 2.0;
    gl_FragColor = vec4( vec3( 1.0 ), bright * ( 1.0 - smoothstep( 0.2, 1.0, away ) ) );
  }`;
