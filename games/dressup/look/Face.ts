import { type Material, type Mesh, MeshLambertMaterial, type Object3D, type Texture } from 'three';
import { registerScript } from '../../../engine/script/registry.ts';
import { Script } from '../../../engine/script/Script.ts';
import { CELLS, type Expression, GRID } from './expressions.ts';

/** Ticks that her eyes are shut, and between two times. */
const BLINKS = { lasts: 7, least: 110, most: 290 };

/** Her face, whichever head she has on. It blinks now and then. */
export class Face extends Script<Object3D> {
  private pictures: Texture[] = [];
  private mood: Expression = 'calm';
  /** Ticks until she blinks, or while she does. */
  private due = BLINKS.least;
  private isShut = false;

  override onAwake(): void {
    this.owner.traverse((node) => {
      const material = node.name === 'face' && (node as Mesh<never, Material>).material;
      if (material instanceof MeshLambertMaterial && material.map) this.pictures.push(material.map);
    });
  }

  /** Puts on an expression until the next one. */
  show(mood: Expression): void {
    this.mood = mood;
    this.turnTo(mood);
  }

  override onUpdate(): void {
    if (this.mood !== 'calm' || --this.due > 0) return;
    this.isShut = !this.isShut;
    const { lasts, least, most } = BLINKS;
    this.due = this.isShut ? lasts : least + Math.random() * (most - least);
    this.turnTo(this.isShut ? 'blink' : 'calm');
  }

  private turnTo(mood: Expression): void {
    const { x, y } = CELLS.find(({ expression }) => expression === mood)!;
    for (const { offset } of this.pictures) offset.set(x / GRID[0], y / GRID[1]);
  }
}

registerScript('Face', Face);
