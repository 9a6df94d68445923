import type { Object3D } from 'three';
import { setActive } from '../../../engine/script/life.ts';
import { textureOf } from '../../../engine/world/textures.ts';
import { playAnimations } from '../scene/moves.ts';
import { part } from '../scene/Parts.ts';
import { changeToolT, materialOf, picture, wearTexture } from '../scene/wear.ts';
import { AudioManager, Tremble } from '../sound/AudioManager.ts';
import { GameGlobals } from '../state/GameGlobals.ts';
import { Polishing } from '../state/phases.ts';
import { GameTables } from '../tables/GameTables.ts';
import type { Desk, Step } from './Desk.ts';

const FRAMES = 91;
/** The last of them look alike. They come by themselves: whoever sees a finished nail lifts his finger. */
const ALIKE = 3;
/** A frame of fresh polish for so many milliseconds of brushing. */
const TICK_MS = 20;
/** When the card comes to a level that begins with it, so that the table is seen first. */
const CARD_MS = 200;
/** When the list comes; then how long the bottle takes to open, and its brush to come to the nail. */
const LIST_MS = 1000;
const OPEN_MS = 1000;
const POUR_MS = 3000;
const OUT_MS = 1000;

/** She chooses a colour, and the brush lays it down. */
export class PolishStep implements Step {
  private readonly container: Object3D;
  private readonly card: Object3D;
  private readonly brush: Object3D;
  private readonly frames: Object3D;
  private index = 0;

  constructor(
    readonly node: Object3D,
    private readonly desk: Desk,
  ) {
    this.container = part(node, 'Container');
    this.card = part(node, 'Ruler');
    this.brush = node.children.find(({ name }) => name === 'Brush')!;
    this.frames = part(node, 'GameObject');
  }

  begin(): void {
    const { desk, card } = this;
    AudioManager.inst.stopSound('prop1');
    void changeToolT(card, GameTables.State_Swear);
    const comeIn = () => {
      setActive(card, true);
      playAnimations(card, 'In');
    };
    if (GameGlobals.nStateSteps === 1) desk.later(CARD_MS, comeIn);
    else comeIn();
    desk.hud?.RefreshList();
    desk.later(LIST_MS, () => desk.showMainList());
  }

  choose(): void {
    const colour = GameGlobals.nLookSelect;
    const name = `NailColour_${colour + 1}`;
    this.desk.withPictures([name], () => {
      const texture = textureOf(picture(name));
      wearTexture(this.frames.children[0]!, texture);
      for (const bottle of ['Container001', 'Container002']) {
        const node = part(this.container, bottle);
        wearTexture(node, texture);
        materialOf(node, 1).color.copy(GameTables.ColorVec3[colour]!);
      }
      this.pour();
    });
  }

  /** The colour itself stays on the nails, whoever shows them. */
  leave(): void {
    setActive(this.frames, false);
  }

  private pour(): void {
    const { desk, container } = this;
    GameGlobals.nSteps = Polishing.Opens;
    setActive(container, true);
    desk.later(OPEN_MS, () => {
      setActive(part(container, 'Container001'), false);
      setActive(part(container, 'Container002'), true);
      desk.onShocking();
    });
    desk.later(2 * OPEN_MS, () => desk.onShocking());
    desk.later(POUR_MS, () => {
      for (const name of ['Brush', 'NailBall']) setActive(part(container, name), false);
      this.letBrush();
    });
  }

  private letBrush(): void {
    const { desk, brush, frames } = this;
    GameGlobals.nSteps = Polishing.Brushes;
    desk.showSlider(true);
    GameGlobals.curTool = brush;
    setActive(brush, true);
    setActive(frames, true);
    const stop = desk.ticks(TICK_MS, () => {
      if (!GameGlobals.bMouseMoving && this.index < FRAMES - ALIKE) return;
      const { children } = frames;
      if (this.index > 0) setActive(children[this.index - 1]!, false);
      setActive(children[this.index]!, true);
      desk.goOn(1 / FRAMES);
      desk.onShocking(Tremble.Polish);
      if (++this.index < FRAMES) return;
      stop();
      this.finish();
    });
  }

  private finish(): void {
    const { desk, brush, container, card } = this;
    GameGlobals.nSteps = Polishing.Done;
    desk.praise();
    desk.hud?.updateTask(false);
    desk.showSlider(false);
    playAnimations(part(brush, 'Brush001'), 'Out');
    desk.later(OUT_MS, () => {
      setActive(brush, false);
      playAnimations(container, 'Out');
      playAnimations(card, 'Out');
      GameGlobals.nLookSelect = 0;
      desk.curNailAll = part(this.node, 'NailShow');
      desk.later(OUT_MS, () => {
        setActive(container, false);
        setActive(card, false);
        desk.checkFinish();
      });
    });
  }
}
