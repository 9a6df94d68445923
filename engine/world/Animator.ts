import {
  type AnimationAction,
  type AnimationClip,
  AnimationMixer,
  Camera,
  LoopOnce,
  Mesh,
  type Object3D,
} from 'three';
import { guarded } from '../guard.ts';
import { Script } from '../script/Script.ts';
import { clock } from '../time/Clock.ts';
import { bindClip } from './clips.ts';
import type { AnimatorExtras } from './extras.ts';
import { onFrame } from './World.ts';

interface State {
  clip: AnimationClip;
  loop: boolean;
  speed: number;
}

/** A state that plays, or fades out under the next. */
interface Layer {
  action: AnimationAction;
  state: State;
  /** Seconds into its clip. */
  time: number;
  weight: number;
}

/** Seconds in which one state passes into the next. */
const BLEND = 0.12;

/** An animation player: it plays the clips of a model, one state at a time, and lets one pass into the next. */
export class Animator extends Script<Object3D> {
  /** The state that plays, or the last one that has played to its end. */
  state = '';
  /** Of all states; 0 stands still. */
  speed = 1;
  /** Seconds in which one state passes into the next. */
  blend = BLEND;

  private states: Record<string, State> = {};
  private readonly ends = new Map<string, () => void>();
  private mixer: AnimationMixer | null = null;
  private readonly actions = new Map<State, AnimationAction>();
  /** The newest is the last. */
  private layers: Layer[] = [];
  private fadeTime = 0;
  private inView = true;
  /** Poses of models count only when they are seen; those of a camera's rig always. */
  private needsEyes = true;
  private comesIn: boolean = false;

  /** Takes its states from what a file says; every clip is a state of its own name. */
  furnish(
    { first = '', states = {}, blend = BLEND, comesIn }: AnimatorExtras,
    clips: readonly AnimationClip[],
  ): void {
    this.state = first;
    this.blend = blend;
    this.comesIn = Boolean(comesIn);
    for (const clip of clips) this.states[clip.name] = { clip, loop: true, speed: 1 };
    for (const [name, { clip: clipName = name, loop = true, speed = 1 }] of Object.entries(states)) {
      const clip = clips.find((each) => each.name === clipName);
      if (clip) this.states[name] = { clip, loop, speed };
      else console.warn(`The state "${name}" has no clip "${clipName}"`);
    }
    if (this.live) this.play(first);
  }

  /**
   * Plays a state, `from` so many seconds in its clip. One that runs already goes on; one that has ended
   * begins again. Unknown ones are ignored.
   */
  play(name: string, blend = this.blend, from = 0): void {
    const state = this.states[name];
    const current = this.layers.at(-1);
    if (!state || (current?.state === state && !hasEnded(current))) return;
    this.state = name;
    this.fadeTime = blend;
    this.inView = true;
    const leaving = this.layers.find((layer) => layer.state === state);
    const layer = leaving ?? this.begin(state);
    if (!state.loop || !leaving) layer.time = from;
    this.layers = [...this.layers.filter((each) => each !== layer), layer];
  }

  /** Plays a state from its beginning, also when it runs already: a recoil, a shake. */
  restart(name: string, blend = 0): void {
    const current = this.layers.at(-1);
    if (current && current.state === this.states[name]) {
      current.time = 0;
      this.inView = true;
    } else this.play(name, blend);
  }

  /** How far the state is in its clip, from 0 to 1. */
  get progress(): number {
    const current = this.layers.at(-1);
    return current && current.state.clip.duration > 0 ? current.time / current.state.clip.duration : 1;
  }

  /** Whether a state goes round for ever, or plays once and holds its last pose. */
  setLoop(name: string, on: boolean): void {
    const state = this.states[name];
    if (state) state.loop = on;
  }

  setSpeed(name: string, speed: number): void {
    const state = this.states[name];
    if (state) state.speed = speed;
  }

  /** Says what to do whenever a state that plays once has reached its end; not when another one interrupts it. */
  onEnd(name: string, call: () => void): void {
    this.ends.set(name, call);
  }

  /** Lets `seconds` pass. */
  advance(seconds: number): void {
    const current = this.layers.at(-1);
    if (!current) return;
    const hadEnded = hasEnded(current);
    for (const layer of this.layers) move(layer, seconds * this.speed);
    this.fade(current, seconds * this.speed);
    const call = this.ends.get(this.state);
    if (call && !hadEnded && hasEnded(current)) guarded(call);
  }

  /** Moves the bones into the pose of this moment. Models in view have it done before each drawing. */
  pose(): void {
    this.inView = !this.needsEyes;
    for (const { action, time, weight } of this.layers) {
      action.time = time;
      action.setEffectiveWeight(weight);
    }
    this.mixer?.update(0);
  }

  /** Poses the model if it was seen in the last frame. */
  poseInView(): void {
    if (this.inView) this.pose();
  }

  override onAwake(): void {
    const see = () => {
      this.inView = true;
    };
    let [hasMesh, hasCamera] = [false, false];
    this.owner.traverse((node) => {
      if (node instanceof Mesh) Object.assign(node, { onBeforeRender: see, onBeforeShadow: see });
      hasMesh ||= node instanceof Mesh;
      hasCamera ||= node instanceof Camera;
    });
    this.needsEyes = hasMesh && !hasCamera && !this.comesIn;
  }

  override onEnable(): void {
    running.add(this);
    this.inView = true;
    if (this.layers.length === 0) this.play(this.state);
  }

  override onDisable(): void {
    running.delete(this);
  }

  override onDestroy(): void {
    this.mixer?.stopAllAction();
  }

  override copyFrom({ state, speed, blend, states, comesIn }: this): void {
    const own = Object.entries(states).map(([name, each]) => [name, { ...each }]);
    Object.assign(this, { state, speed, blend, comesIn, states: Object.fromEntries(own) });
  }

  private begin(state: State): Layer {
    this.mixer ??= new AnimationMixer(this.owner);
    let action = this.actions.get(state);
    if (!action) {
      action = this.mixer.clipAction(bindClip(this.owner, state.clip));
      // Times are kept here, where they run on unseen; the mixer only works out poses.
      action.setLoop(LoopOnce, 1);
      this.actions.set(state, action);
    }
    action.reset().play();
    return { action, state, time: 0, weight: this.layers.length > 0 ? 0 : 1 };
  }

  private fade(current: Layer, seconds: number): void {
    if (current.weight === 1) return;
    const weight = this.fadeTime > 0 ? Math.min(current.weight + seconds / this.fadeTime, 1) : 1;
    // The others share what is left as they did before.
    const shrink = (1 - weight) / (1 - current.weight);
    for (const layer of this.layers) layer.weight *= shrink;
    current.weight = weight;
    if (weight < 1) return;
    for (const { action } of this.layers.slice(0, -1)) action.stop();
    this.layers = [current];
  }
}

function move(layer: Layer, seconds: number): void {
  const { clip, loop, speed } = layer.state;
  const time = layer.time + seconds * speed;
  layer.time = loop && clip.duration > 0 ? time % clip.duration : Math.min(time, clip.duration);
}

const hasEnded = ({ state, time }: Layer): boolean => !state.loop && time >= state.clip.duration;

const running = new Set<Animator>();
clock.every('motion', (delta) => {
  for (const animator of running) animator.advance(delta / 1000);
});
onFrame('pose', () => {
  for (const animator of running) animator.poseInView();
});
