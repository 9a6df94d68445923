import type { Object3D, Texture } from 'three';
import type { Dispatcher } from '../../../engine/Dispatcher.ts';
import type { World } from '../../../engine/world/World.ts';
import type { ToolName } from '../paint/rules.ts';

/** What a bench tells: enough is covered; how far the pattern is (0 to 1); which tool works, or none. */
export interface BenchEvents {
  covered: [];
  progress: [share: number];
  works: [tool: ToolName | null];
}

/** Where the garment is painted. Points are those of the stage. */
export interface Bench extends Dispatcher<BenchEvents> {
  /** Hands over the finished picture, which the customer wears until the next one is done. */
  takeLook(): Texture;
  /** Takes up a white garment that hangs on the stand. */
  begin(cloth: Object3D, modelId: number): void;
  colorCloth(id: number): void;
  brushCloth(id: number): void;
  press(x: number, y: number): void;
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
