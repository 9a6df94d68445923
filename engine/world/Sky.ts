import { BackSide, Color, Mesh, ShaderMaterial, SphereGeometry } from 'three';

interface SkyLook {
  /** Colour at the horizon. With the fog's colour, far things melt into it. */
  horizon: Color;
  /** Colour a little above it. */
  above: Color;
  /** A band of light just over the horizon. */
  glow?: Color;
  /** 0 to 1. */
  glowStrength?: number;
  /** How high it reaches, in degrees. */
  glowHeight?: number;
}

/**
 * A sky dome: the sky behind everything, wherever the camera is. It keeps the colours that it is given: change them,
 * and it changes with them.
 */
export class Sky extends Mesh<SphereGeometry, ShaderMaterial> {
  constructor({
    horizon,
    above,
    glow = new Color(),
    glowStrength = 0,
    glowHeight = 7,
  }: SkyLook = DEFAULT_LOOK) {
    super(
      new SphereGeometry(1, 24, 16),
      new ShaderMaterial({
        uniforms: {
          horizon: { value: horizon },
          above: { value: above },
          glow: { value: glow },
          glowStrength: { value: glowStrength },
          glowHeight: { value: glowHeight },
        },
        vertexShader: VERTEX,
        fragmentShader: FRAGMENT,
        side: BackSide,
        depthTest: false,
        depthWrite: false,
      }),
    );
    this.name = 'sky';
    this.renderOrder = -10;
    this.frustumCulled = false;
  }

  /** Called when it ends. */
  override dispose(): void {
    super.dispose();
    this.material.dispose();
  }

  get glowStrength(): number {
    return this.material.uniforms.glowStrength!.value;
  }
  set glowStrength(strength: number) {
    this.material.uniforms.glowStrength!.value = strength;
  }
}

const DEFAULT_LOOK: SkyLook = { horizon: new Color('#9fdcff'), above: new Color('#4a9dff') };

const VERTEX = /* glsl */ `
  varying vec3 vTowards;
  void main() {
    vTowards = position;
    gl_Position = projectionMatrix * vec4( mat3( viewMatrix ) * position, 1.0 );
  }`;

/** Most of what a camera on the ground sees of the sky lies low, so the colours change there. */
const FRAGMENT = /* glsl */ `
  uniform vec3 horizon, above, glow;
  uniform float glowStrength, glowHeight;
  varying vec3 vTowards;

  void main() {
    float height = degrees( asin( normalize( vTowards ).y ) );
    vec3 color = mix( horizon, above, smoothstep( -0.5, 9.0, height ) );
    color = mix( color, mix( above, horizon, 0.35 ), smoothstep( 14.0, 60.0, height ) );
    float over = max( height - 2.5, 0.0 ) / glowHeight;
    color = mix( color, glow, glowStrength * smoothstep( -0.5, 2.5, height ) * exp( -over * over ) );
    gl_FragColor = vec4( color, 1.0 );
    #include <colorspace_fragment>
    // Wide soft colours show steps on a screen; a grain finer than one step hides them.
    gl_FragColor.rgb += ( fract( sin( dot( gl_FragCoord.xy, vec2( 12.99, 78.23 ) ) ) * 43758.5 ) - 0.5 ) / 255.0;
  }`;
