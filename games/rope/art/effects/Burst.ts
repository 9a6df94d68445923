import {
  AnimationClip,
  Bone,
  Euler,
  type Group,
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

/**
 * An effect of many pieces that each go their own way, in one mesh. It plays once; in the end every piece
 * has shrunk to nothing.
 */
export class Burst {
  private readonly shape = new Shape();
  private readonly pieces: Piece[] = [];

  /** `moments` are the seconds at which the pieces' ways are written down. */
  constructor(
    private readonly name: string,
    private readonly moments: number[],
    /** How far the place of the effect lies above the ground that its pieces are measured from. */
    private readonly above = 0,
  ) {}

  /** Draws a piece round its own middle, and says what becomes of it. */
  piece(draw: (shape: Shape) => void, way: Piece['way']): void {
    const bone = new Bone();
    bone.name = `piece ${this.pieces.length}`;
    this.shape.skin = this.pieces.length;
    this.pieces.push({ bone, way });
    draw(this.shape);
  }

  make(): Prefab {
    const bones = this.pieces.map(({ bone }) => bone);
    const mesh = new SkinnedMesh(this.shape.geometry(), SIGN);
    mesh.name = 'pieces';
    mesh.bind(new Skeleton(bones), new Matrix4());
    const root: Group = withExtras(
      node(this.name, [0, 0, 0], node('ground', [0, -this.above, 0], mesh, ...bones)),
      {
        animator: { first: 'Play', states: { Play: { loop: false } } },
      },
    );
    for (const { bone, way } of this.pieces) {
      const { at, size } = way(0);
      bone.position.set(...at);
      bone.scale.setScalar(Math.max(size, NOTHING));
    }
    return {
      root,
      clips: [
        new AnimationClip(
          'Play',
          -1,
          this.pieces.flatMap((piece) => this.tracksOf(piece)),
        ),
      ],
    };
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
