import type { Object3D } from 'three';
import { findNode } from '../../../engine/script/find.ts';
import { getScripts, isActive, setActive } from '../../../engine/script/life.ts';
import { Particles } from '../../../engine/world/Particles.ts';

export type EffectName =
  | 'World Speed Line'
  | 'Wall Jump Particle L'
  | 'Wall Jump Particle R'
  | 'Jump Particle'
  | 'Big Jump Particle'
  | 'Run Particle'
  | 'Land Particle'
  | 'SpeedUp Particle'
  | 'Win Particle'
  | 'Little Trail Speed';

/** Effects that are seen only at their moments: each would play once when it comes into the scene. */
const OFF_AT_FIRST: EffectName[] = [
  'Jump Particle',
  'Land Particle',
  'SpeedUp Particle',
  'World Speed Line',
  'Big Jump Particle',
  'Little Trail Speed',
  'Win Particle',
  'Wall Jump Particle L',
  'Wall Jump Particle R',
];

interface Effect {
  node: Object3D;
  particles: readonly Particles[];
}

/** Dust, speed lines and bursts round the player. Rivals have none, and every call on them does nothing. */
export class Effects {
  private readonly found = new Map<EffectName, Effect>();
  private root: Object3D | undefined;

  attach(root: Object3D): void {
    this.root = root;
    this.calm();
    this.show('Run Particle', true);
    this.pause('Run Particle');
  }

  /** Switches off what belongs to a race. */
  calm(): void {
    for (const name of OFF_AT_FIRST) this.show(name, false);
  }

  show(name: EffectName, on: boolean): void {
    const node = this.find(name)?.node;
    if (node && isActive(node) !== on) setActive(node, on);
  }

  /** Plays an effect from its beginning. */
  play(name: EffectName): void {
    this.show(name, true);
    for (const particles of this.particles(name)) particles.play();
  }

  pause(name: EffectName): void {
    for (const particles of this.particles(name)) particles.stop();
  }

  isPlaying(name: EffectName): boolean {
    return this.particles(name).some(({ playing }) => playing);
  }

  private particles(name: EffectName): readonly Particles[] {
    return this.find(name)?.particles ?? [];
  }

  private find(name: EffectName): Effect | undefined {
    const node = this.root && !this.found.has(name) && findNode(this.root, name);
    if (node) {
      const particles = [node, ...node.children].flatMap((each) => getScripts(each, Particles));
      this.found.set(name, { node, particles });
    }
    return this.found.get(name);
  }
}
