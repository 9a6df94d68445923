import type { Object3D, Texture } from 'three';
import { dress } from '../room/dress.ts';
import { partOf } from '../room/parts.ts';
import { Tool } from './Tool.ts';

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
