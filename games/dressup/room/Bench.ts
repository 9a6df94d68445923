import type { Object3D, Texture } from 'three';
import type { Dispatcher } from '../../../engine/Dispatcher.ts';
import type { World } from '../../../engine/world/World.ts';
import type { ToolName } from '../paint/rules.ts';

/** What a bench tells. */
export interface BenchEvents {
  /** Enough is painted. */
  covered: [];
  /** How far the pattern is: beyond 1 it is done. */
  progress: [share: number];
  /**
   * Where the garment is still bare in front, as a height of the world and a way to the right of its axis, while the
   * player gets no further; else null.
   */
  bare: [height: number | null, aside?: number];
  /** Which tool works, or none. */
  works: [tool: ToolName | null];
}

/** Where the garment is painted. Points are those of the stage. */
export interface Bench extends Dispatcher<BenchEvents> {
  /** The heights of the world between which a finger finds all cloth in front, as soon as a tool is chosen. */
  readonly clothEnds: readonly [upper: number, lower: number];
  /** Hands over the finished picture, which the customer wears until the next one is done. */
  takeLook(): Texture;
  /** Hangs the tools aside, where nobody sees them. */
  putAway(): void;
  /** Takes up a white garment that hangs on the stand. */
  begin(cloth: Object3D, modelId: number): void;
  colorCloth(id: number): void;
  brushCloth(id: number): void;
  /** Whether a finger there is on the garment, or on the tool that waits beside it. */
  touched(x: number, y: number): boolean;
  press(x: number, y: number): void;
  /** A finger that was down before the tool came to hand takes it up now. */
  move(x: number, y: number, touches: number): void;
  release(): void;
  /** Paints for one tick. */
  updateGame(): void;
  /** Puts on what the player has left out, and turns the front to him. */
  onSPRAYComplete(): Promise<void>;
  onBRUSHComplete(): Promise<void>;
}

/** What a bench is set up with: the room, and the node in it that carries the garment. */
export interface BenchPlace {
  world: World;
  hanger: Object3D;
}
