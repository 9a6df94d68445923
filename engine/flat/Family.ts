import { Container } from 'pixi.js';
import { childNamed, findNode } from '../script/find.ts';
import type { Node2D } from './Node2D.ts';
import type { PartPath } from './names.ts';

/**
 * A parent whose children are found by name, by path and by their place in the layout. What a node draws
 * itself also lies among PixiJS's `children`, at their front, but is no child to those who ask here.
 */
export abstract class Family extends Container {
  /** How many PixiJS objects at the front of `children` are this node's own drawing. */
  private parts = 0;

  override get name(): string {
    return this.label ?? '';
  }
  override set name(name: string) {
    this.label = name;
  }

  /** The direct child of that name. */
  child(name: PartPath): Node2D | undefined {
    return childNamed<Container>(this, name) as Node2D | undefined;
  }

  /** The nearest node of that name below this one, level by level. */
  find(name: PartPath): Node2D | undefined {
    return findNode<Container>(this, name) as Node2D | undefined;
  }

  /** The child at a place in the layout's order. */
  childAt(index: number): Node2D | undefined {
    return index < 0 ? undefined : (this.children[this.parts + index] as Node2D | undefined);
  }

  get childCount(): number {
    return this.children.length - this.parts;
  }

  /** The node at a path like `btn_men/title`. It throws when there is none of that kind. */
  part<Kind extends Node2D>(path: PartPath, kind: abstract new (...given: never[]) => Kind): Kind {
    const node = this.at(path);
    if (node instanceof kind) return node;
    throw new Error(`"${this.name}" has no ${kind.name} "${path}"`);
  }

  /** The node at a path of names; the empty path is this node. */
  at(path: PartPath): Node2D | undefined {
    const names = path === '' ? [] : path.split('/');
    return names.reduce<Family | undefined>((node, name) => node?.child(name), this) as Node2D | undefined;
  }

  override addChildAt<Child extends Container>(child: Child, index: number): Child {
    return super.addChildAt(child, Math.min(index + this.parts, this.children.length));
  }

  override getChildAt<Child extends Container>(index: number): Child {
    return super.getChildAt(index + this.parts);
  }

  override getChildIndex(child: Container): number {
    return super.getChildIndex(child) - this.parts;
  }

  override swapChildren(one: Container, other: Container): void {
    const [at, there] = [this.getChildIndex(one), this.getChildIndex(other)];
    this.setChildIndex(one, there);
    this.setChildIndex(other, at);
  }

  override removeChildren(from = 0, to = this.childCount): Container[] {
    return to > from ? super.removeChildren(from + this.parts, to + this.parts) : [];
  }

  /** Adds a PixiJS object that is this node's own drawing, below its children. */
  protected addPart(part: Container): void {
    part.zIndex = Number.NEGATIVE_INFINITY;
    super.addChildAt(part, this.parts);
    this.parts++;
  }

  protected removePart(part: Container): void {
    this.removeChild(part);
    this.parts--;
  }
}
