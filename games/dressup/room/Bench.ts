import type { Object3D, Texture } from 'three';
import type { Dispatcher } from '../../../engine/Dispatcher.ts';
import type { World } from '../../../engine/world/World.ts';

/** Where the garment is painted. Points are those of the stage. */
export interface Bench extends Dispatcher<{ covered: []; progress: [share: number] }> {
  /** The finished picture, which the figure wears. */
  readonly endTexture: Texture;
  /** Takes up a white garment that hangs on the stand. */
  begin(cloth: Object3D, modelId: number): void;
  chooseColour(id: number): void;
  choosePattern(id: number): void;
  press(x: number, y: number): void;
  move(x: number, y: number, touches: number): void;
  release(): void;
  /** Paints for one tick. */
  update(): void;
  /** Puts on what the player has left out, and turns the front to him. */
  finishSpray(): Promise<void>;
  finishRoller(): Promise<void>;
}

/** What a bench is set up with: the room, and the node in it that carries the garment. */
export interface BenchPlace {
  world: World;
  hanger: Object3D;
}
