import type { VideoOptions } from '../../../../common/screens/answers.ts';
import { type Claim, markVideo, offerClaim, wireClaim } from '../../../../common/screens/claim.ts';
import type { Button } from '../../../../engine/flat/Button.ts';
import type { Holder } from '../../../../engine/flat/Holder.ts';
import type { PartPath } from '../../../../engine/flat/names.ts';
import type { Panel } from '../../../../engine/flat/Panel.ts';
import { loader } from '../../../../engine/load/loader.ts';
import { setActive } from '../../../../engine/script/life.ts';
import { TRY_OUT_SLOT, UICameraController } from '../../preview/UICameraController.ts';
import { modelFile, modelName } from '../../runner/files.ts';
import { onLoadShiyong } from '../../save/chooseTryOut.ts';
import { Global } from '../../save/Global.ts';
import { tryOut } from '../../save/tryOut.ts';
import { UnlockType } from '../../tables/kinds.ts';
import { clickSound } from '../Panel_ParentClass.ts';
import { countVideo } from '../shop/wardrobe.ts';

type Offered = Pick<typeof tryOut, 'SkinType' | 'SkinIndex' | 'DanceIndex'>;

/** Three items to try on for this race, for a video that also counts towards having them. */
export class TryOutOffer {
  private readonly claim: Claim;

  constructor(
    private readonly view: Panel,
    private readonly watchVideo: (reward: () => unknown, options: VideoOptions) => void,
  ) {
    const button = (name: PartPath) => view.find(name) as Button;
    for (const name of ['Btn_ljsy', 'btn_lingqu'] as const) button(name).onTap(this, this.useShiyong);
    button('btn_nothank').onTap(this, () => {
      clickSound();
      this.CloseShiyong();
    });
    markVideo(button('Btn_ljsy'));
    this.claim = {
      checkBox: button('checkBox'),
      claim: button('btn_lingqu'),
      decline: button('btn_nothank'),
    };
    wireClaim(this.claim, clickSound);
    view.visible = false;
  }

  /** Opens the offer; where there is none, the race begins at once. */
  OpenShiyong(): boolean {
    const ready = tryOut.isshiyongOpen && tryOut.SkinIndex > 0 && loader.get(modelFile(this.model));
    if (!ready) {
      Global.PlayerControl(true);
      return false;
    }
    this.view.visible = true;
    this.view.transition('open').play();
    offerClaim(this.claim);
    tavoSdk?.showSpot();
    setActive(Global.UiSubScene, true);
    const holder = this.view.find('kongtupian') as Holder;
    UICameraController.instance.GetOrInitCamera(TRY_OUT_SLOT, this.model, holder, 0);
    return true;
  }

  useShiyong(): void {
    // It comes up where the offer before it was declined: a second tap there is no wish for a video.
    if (this.view.transition('open').playing) return;
    clickSound();
    // When the offer closes, others are chosen for the next one.
    const offered = { ...tryOut };
    this.watchVideo(() => this.view.visible && this.useShiyongReal(offered), { late: () => count(offered) });
  }

  /** The video counts for each of the three; the runner wears them in this race. */
  useShiyongReal(offered: Offered = tryOut): void {
    count(offered);
    Global.player.changeInit(offered.SkinType, offered.SkinIndex, offered.DanceIndex);
    this.CloseShiyong();
  }

  CloseShiyong(): void {
    if (!this.view.visible) return;
    Global.PlayerControl(true);
    this.view.visible = false;
    onLoadShiyong();
  }

  private get model(): string {
    return modelName(tryOut.SkinIndex);
  }
}

function count({ SkinType, SkinIndex, DanceIndex }: Offered): void {
  countVideo(UnlockType.StoreType, SkinType);
  countVideo(UnlockType.StoreIndex, SkinIndex - 1);
  countVideo(UnlockType.DanceIndex, DanceIndex);
}
