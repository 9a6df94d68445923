/*
 * A chosen ornament is copied to hover over the nail, and a touch sends it down.
 * GameGlobals.nSteps goes from Comes to Ready to Lands, and a touch counts only at Ready. After
 * the landing the hovering copy is hidden, a fresh one is hung on the finger's anchor, and the
 * bench is told that the finger is done.
 */
import type { Object3D } from 'three';
import { endLife, setActive } from '../../../engine/script/life.ts';
import { copyNode } from '../../../engine/world/copy.ts';
import { makePrefab } from '../../../engine/world/prefabs.ts';
import { playAnimations } from '../scene/moves.ts';
import { part } from '../scene/Parts.ts';
import { GameGlobals } from '../state/GameGlobals.ts';
import { Placing } from '../state/phases.ts';
import { Prefab3DPaths } from '../tables/paths.ts';
import type { Bench, FingerWork } from './FingerSteps.ts';

const HINT_MS = 300;
const LANDS_MS = 670;

/** An ornament waits over the nail, and lands at a touch. */
export class OrnamentWork implements FingerWork {
  /** All ornaments, from which those on nails are copied (pinyin: zhuangshi). */
  private readonly decorationAll: Object3D;
  /** Where they sit on each finger. */
  private readonly anchors: Object3D;
  private curZhuangshi: Object3D | undefined;

  constructor(private readonly bench: Bench) {
    const prefab = makePrefab(Prefab3DPaths.zhuangshi);
    this.decorationAll = part(prefab, 'zhuangshiAll');
    this.anchors = part(prefab, 'HandPoint');
    bench.node.add(prefab);
  }

  choose(): void {
    const { desk } = this.bench;
    if (this.curZhuangshi) endLife(this.curZhuangshi);
    const chosen = copyNode(this.decorationAll.children[GameGlobals.nLookSelect]!);
    this.curZhuangshi = chosen;
    // The copy goes behind the originals, so a choice's index still finds its original: choice 2
    // stays children[2].
    this.decorationAll.add(chosen);
    setActive(chosen, true);
    playAnimations(this.decorationAll, 'idle');
    GameGlobals.nSteps = Placing.Comes;
    desk.later(HINT_MS, () => {
      GameGlobals.nSteps = Placing.Ready;
      desk.hud?.handSlip1(true);
    });
  }

  press(): void {
    // A touch while the ornament comes or already lands is dropped, so one landing doesn't end two
    // fingers.
    if (GameGlobals.nSteps !== Placing.Ready) return;
    const { desk, finger, done } = this.bench;
    GameGlobals.nSteps = Placing.Lands;
    desk.hud?.handSlip1(false);
    playAnimations(this.decorationAll, 'Move');
    desk.later(LANDS_MS, () => {
      if (this.curZhuangshi) setActive(this.curZhuangshi, false);
      // This must come before done, which moves on to the next finger and sets nLookSelect back to
      // 0.
      this.addZhuangshi(finger(), GameGlobals.nLookSelect);
      done();
    });
  }

  changeOtherT(finger: number): void {
    // nSelectBeauty counts from 1 and the children from 0: 3 hangs a copy of children[2].
    this.addZhuangshi(finger, GameGlobals.nSelectBeauty - 1);
  }

  private addZhuangshi(finger: number, item: number): void {
    const ornament = copyNode(this.decorationAll.children[item]!);
    this.anchors.children[finger - 1]!.add(ornament);
    setActive(ornament, true);
  }
}
