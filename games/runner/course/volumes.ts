import { Mesh, type Object3D } from 'three';
import { tweens } from '../../../engine/time/Tweens.ts';
import { race } from '../race/Race.ts';
import { JumpKind } from '../runner/Moves.ts';
import type { Player } from '../runner/Player.ts';
import { Vector3 } from '../tool/Vector3.ts';
import { Volume } from './Volume.ts';

/** What something sinks to under a runner, and how long (ms) it takes down and up again. */
const PAD = { pressed: 0.4, down: 60, up: 500, ease: 'elasticOut' } as const;
const PUFFS = { pressed: 0.3, down: 110, up: 900, ease: 'backOut' } as const;

/** What is drawn in a volume gives way under a runner, and comes up again. */
function giveWay({ children }: Object3D, { pressed, down, up, ease }: typeof PAD | typeof PUFFS): void {
  const mesh = children.find((child) => child instanceof Mesh);
  if (!mesh) return;
  tweens.stop(mesh.scale);
  tweens.to(mesh.scale, { y: pressed }, down, {
    done: () => tweens.to(mesh.scale, { y: 1 }, up, { ease }),
  });
}

// The volumes of the course, by the names under which pieces hold them.

/** A pad that throws runners up. */
export class CollisionJumpScript extends Volume {
  addSpeed = 0;
  /** Height of the jump; 0 for the runner's own. */
  JumpH = 0;
  /** A speed upwards to which boosts add nothing: it throws all equally high. */
  JumpW = 0;

  protected override enter(runner: Player): void {
    runner.moves.onJump(JumpKind.pad, this.addSpeed, this.JumpH, this.JumpW);
    giveWay(this.owner, PAD);
  }
}

/** A strip that makes faster. */
export class CollisionAddSpeedScript extends Volume {
  addSpeed = 0;

  protected override enter(runner: Player): void {
    runner.speedWAdd(this.addSpeed);
  }
}

export class CollisionSlideScript extends Volume {
  addSpeed = 0;

  protected override enter(runner: Player): void {
    runner.moves.onSlide(this.addSpeed);
  }
  protected override leave(runner: Player): void {
    runner.moves.onEscSlide();
  }
}

/** A place where runners turn over in the air. */
export class CollisionFlipScript extends Volume {
  addSpeed = 0;

  protected override enter(runner: Player): void {
    runner.moves.onFlip(this.addSpeed);
  }
  protected override leave(runner: Player): void {
    runner.moves.isFlip = false;
  }
}

/** A floor: who comes onto it lands, who leaves it jumps off its edge. */
export class CollisionTouchdownScript extends Volume {
  /** The floor before the start line, where nothing begins yet. */
  isStart = false;
  /** Runners who fall later come back to `recoveryPos`. */
  isRecovery = false;
  recoveryPos = new Vector3();

  protected override enter(runner: Player): void {
    if (race.isOn && !this.isStart)
      runner.moves.onTouchdown(this, this.isRecovery ? this.recoveryPos : undefined);
  }
  protected override leave(runner: Player): void {
    if (race.isOn) runner.moves.onEscTouchdown(this);
  }
}

export class CollisionClimbScript extends Volume {
  protected override enter(runner: Player): void {
    runner.moves.onClimb();
  }
  protected override leave(runner: Player): void {
    runner.moves.onEscClimb();
  }
}

/** The ledge at the top of a wall. */
export class CollisionPropUpScript extends Volume {
  protected override enter(runner: Player): void {
    runner.moves.onPropUp();
  }
  protected override leave(runner: Player): void {
    runner.moves.onEscPropUp();
  }
}

/** Behind the ledge, where heaving ends. */
export class CollisionPropUpLimitScript extends Volume {
  protected override enter(runner: Player): void {
    runner.moves.onPropUpLimit();
  }
  protected override leave(runner: Player): void {
    runner.moves.onEscPropUpLimit();
  }
}

/** A wall to run along. */
export class CollisionSideslipScript extends Volume {
  /** On the runner's right (1) or left (0). */
  m_type: 0 | 1 = 0;

  protected override enter(runner: Player): void {
    runner.moves.onSideslip(this.m_type);
  }
  protected override leave(runner: Player): void {
    runner.moves.onEscSideslip();
  }
}

export class CollisionSlowDownScript extends Volume {
  protected override enter(runner: Player): void {
    runner.moves.SlowDown();
    giveWay(this.owner, PUFFS);
  }
}

/** The finish line. */
export class CollisionEndScript extends Volume {
  protected override enter(runner: Player): void {
    runner.finish.onEnd();
  }
}

/** The curtain before the finish line ("mubu": curtain). */
export class CollisionEndMoBuScript extends Volume {
  protected override enter(runner: Player): void {
    runner.finish.onEndMuBu();
  }
}

/** Once led rivals round obstacles; now they keep straight on. */
export class CollisionAdoptScript extends Volume {}

/** The sea. Who falls in comes back by himself. */
export class CollisionWaterScript extends Volume {
  protected override enter(runner: Player): void {
    runner.moves.splash();
  }
}
