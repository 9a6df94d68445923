import type { FederatedPointerEvent } from 'pixi.js';
import { stage } from '../../../../engine/stage/stage.ts';
import { followFinger } from '../../../../engine/stage/touches.ts';
import { LevelActionState } from '../../battle/level/LevelActionState.ts';
import { SceneHub } from '../../scene/SceneHub.ts';
import { SoundPlayer } from '../../sound/SoundPlayer.ts';
import type { PanelGameRun } from '../PanelGameRun.ts';
import { UiHub } from '../UiHub.ts';
import { LastAim } from './LastAim.ts';

/** Turns one finger into what the battle does: press, drag, let go. */
export class Aiming {
  /** The finger that plays. Others do nothing until it has left, but for the one that presses to fire. */
  private finger: number | null = null;
  /** Where it was last. */
  private readonly place = { x: 0, y: 0 };

  private readonly lastAim = new LastAim(this.hud);

  constructor(private readonly hud: PanelGameRun) {}

  /** Anywhere on the battle. The first touches begin it. */
  touch(event: FederatedPointerEvent): void {
    // While the gun is loaded the button isn't there. Who waits on its place has pressed, whatever else rests on the glass.
    if (this.hud.fireBut.covers(event.global)) this.finger = null;
    if (this.follow(event)) SceneHub.levelManager?.touchMouseDown();
  }

  /** On the raised scope: it stays up, and the next shot can be aimed. */
  touchScope(event: FederatedPointerEvent): void {
    const level = SceneHub.levelManager;
    const isOn = level?.actionState === LevelActionState.Battle;
    // It goes down already: whoever reaches for it wants it up again.
    if (isOn && this.hud.songKaiTween && !this.hud.ending) return void this.pressFire(event);
    if (!this.follow(event) || !isOn) return;
    level.cameraRotateData();
    level.DoubleAim();
  }

  /** The scope comes up, if there is a shell. */
  pressFire(event: FederatedPointerEvent): void {
    // A thumb that rests on the glass must not keep the gun from firing.
    this.finger = null;
    this.follow(event);
    this.hud.zhiyinshou1(false);
    SceneHub.levelManager?.clearZhiYin3();
    this.raise();
  }

  /** The gun is loaded: a finger that waits for it on the fire button's place has pressed. */
  goOn(): void {
    const { fireBut, ending } = this.hud;
    if (this.finger === null || ending || !fireBut.covers(this.place)) return;
    Object.assign(stage.pointer, this.place);
    this.raise();
  }

  private raise(): void {
    const level = SceneHub.levelManager;
    if (!level?.tankZiDanNum()) return;
    SoundPlayer.playSound('miaozhun');
    level.tankAim();
    this.hud.fireButUiShow(false);
    level.cameraRotateData();
  }

  /** Whether the finger is the one that plays from now on. */
  private follow(event: FederatedPointerEvent): boolean {
    const { pointerId } = event;
    if (this.hud.loadGame || this.finger !== null) return false;
    this.finger = pointerId;
    this.pointAt(event);
    this.lastAim.begin(event.global);
    followFinger(pointerId, {
      move: (moved) => {
        if (this.finger !== pointerId || UiHub.winUI) return;
        this.pointAt(moved);
        this.lastAim.follow(moved.global);
        SceneHub.levelManager?.touchMouseMove();
      },
      up: ({ type, global }) => {
        if (this.finger !== pointerId) return;
        this.finger = null;
        const level = SceneHub.levelManager;
        const { miaoRoot, fanHuiBut } = this.hud;
        // Whom the phone has interrupted hasn't fired, nor has who takes his finger from the lens to the way out.
        if (!level?.levelCameraTrackNode) {
          if (type !== 'pointerup') level?.miaoZhunLiKai();
          else if (miaoRoot.visible && fanHuiBut.covers(global)) {
            this.hud.fanHui();
            this.lastAim.lookBack();
          }
        }
        level?.touchMouseUp();
      },
    });
    return true;
  }

  /** The battle goes by the stage's pointer, which every other finger moves as well. */
  private pointAt({ global: { x, y } }: FederatedPointerEvent): void {
    Object.assign(this.place, { x, y });
    Object.assign(stage.pointer, { x, y });
  }
}
