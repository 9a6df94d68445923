import { Group, type Object3D, PerspectiveCamera } from 'three';
import type { Holder } from '../flat/Holder.ts';
import { endLife, setActive } from '../script/life.ts';
import { Preview } from './Preview.ts';
import type { World } from './World.ts';

/** Each slot has a place of its own in its world, far from the others. */
const FIRST_PLACE = 1000;
const BETWEEN = 10;
const [NEAR, FAR] = [0.3, 1000];

export interface SlotView {
  /** Where the camera stands, before a floor at height 0; it looks along −z. */
  eye: { y: number; z: number };
  /** Vertical degrees. */
  fov: number;
}

/**
 * One model at a time before a camera of its own, live inside a screen: what a shop or a prize shows.
 * The `number` keeps slots of a world apart; `bring` makes a model, also late or never.
 */
export class PreviewSlot {
  /** The name asked for last. */
  wanted = '';
  /** What is shown. */
  model: Object3D | undefined;

  private readonly preview: Preview;
  private readonly wrapper = new Group();
  private shown = '';

  constructor(
    number: number,
    world: World,
    holder: Holder,
    { eye, fov }: SlotView,
    private readonly bring: (name: string) => Promise<Object3D | undefined>,
  ) {
    const x = FIRST_PLACE + BETWEEN * number;
    const camera = new PerspectiveCamera(fov, holder.width / holder.height, NEAR, FAR);
    camera.position.set(x, eye.y, eye.z);
    this.wrapper.position.set(x, 0, 0);
    world.add(camera, this.wrapper);
    this.preview = new Preview(camera, world, holder.width, holder.height);
  }

  /** Shows a model in a holder. Answers it when it stands there, unless another was asked for meanwhile. */
  async show(name: string, holder: Holder): Promise<Object3D | undefined> {
    this.wanted = name;
    this.switch(true);
    this.fill(holder);
    if (this.shown !== name) {
      const model = await this.bring(name);
      if (model) this.receive(name, model);
    }
    return this.wanted === name && this.shown === name ? this.model : undefined;
  }

  /** Off, the screen keeps the last picture. */
  switch(on: boolean): void {
    this.preview.active = on;
    setActive(this.wrapper, on);
  }

  scale(scale: number): void {
    this.model?.scale.setScalar(scale);
  }

  /** Puts a model in the place of the one before, unless it is late or has come twice. */
  private receive(name: string, model: Object3D): void {
    if (this.wanted !== name || this.shown === name) {
      endLife(model);
      return;
    }
    if (this.model) endLife(this.model);
    this.wrapper.add(model);
    this.model = model;
    this.shown = name;
  }

  private fill(holder: Holder): void {
    const { picture } = this.preview;
    picture.resize(holder.width, holder.height);
    if (holder.content !== picture) holder.content = picture;
  }
}
