import { gSdk } from '../../../common/adapter/Platform.ts';
import { Button } from '../../../engine/flat/Button.ts';
import { Label } from '../../../engine/flat/Label.ts';
import { Node2D } from '../../../engine/flat/Node2D.ts';
import type { PartPath } from '../../../engine/flat/names.ts';
import { Panel } from '../../../engine/flat/Panel.ts';
import { Picture } from '../../../engine/flat/Picture.ts';
import { screenTweens } from '../../../engine/time/Tweens.ts';
import { GameManager } from '../save/GameManager.ts';
import { OTHER_HEAD } from '../save/pay.ts';
import { lowerOnTall } from '../screens/display.ts';
import { targetCard } from './cards.ts';

/** How much lower parts stand on tall phones, below the camera. */
const LOWER = { spTop: 21, imgTip: 30 };
const FADE_MS = 200;

/** What is seen round the figure before a run: the level, its target, and the ways to everywhere else. */
export class HomeView {
  readonly btnStart: Button;
  private readonly game = GameManager.getIns();
  private readonly vocStart: Node2D;
  /** What gives way while she changes her head. */
  private readonly beside: Node2D[];
  private _costsVideo = false;

  constructor(private readonly home: Panel) {
    this.btnStart = this.part('btnStart', Button);
    this.vocStart = this.part('vocStart', Node2D);
    this.beside = (['spThink', 'btnColor', 'btnPattern', 'btnJewelry'] as const).map((name) =>
      this.part(name, Node2D),
    );
    for (const [name, by] of Object.entries(LOWER)) lowerOnTall(this.part(name, Node2D), by);
    // Only this host has gifts.
    this.part('btnGift', Node2D).visible = gSdk.isTT;
    for (const name of ['ani4', 'blink'])
      this.part('spMoveChange', Panel).transition(name).play({ times: 0 });
    this.part('spThink', Panel).transition('ani3').play({ times: 0 });
    OTHER_HEAD.on('paid', this.vocStart, () => {
      this.vocStart.visible = false;
    });
  }

  /** Shows the level that is set up. The parts come in while she does. */
  show(): void {
    const { specialLevel, realLevel } = this.game;
    // It may just be on its way out.
    this.home.transition('out').finish();
    this.home.visible = true;
    this.part('txtLevel', Label).text = specialLevel ? `定制关卡${specialLevel}` : `第 ${realLevel + 1} 关`;
    this.part('imgThink', Picture).skin = targetCard();
    this.part('imgTip', Picture).skin = `main/home-${specialLevel ? 22 : 21}.png`;
    this.showOwned();
    this.home.transition('in').play();
  }

  /** How much of each kind the player has. */
  showOwned(): void {
    const { gameInfo } = this.game;
    for (const [name, owned] of [
      ['btnColor', gameInfo.color],
      ['btnPattern', gameInfo.pattern],
      ['btnJewelry', gameInfo.jewelry],
    ] as const)
      this.part(name, Button).part('text1', Label).text = `${owned.length}+`;
  }

  /** Everything leaves, and the tip does not come again. */
  hide(): void {
    this.home.transition('out').play({
      done: () => {
        this.home.visible = false;
        this.part('imgTip', Node2D).active = false;
      },
    });
  }

  /** Another head than the level's own costs a video. The start button says so, unless it is paid already. */
  get costsVideo(): boolean {
    return this._costsVideo;
  }
  set costsVideo(on: boolean) {
    this._costsVideo = on;
    this.vocStart.visible = on && !OTHER_HEAD.isPaid;
  }

  /** Hides what stands beside her, or shows it again. */
  giveWay(on: boolean): void {
    for (const part of this.beside) {
      part.touch = on ? 'none' : 'solid';
      screenTweens.to<Node2D>(part, { alpha: on ? 0 : 1 }, FADE_MS);
    }
  }

  part<Part extends Node2D>(name: PartPath, kind: abstract new (...given: never[]) => Part): Part {
    const part = this.home.find(name);
    if (part instanceof kind) return part;
    throw new Error(`The home view has no ${kind.name} "${name}"`);
  }
}
