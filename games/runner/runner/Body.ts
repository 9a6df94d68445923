import type { Object3D } from 'three';
import { loader } from '../../../engine/load/loader.ts';
import { childNamed } from '../../../engine/script/find.ts';
import { endLife, getScript, setActive } from '../../../engine/script/life.ts';
import { Animator } from '../../../engine/world/Animator.ts';
import { makePrefab } from '../../../engine/world/prefabs.ts';
import { race } from '../race/Race.ts';
import { Global } from '../save/Global.ts';
import { OWNED } from '../save/owned.ts';
import { UnlockType } from '../tables/kinds.ts';
import { AnimType } from './AnimType.ts';
import { EFFECTS, modelFile, modelName } from './files.ts';
import { followUp } from './followUp.ts';
import { crownOf, fetchModel, hideTrails, newModel, wearSpray, wearTrail } from './outfit.ts';
import type { Player } from './Player.ts';
import { OUT_OF_STEP } from './speeds.ts';

export interface Outfit {
  spray: number;
  /** Number of the model, from 1. */
  model: number;
  trail: number;
}

/** Moves that play once, and the one that goes on; each tells when it has come to its end. */
const ONCE = [
  AnimType.jump,
  AnimType.jump2,
  AnimType.cheng,
  AnimType.slide,
  AnimType.flip,
  AnimType.jump_cheng,
  AnimType.jump_cheng2,
  AnimType.fallToRun,
  AnimType.fallToLand,
  AnimType.roll,
];
const WALL_SPEED = 1.5;
const EFFECTS_HEIGHT = 0.3;

/** What a runner looks like: his model, what he wears, and the effects round him. */
export class Body {
  /** The model that is seen now. Others he has worn wait beside it. */
  model: Object3D | undefined;
  animator: Animator | undefined;
  /** The model that was asked for last is in place. */
  ready = false;
  /** Ribbons of both hands. */
  trails: Object3D[] = [];

  private newest: Outfit | undefined;
  private readonly wired = new WeakSet<Object3D>();

  constructor(private readonly runner: Player) {}

  /** Dresses the runner. Until a new model is there he goes on in the one he has. */
  wear(outfit: Outfit, then?: () => void): void {
    this.newest = outfit;
    this.ready = false;
    const name = modelName(outfit.model);
    const known = childNamed(this.runner.owner, name);
    const ready = known ?? (loader.get(modelFile(name)) ? this.add(newModel(name)) : undefined);
    if (ready) this.show(ready, outfit);
    else if (then) this.standIn(outfit);
    then?.();
    if (ready) return;
    fetchModel(name).then((model) => {
      // Files come in any order; only the newest outfit counts.
      if (this.newest === outfit) this.arrive(model && this.add(model), outfit);
      else if (model) endLife(model);
    });
  }

  /** A model has come late, or not at all: then he keeps the one he has. */
  private arrive(model: Object3D | undefined, outfit: Outfit): void {
    const shown = model ?? this.model ?? this.anyModel();
    if (!shown) return;
    const isFirst = !this.model;
    this.show(shown, outfit);
    // Nobody saw him start with the others.
    if (isFirst && race.isOn) this.runner.startMove();
  }

  /** Nothing has come for him yet: he goes as somebody whose model is there. */
  private anyModel(): Object3D | undefined {
    const there = Array.from({ length: OWNED[UnlockType.StoreIndex].length }, (_, at) => modelName(at + 1));
    const name = there.find((name) => loader.get(modelFile(name)));
    return name === undefined ? undefined : this.add(newModel(name));
  }

  private add(model: Object3D): Object3D {
    model.position.set(0, 0, 0);
    this.runner.owner.add(model);
    return model;
  }

  /** The saved model runs for the one that is still on its way. */
  private standIn(outfit: Outfit): void {
    const saved = childNamed(this.runner.owner, modelName(Global.SkinIndex + 1));
    if (saved) this.show(saved, { ...outfit, model: Global.SkinIndex + 1, trail: Global.DanceIndex });
  }

  /** Changes him into a model, in the middle of whatever he does. */
  private show(model: Object3D, outfit: Outfit): void {
    const { runner } = this;
    const before = this.animator;
    this.putAway(model);
    setActive(model, true);
    this.model = model;
    this.animator = getScript(model, Animator);
    const crown = crownOf(model);
    if (crown) setActive(crown, false);
    model.position.set(0, 0, 0);
    model.rotation.set(0, 0, 0);
    this.wire(model);
    wearSpray(model, outfit.spray);
    if (runner.isEnemy) hideTrails(model);
    else this.wearTrail(model, outfit);
    if (!runner.isEnemy) this.addEffects();
    if (this.animator !== before) this.goOn(before?.state ?? AnimType.Idle);
    this.ready = true;
  }

  /** A new model does what the one before did. */
  private goOn(state: string): void {
    this.animator?.play(state, 0);
    if (state === AnimType.Idle) this.animator?.advance(this.runner.lane * OUT_OF_STEP.idle);
  }

  /** The player keeps what he has worn for the next time. Rivals look different in every race. */
  private putAway(except: Object3D): void {
    for (const child of [...this.runner.owner.children]) {
      if (child === except || child.name === EFFECTS) continue;
      if (this.runner.isEnemy) endLife(child);
      else setActive(child, false);
    }
  }

  private async wearTrail(model: Object3D, { trail, model: number }: Outfit): Promise<void> {
    const trails = await wearTrail(model, trail, number - 1);
    if (trails && this.model === model) this.trails = trails;
  }

  /** Tells the runner when a move has played to its end. Once is enough for each model. */
  private wire(model: Object3D): void {
    const { animator, runner } = this;
    if (!animator || this.wired.has(model)) return;
    this.wired.add(model);
    for (const type of ONCE) {
      animator.setLoop(type, false);
      animator.onEnd(type, () => followUp(runner, type));
    }
    animator.setLoop(AnimType.clim, true);
    animator.setSpeed(AnimType.onWallLeft, WALL_SPEED);
    animator.setSpeed(AnimType.onWallRight, WALL_SPEED);
  }

  private async addEffects(): Promise<void> {
    const { owner, effects } = this.runner;
    const path = modelFile(EFFECTS);
    if (childNamed(owner, EFFECTS) || !(await loader.load(path, { optional: true }))) return;
    if (childNamed(owner, EFFECTS)) return;
    const node = makePrefab(path);
    node.name = EFFECTS;
    node.position.set(0, EFFECTS_HEIGHT, 0);
    owner.add(node);
    effects.attach(node);
  }
}
