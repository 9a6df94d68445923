import { Group, type Object3D, PerspectiveCamera } from 'three';
import type { Holder } from '../../../engine/flat/Holder.ts';
import { endLife, getScript, setActive } from '../../../engine/script/life.ts';
import { Animator } from '../../../engine/world/Animator.ts';
import { Preview } from '../../../engine/world/Preview.ts';
import type { World } from '../../../engine/world/World.ts';
import { crownOf, fetchModel } from '../runner/outfit.ts';

/** Each slot has a place of its own, far from the others. */
const FIRST_PLACE = 1000;
const BETWEEN = 10;
const EYE = { y: 0.25, z: 0.47 };
/** Degrees; frames a runner who stands half a unit before the camera. */
const VIEW = 60;

export interface Pose {
  z: number;
  scale: number;
  /** Degrees; 180 shows his back. */
  turned?: number;
}

/** A camera of its own with one runner before it, shown inside a screen. */
export class Slot {
  /** The model asked for last. */
  PlayerName = '';
  model: Object3D | undefined;

  private readonly preview: Preview;
  private readonly wrapper = new Group();
  private readonly models = new Map<string, Object3D>();

  constructor(
    readonly ID: number,
    world: World,
    holder: Holder,
    private readonly pose: Pose,
  ) {
    const x = FIRST_PLACE + BETWEEN * ID;
    const camera = new PerspectiveCamera(VIEW, holder.width / holder.height, 0.3, 1000);
    camera.position.set(x, EYE.y, EYE.z);
    this.wrapper.position.set(x, 0, 0);
    world.add(camera, this.wrapper);
    this.preview = new Preview(camera, world, holder.width, holder.height);
  }

  get animator(): Animator | undefined {
    return this.model && getScript(this.model, Animator);
  }

  /** Shows a model in a holder. Answers it when it stands there, unless another was asked for meanwhile. */
  async show(name: string, holder: Holder): Promise<Object3D | undefined> {
    this.PlayerName = name;
    this.switch(true);
    this.fill(holder);
    const model = this.models.get(name) ?? (await fetchModel(name));
    if (!model) return undefined;
    this.keep(name, model);
    if (this.PlayerName !== name) return undefined;
    this.model = this.models.get(name)!;
    for (const [other, each] of this.models) setActive(each, other === name);
    return this.model;
  }

  switch(on: boolean): void {
    this.preview.active = on;
    setActive(this.wrapper, on);
  }

  scale(scale: number): void {
    for (const model of this.models.values()) model.scale.setScalar(scale);
  }

  private keep(name: string, model: Object3D): void {
    const known = this.models.get(name);
    if (known === model) return;
    if (known) {
      endLife(model);
      return;
    }
    const { z, scale, turned = 0 } = this.pose;
    model.position.set(0, 0, z);
    model.rotation.y = (turned * Math.PI) / 180;
    model.scale.setScalar(scale);
    const crown = crownOf(model);
    if (crown) setActive(crown, false);
    setActive(model, false);
    this.wrapper.add(model);
    this.models.set(name, model);
  }

  private fill(holder: Holder): void {
    const { picture } = this.preview;
    picture.resize(holder.width, holder.height);
    if (holder.content !== picture) holder.content = picture;
  }
}
