/**
 * What a 3D file says beyond glTF. Scenes (`.ls`) and prefabs (`.lh`) are glTF binary; each node may
 * carry these settings in its `extras`. Art sources write them, the loader reads them.
 */
export type Triple = [number, number, number];

export interface NodeExtras {
  /** Switched off until a game switches it on. */
  off?: true;
  /** A mesh that throws a shadow. With `only`, nothing else is seen of it. */
  casts?: true | 'only';
  /** Several shapes together may leave a window open. */
  collider?: ColliderExtras | ColliderExtras[];
  body?: BodyExtras;
  /** Scripts by their registered name, with the values of their fields. */
  scripts?: { is: string; with?: Record<string, unknown> }[];
  animator?: AnimatorExtras;
  particles?: ParticleExtras;
  trail?: TrailExtras;
  camera?: CameraExtras;
  light?: LightExtras;
  /**
   * A copy of a node of another prefab, behind the node's own children: many files share one model. In
   * `box/lid`, the lid is a child of the box.
   */
  shows?: { file: string; node: string };
}

/** A shape that bodies meet; `mesh` takes the triangles of the node's own meshes. */
export interface ColliderExtras {
  shape: 'box' | 'ball' | 'capsule' | 'mesh';
  /** Box: full width, height, depth. Ball: diameter first. Capsule: diameter, whole height. */
  size?: Triple;
  /** Middle of the shape, in the node's own space. */
  at?: Triple;
  /** Lets bodies through and reports who enters and leaves. */
  trigger?: true;
  /** Goes about by itself and meets also what only stands there; walkers do so anyway. */
  moves?: true;
}

/** How a rigid body begins; what is left out is as in `Body`. */
export interface BodyExtras {
  /** Moved by its game alone; it pushes others and is never pushed. */
  kinematic?: true;
  mass?: number;
  linearDamping?: number;
  angularDamping?: number;
  friction?: number;
  bounce?: number;
}

/** Clips may lie in a file of their own that many models share; bones are matched by name. */
export interface AnimatorExtras {
  /** Path of the file with the clips; without it, the clips of this file. */
  clips?: string;
  /** Played at once when the node wakes. */
  first?: string;
  /** A state is a clip with its settings; clips without an entry loop at speed 1. */
  states?: Record<string, { clip?: string; loop?: boolean; speed?: number }>;
  /** Seconds in which one state passes into the next. */
  blend?: number;
  /** It comes into view by its own moves: others rest while nobody sees them. */
  comesIn?: true;
}

/** A small fountain of pictures or shapes; times in seconds, lengths in world units. */
export interface ParticleExtras {
  /** How many a second; 0 for a burst alone. */
  rate: number;
  burst?: number;
  /** How long it gives off new ones; endless when absent. */
  lasts?: number;
  life: [number, number];
  speed: [number, number];
  /** Direction in the node's own space, and how far (degrees) they may stray from it. */
  towards: Triple;
  spread: number;
  /** Size at birth and at the end. */
  size: [number, number];
  /** sRGB hex colours; each particle takes one. */
  colors: string[];
  /** Opacity at birth and at the end. */
  alpha: [number, number];
  gravity?: number;
  /** Where they are born: a box round the node. */
  from?: Triple;
  /**
   * `ball`: soft shaded ball; `dot`: flat soft disc; `strip`: paper strip that turns; `streak`: line along the way;
   * `star`: a light with four rays that grows and goes.
   */
  look: 'ball' | 'dot' | 'strip' | 'streak' | 'star';
  /** Particles stay where they were born while the node moves on. */
  stays?: boolean;
  glow?: boolean;
}

/** A ribbon behind a moving node. */
export interface TrailExtras {
  /** Seconds that a point of the ribbon lasts. */
  time: number;
  width: number;
  /** sRGB hex colours along the ribbon, newest first. */
  colors: string[];
  /** The colours lie side by side as stripes instead. */
  striped?: boolean;
  alpha?: number;
  /** Share of the ribbon, from its end, that fades out. */
  fades?: number;
}

export interface CameraExtras {
  /** Vertical field of view in degrees. */
  fov: number;
  near: number;
  far: number;
}

export interface LightExtras {
  color: string;
  intensity: number;
  shadow?: boolean;
}

/** Settings of a material, in its `extras`. */
export interface MaterialExtras {
  /** Fog doesn't reach what is farther than anything, such as clouds. */
  fog?: false;
}

/** Settings of a whole scene, in the `extras` of the glTF scene. */
export interface SceneExtras {
  ambient?: { sky: string; ground: string; intensity: number };
  fog?: { color: string; near: number; far: number };
}
