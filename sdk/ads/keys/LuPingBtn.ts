/*
 * Starts, pauses and resumes a screen recording with one key. A tap only calls the recording
 * service and changes no picture itself; `refresh` draws whatever `state.luPingSt` says. The key
 * puts itself into `state._luPingBtn` while it lives, so that it can be reached from there.
 */
import type { Node2D } from '../../../engine/flat/Node2D.ts';
import { Picture } from '../../../engine/flat/Picture.ts';
import { Script } from '../../../engine/script/Script.ts';
import { screenTweens } from '../../../engine/time/Tweens.ts';
import { LuPingState } from '../../core/constants.ts';
import { pauseLuPing, resumeLuPing, startLuPing } from '../../core/services/recording.ts';
import { state } from '../../core/state.ts';

const BLINK_MS = 400;

/** The key that records the screen (pinyin lu ping), on the host that can do it. */
export class LuPingBtn extends Script<Node2D> {
  private start!: Picture;
  private stop!: Picture;

  override onAwake(): void {
    this.start = this.owner.part('start', Picture);
    this.stop = this.owner.part('stop', Picture);
    this.owner.onTap(this, this.press);
    this.blink(this.stop.part('rec', Picture), 0);
    state._luPingBtn = this;
    this.refresh();
  }

  override onDestroy(): void {
    // A newer key may hold the slot by now, and that one has to stay.
    if (state._luPingBtn === this) state._luPingBtn = undefined;
  }

  /** There is a white key, too. */
  init(isWhite = false): void {
    const set = isWhite ? 1 : 0;
    this.start.skin = `sdkRes/sdk/luping_start${set}.png`;
    this.stop.skin = `sdkRes/sdk/luping_stop${set}.png`;
    this.refresh();
  }

  refresh(): void {
    // Paused counts as not recording, so the start picture also stands for going on.
    const recording = state.luPingSt === LuPingState.recording;
    this.start.visible = !recording;
    this.stop.visible = recording;
  }

  private press(): void {
    if (state.luPingSt === LuPingState.idle) startLuPing();
    else if (state.luPingSt === LuPingState.recording) pauseLuPing();
    else resumeLuPing();
  }

  private blink(dot: Picture, alpha: number): void {
    // Each fade starts the opposite one when it is done: to 0, to 1, to 0 again, 400 ms each.
    screenTweens.to(dot as { alpha: number }, { alpha }, BLINK_MS, {
      done: () => this.blink(dot, 1 - alpha),
    });
  }
}
