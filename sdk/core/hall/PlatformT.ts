import type { PerspectiveCamera, Vector3 } from 'three';
import { Frames } from '../../../engine/flat/Frames.ts';
import { loader } from '../../../engine/load/loader.ts';
import { toStagePoint } from '../../../engine/world/view.ts';
import { logInfo } from '../log.ts';
import { profile } from '../profile.ts';
import type { AudioInfo } from '../TavoSdk.ts';
import { getStatusInfo, updateStatusInfo } from './link.ts';
import { loadSubPackage } from './subPackage.ts';

const HAND = ['sdkRes/sdk/hand/img_hand_1.png', 'sdkRes/sdk/hand/img_hand_2.png'];

/** What games ask beside the facade: the hall's sound settings, a pointing hand, places on the screen. */
export class PlatformT {
  /** The hall has answered; from then on its answer is kept here. */
  static loaded = false;
  static audioInfo: Partial<AudioInfo> | undefined;
  /** Answers all off, without asking the hall. */
  static isGetDataTest = false;

  static readonly LoadSubPKG = loadSubPackage;

  /**
   * Hands the hall's sound settings to the callback, or nothing if the hall doesn't tell. A switch that it
   * leaves out stays as the game has it.
   */
  static async geth5Data(callback: (settings?: Partial<AudioInfo>) => void): Promise<void> {
    if (PlatformT.isGetDataTest) {
      logInfo('h5-获取大厅信息测试');
      return callback({ music: false, sound: false, vibrate: false });
    }
    if (PlatformT.loaded && profile.keepsHallStatus) return callback(PlatformT.audioInfo);
    const before = PlatformT.audioInfo;
    const settings = await getStatusInfo();
    if (settings) {
      PlatformT.loaded = true;
      // What the player has chosen meanwhile is newer than this answer.
      if (PlatformT.audioInfo === before) PlatformT.audioInfo = settings;
    }
    callback(settings);
  }

  /** Tells the hall what the player has switched on or off. */
  static updateH5Data(music: boolean, sound: boolean, vibrate: boolean): void {
    const settings = { music, sound, vibrate };
    if (profile.keepsHallStatus) PlatformT.audioInfo = settings;
    updateStatusInfo(JSON.stringify(settings));
  }

  /** A hand that taps without end. Its fingertip stands at the node's place. */
  static async handAni(): Promise<Frames> {
    await loader.load(HAND, { optional: true });
    const hand = new Frames();
    hand.skins = HAND;
    hand.pivot.set(34, 34);
    return hand;
  }

  /** Where a place of the 3D world is on the stage; behind the camera, both coordinates are negated. Pledged. */
  static WorldPosToScreen(camera: PerspectiveCamera, position: Vector3): { x: number; y: number } {
    const { x, y, behind } = toStagePoint(camera, position);
    return behind ? { x: -x, y: -y } : { x, y };
  }
}
