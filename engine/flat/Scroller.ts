import { Glide } from './Glide.ts';
import { Node2D } from './Node2D.ts';

/** A window on content that is longer than itself, moved by touch with swing and bounce. */
export class Scroller extends Node2D {
  /** What is moved: put children here. Its size is how far there is to scroll. */
  readonly content = new Node2D();
  sideways = false;
  private readonly glide: Glide;

  constructor() {
    super();
    this.clip = true;
    this.touch = 'solid';
    this.addPart(this.content);
    this.glide = new Glide(this, {
      sideways: () => this.sideways,
      range: () =>
        Math.max(0, this.sideways ? this.content.width - this.width : this.content.height - this.height),
      moved: () =>
        this.content.position.set(this.sideways ? -this.scroll : 0, this.sideways ? 0 : -this.scroll),
    });
  }

  /** How far it is scrolled, in design units. */
  get scroll(): number {
    return this.glide.at;
  }
  set scroll(scroll: number) {
    this.glide.goTo(scroll, false);
  }

  /** Makes the content as large as what lies in it, after that has changed. */
  measure(): void {
    const children = this.content.children.filter((child) => child instanceof Node2D);
    this.content.resize(
      Math.max(0, ...children.map(({ x, width }) => x + width)),
      Math.max(0, ...children.map(({ y, height }) => y + height)),
    );
  }

  scrollTo(scroll: number, gently = false): void {
    this.glide.goTo(scroll, gently);
  }
}
