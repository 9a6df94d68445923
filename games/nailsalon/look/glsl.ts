/** A soft lamp with round corners, at `p` in its own measures: 1 inside, fading over its edge. */
export const LAMP = /* glsl */ `
  float lamp( vec2 p, vec2 half_, float soft ) {
    vec2 far = abs( p ) - half_;
    return smoothstep( soft, -0.03, length( max( far, 0.0 ) ) + min( max( far.x, far.y ), 0.0 ) );
  }`;

/** What a clear coat mirrors: the way of the light in the world, and how flat the coat is seen. */
export const MIRROR = /* glsl */ `
  vec3 toEye = normalize( vViewPosition );
  vec3 mirrored = ( vec4( reflect( -toEye, normal ), 0.0 ) * viewMatrix ).xyz;
  vec2 sky = mirrored.xz / max( 0.12, mirrored.y );
  float flat_ = pow( 1.0 - saturate( dot( toEye, normal ) ), 3.0 );`;
