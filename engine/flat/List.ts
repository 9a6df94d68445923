import type { PointData } from 'pixi.js';
import { addScript } from '../script/life.ts';
import { Script } from '../script/Script.ts';
import { type Cell, flow } from './flow.ts';
import { Glide } from './Glide.ts';
import { Node2D } from './Node2D.ts';
import type { Panel } from './Panel.ts';
import type { Slice } from './skins.ts';

/** Items a little outside are ready before they are seen. */
const MARGIN = 120;

/** The place of an item, and the item itself while it is there. */
interface Entry extends Cell {
  kind: string;
  item: Panel | null;
}

/**
 * Items one after the other, in rows where there is room, scrolled by touch. Either `count` items that
 * `render` fills, of which only those in sight exist; or items that code takes one by one with `take`.
 */
export class List extends Node2D {
  /** Component of the items, unless `kindOf` names one for each. */
  item = '';
  /** Component of each item, for lists with sections. */
  kindOf: ((index: number) => string) | null = null;
  /**
   * Fills an item. It runs again on the same item when that comes to serve another index; what the item
   * did on a tap is forgotten before.
   */
  render: ((index: number, item: Panel) => void) | null = null;
  /** Hears taps on items. */
  onPick: ((item: Panel, index: number) => void) | null = null;
  /** Makes an item; the layout's package does so unless set otherwise. */
  make: ((component: string) => Panel) | null = null;
  gap: [across: number, down: number] = [0, 0];
  inset: Slice = [0, 0, 0, 0];
  sideways = false;

  private readonly content = new Node2D();
  private readonly glide: Glide;
  private readonly pool = new Map<string, Panel[]>();
  private entries: Entry[] = [];
  private length = 0;
  /** Whether items come and go with the scrolling, or stay until `clear`. */
  private onDemand = false;

  constructor() {
    super();
    this.clip = true;
    this.touch = 'solid';
    this.addPart(this.content);
    this.glide = new Glide(this, {
      sideways: () => this.sideways,
      range: () => this.range,
      moved: () => this.show(),
    });
    addScript(this, PoolKeeper, { pool: this.pool });
  }

  /** How many items there are. Setting it fills them all again. */
  get count(): number {
    return this.entries.length;
  }
  set count(count: number) {
    this.empty();
    this.onDemand = true;
    this.entries = Array.from({ length: count }, (_, index) => {
      const kind = this.kindOf?.(index) ?? this.item;
      return { kind, item: null, x: 0, y: 0, ...this.sizeOf(kind) };
    });
    this.arrange();
  }

  /** How far the list is scrolled, in design units. */
  get scroll(): number {
    return this.glide.at;
  }
  set scroll(scroll: number) {
    this.glide.goTo(scroll, false);
  }

  /** How far it can be scrolled; 0 when everything is in sight. */
  get range(): number {
    return Math.max(0, this.length - (this.sideways ? this.width : this.height));
  }

  /** The items that exist now, in their order. */
  get items(): Panel[] {
    return this.entries.flatMap(({ item }) => item ?? []);
  }

  /** Which item lies under a point of the stage; -1 where none does. */
  indexAt(point: PointData): number {
    return this.entries.findIndex(({ item }) => item?.visible && item.covers(point));
  }

  /** Adds an item of that component at the end, from the pool where it can. */
  take(component = this.item): Panel {
    if (this.onDemand) this.clear();
    const item = this.draw(component);
    this.entries.push({ kind: component, item, x: 0, y: 0, width: item.width, height: item.height });
    this.content.addChild(item);
    this.arrange();
    return item;
  }

  /** Puts all items back into the pool and goes to the beginning. */
  clear(): void {
    this.empty();
    this.onDemand = false;
    this.arrange();
    this.scroll = 0;
  }

  /** Fills the items in sight once more. */
  refresh(): void {
    this.entries.forEach((entry, index) => {
      if (entry.item && this.onDemand) this.fill(entry.item, index);
    });
  }

  /** Scrolls until that item stands at the beginning of the list: at once, gently, or evenly in so many ms. */
  scrollTo(index: number, gently: boolean | number = false): void {
    const entry = this.entries[index];
    if (entry) this.glide.goTo(this.sideways ? entry.x - this.inset[3] : entry.y - this.inset[0], gently);
  }

  protected override onResize(): void {
    super.onResize();
    this.arrange();
  }

  private empty(): void {
    for (const entry of this.entries) this.putBack(entry);
    this.entries = [];
  }

  private arrange(): void {
    const { gap, inset, sideways } = this;
    this.length = flow(this.entries, { room: sideways ? this.height : this.width, gap, inset, sideways });
    this.glide.at = Math.min(this.glide.at, this.range);
    this.show();
  }

  private show(): void {
    const { scroll, sideways } = this;
    this.content.position.set(sideways ? -scroll : 0, sideways ? 0 : -scroll);
    const end = scroll + (sideways ? this.width : this.height) + MARGIN;
    this.entries.forEach((entry, index) => {
      const [from, long] = sideways ? [entry.x, entry.width] : [entry.y, entry.height];
      const seen = from < end && from + long > scroll - MARGIN;
      if (this.onDemand && !seen) this.putBack(entry);
      else if (this.onDemand && !entry.item) {
        entry.item = this.content.addChild(this.draw(entry.kind));
        this.fill(entry.item, index);
      }
      if (!entry.item) return;
      entry.item.position.set(entry.x + entry.item.pivot.x, entry.y + entry.item.pivot.y);
      entry.item.culled = !seen;
    });
  }

  private fill(item: Panel, index: number): void {
    this.forgetTaps(item);
    this.render?.(index, item);
  }

  private sizeOf(kind: string): { width: number; height: number } {
    const item = this.draw(kind);
    this.pool.get(kind)!.push(item);
    return { width: item.width, height: item.height };
  }

  private draw(kind: string): Panel {
    if (!this.pool.has(kind)) this.pool.set(kind, []);
    const pooled = this.pool.get(kind)!.pop();
    if (pooled) return pooled;
    if (!this.make) throw new Error(`The list "${this.name}" does not know how to make "${kind}"`);
    const item = this.make(kind);
    this.forgetTaps(item);
    return item;
  }

  private putBack(entry: Entry): void {
    if (!entry.item) return;
    this.content.removeChild(entry.item);
    this.forgetTaps(entry.item);
    this.pool.get(entry.kind)!.push(entry.item);
    entry.item = null;
  }

  /** Items are used again, so what one did on a tap must not stay; only the list's own `onPick` does. */
  private forgetTaps(item: Panel): void {
    const nodes: Node2D[] = [item];
    for (const node of nodes) {
      node.removeAllListeners('pointertap');
      for (const child of node.children) if (child instanceof Node2D) nodes.push(child);
    }
    item.onTap(this, () => {
      const index = this.entries.findIndex((entry) => entry.item === item);
      if (index >= 0) this.onPick?.(item, index);
    });
  }
}

/** Items that wait in the pool end with their list. */
class PoolKeeper extends Script<List> {
  declare pool: Map<string, Panel[]>;

  override onDestroy(): void {
    for (const items of this.pool.values()) for (const item of items) item.destroy();
  }
}
