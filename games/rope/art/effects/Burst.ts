import {
  AnimationClip,
  Bone,
  Euler,
  type Group,
  type KeyframeTrack,
  type Material,
  MathUtils,
  Matrix4,
  Quaternion,
  QuaternionKeyframeTrack,
  Skeleton,
  SkinnedMesh,
  VectorKeyframeTrack,
} from 'three';
import { node, withExtras } from '../../../../tools/art/nodes.ts';
import { type Point, Shape } from '../../../../tools/art/shape/Shape.ts';
import type { Prefab } from '../prefabs.ts';
import { SIGN } from './flat.ts';

/** Where a piece is at a moment, its size, and how it is turned (degrees). */
export interface Moment {
  at: Point;
  size: number;
  turned?: Point;
}

interface Piece {
  bone: Bone;
  way: (seconds: number) => Moment;
}

/** Many pieces that each go their own way, in one mesh. */
export class Burst {
  private readonly shape = new Shape();
  private readonly pieces: Piece[] = [];

  /**
   * `moments` are the seconds at which the pieces' ways are written down. Pieces that shine have their light
   * in their colours.
   */
  constructor(
    private readonly moments: number[],
    private readonly material: Material = SIGN,
  ) {}

  /** Draws a piece round its own middle, and says what becomes of it. */
  piece(draw: (shape: Shape) => void, way: Piece['way']): void {
    const bone = new Bone();
    bone.name = `piece ${this.pieces.length}`;
    this.shape.skin = this.pieces.length;
    this.pieces.push({ bone, way });
    draw(this.shape);
  }

  /** The pieces as they are in the beginning. */
  holder(at: Point = [0, 0, 0]): Group {
    const bones = this.pieces.map(({ bone }) => bone);
    const mesh = new SkinnedMesh(this.shape.geometry(), this.material);
    mesh.name = 'pieces';
    mesh.bind(new Skeleton(bones), new Matrix4());
    for (const { bone, way } of this.pieces) {
      const { at, size } = way(0);
      bone.position.set(...at);
      bone.scale.setScalar(Math.max(size, NOTHING));
    }
    return node('burst', at, mesh, ...bones);
  }

  /** What moves the pieces. */
  tracks(): KeyframeTrack[] {
    return this.pieces.flatMap((piece) => this.tracksOf(piece));
  }

  /** An effect that plays as soon as it is there: once, or round and round. */
  effect(name: string, at?: Point, loop = false): Prefab {
    const root = withExtras(node(name, [0, 0, 0], this.holder(at)), {
      animator: { first: 'Play', states: { Play: { loop } } },
    });
    return { root, clips: [new AnimationClip('Play', -1, this.tracks())] };
  }

  private tracksOf({ bone, way }: Piece) {
    const { moments } = this;
    const stages = moments.map(way);
    const turns = stages.flatMap(({ turned = [0, 0, 0] }) => {
      const [x, y, z] = turned.map(MathUtils.degToRad) as Point;
      return new Quaternion().setFromEuler(new Euler(x, y, z, 'YXZ')).toArray();
    });
    return [
      new VectorKeyframeTrack(
        `${bone.name}.position`,
        moments,
        stages.flatMap(({ at }) => at),
      ),
      new VectorKeyframeTrack(
        `${bone.name}.scale`,
        moments,
        stages.flatMap(({ size }) => Array(3).fill(Math.max(size, NOTHING))),
      ),
      ...(stages.some(({ turned }) => turned)
        ? [new QuaternionKeyframeTrack(`${bone.name}.quaternion`, moments, turns)]
        : []),
    ];
  }
}

/** Nothing is to be seen of a piece as small as this. */
const NOTHING = 1e-4;
