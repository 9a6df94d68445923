import { type PerspectiveCamera, Vector3 as Vector } from 'three';
import { Script } from '../../../engine/script/Script.ts';
import { stage } from '../../../engine/stage/stage.ts';
import { tweens } from '../../../engine/time/Tweens.ts';
import { lookAt, turn } from '../../../engine/world/turns.ts';
import { Global } from '../save/Global.ts';
import { Vector3 } from '../tool/Vector3.ts';
import { clearView } from './clearView.ts';
import { Pursuit } from './Pursuit.ts';
import { between, DAILY_RESULT, FACES, RESULT, viewOf, WINNER, widen } from './views.ts';

/** Where the camera stands when a course begins to rise. */
const FIRST_SPOT = new Vector(0, 7.616, -3.135);
/** In degrees. */
const FIRST_TURN = [-27.048, -180, 0] as const;

const PORTRAITS = { faces: FACES, winner: WINNER, result: RESULT, dailyResult: DAILY_RESULT };

/** What a camera shows without a lift. */
const WHOLE = { enabled: true, fullWidth: 1, fullHeight: 1, offsetX: 0, offsetY: 0, width: 1, height: 1 };

/** Keys that nudge the camera by hand. */
const NUDGES: Record<number, Vector3> = {
  87: new Vector3(0, 0, 1),
  83: new Vector3(0, 0, -0.6),
  65: new Vector3(0.6, 0, 0),
  68: new Vector3(-0.6, 0, 0),
  69: new Vector3(0, 0.6, 0),
  81: new Vector3(0, -0.6, 0),
};

/**
 * The camera of the race. The player's runner moves it along, tick by tick, behind him. Before a start
 * and at the finish it swings round to the faces, and back.
 */
export class CameraController extends Script<PerspectiveCamera> {
  static instance: CameraController;

  /** How high it stands over the point that it follows. */
  vectorUp = new Vector3(0, 3, 0);
  backDistance = 2;
  rightDistance = -2;
  /** Share of the remaining way that it goes each second. */
  m_rotspeed = 1.6;

  /** The view behind the runner, kept up also while faces are shown. */
  private pursuit = new Pursuit();
  /** How far round it has swung: 0 behind him, 1 before him. */
  private readonly swing = { share: 0 };
  private readonly portrait = { ...FACES };

  override onAwake(): void {
    CameraController.instance = this;
    stage.events.on('keydown', this, this.onKeyDown);
  }

  /** Stands behind the start again, at once. */
  begin(): void {
    tweens.stop(this.swing);
    this.swing.share = 0;
    this.pursuit = new Pursuit();
    this.pursuit.from.copy(FIRST_SPOT);
    this.owner.position.copy(FIRST_SPOT);
    turn(this.owner, ...FIRST_TURN);
  }

  SetCameraAngle(backDistance: number, height: number, rightDistance: number, rate = 1): void {
    this.backDistance = backDistance;
    this.vectorUp = new Vector3(0, height, 0);
    this.rightDistance = rightDistance;
    this.m_rotspeed = rate;
  }

  /** Swings round the player: behind him for the race, before him to see his face. */
  show(what: 'race' | keyof typeof PORTRAITS): void {
    const step = () => this.place();
    const move = { ease: 'sineInOut', step } as const;
    tweens.stop(this.swing);
    tweens.stop(this.portrait);
    if (what !== 'race') {
      const { swingMs, ...portrait } = PORTRAITS[what];
      this.portrait.swingMs = swingMs;
      // Who sees his face already comes nearer; who comes round sees it as it is to be.
      if (this.swing.share === 1) tweens.to(this.portrait, portrait, swingMs, move);
      else Object.assign(this.portrait, portrait);
    }
    tweens.to(this.swing, { share: what === 'race' ? 0 : 1 }, this.portrait.swingMs, move);
  }

  /** One step behind the point that is followed; `forward` is the way the race goes. */
  cameraMove(target: Vector3, forward: Vector3, delta: number): void {
    const goal = target
      .add(this.vectorUp)
      .subtract(forward.multiply(this.backDistance))
      .add(rightOf(Global.player.owner).multiply(this.rightDistance));
    const share = (delta / 1000) * this.m_rotspeed;
    this.pursuit.follow(goal.toVector(), target.toVector(), share, Global.player, delta);
    this.place();
  }

  /** One step with the winner, who is followed by `target`. */
  cameraEndRoundMove(target: Vector3): void {
    this.cameraMove(target, new Vector3(0, 0, 1), 0);
  }

  onKeyDown({ keyCode }: KeyboardEvent): void {
    const nudge = NUDGES[keyCode]?.toVector();
    if (nudge) for (const place of [this.owner.position, this.pursuit.from]) place.add(nudge);
  }

  private place(): void {
    const { owner: camera } = this;
    const { position } = Global.player.owner;
    const portrait = viewOf(this.portrait, position);
    const { from, at, fov, lift } = between(this.pursuit, portrait, position, this.swing.share);
    camera.position.copy(from);
    lookAt(camera, at);
    camera.fov = widen(fov, stage.width / stage.height);
    camera.view = { ...WHOLE, offsetY: lift };
    camera.updateProjectionMatrix();
    const rivals = Global.playerEnemyList.map(({ owner }) => owner);
    clearView(from, position, rivals);
  }
}

/** Where a runner's right is: models look along +z. */
function rightOf(node: { quaternion: PerspectiveCamera['quaternion'] }): Vector3 {
  return Vector3.of(new Vector(-1, 0, 0).applyQuaternion(node.quaternion));
}
