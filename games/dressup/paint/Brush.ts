import type { Object3D, Texture } from 'three';
import { partOf } from '../room/parts.ts';
import { dress, Tool } from './Tool.ts';

/** The paint roller. It shows what it will leave behind. */
export class Brush extends Tool {
  declare drum: Object3D;

  override onAwake(): void {
    this.carry('shuazi');
    this.drum = partOf(this.body, 'shuazi 1');
  }

  setTexture(texture: Texture): void {
    dress(this.drum, texture);
  }
}
