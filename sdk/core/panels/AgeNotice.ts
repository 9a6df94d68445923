/*
 * Lays out a notice board for the stage's present shape and writes the age text into it. The
 * layout comes first, because the label takes its width and vertical place from the panel's final
 * size. The age is looked up from the code in state.ageAppropriate; code 3, for example, gives 16.
 */
import { Label } from '../../../engine/flat/Label.ts';
import { Node2D } from '../../../engine/flat/Node2D.ts';
import { Script } from '../../../engine/script/Script.ts';
import { stage } from '../../../engine/stage/stage.ts';
import { state } from '../state.ts';
import { ageOf } from './age.ts';
import { fillStage } from './fillStage.ts';
import { leave } from './leave.ts';

const MARGIN = 20;
/** The board on a screen that is wider than high. */
const LANDSCAPE = { width: 750, height: 600, text: 515 };

function notice(age: number): string {
  return [
    `     1. 本游戏玩法简单，没有写实的打斗画面，没有人物关系，没有剧情和故事背景，适合年满${age}周岁的用户使用；年满${age}周岁、未满18周岁的用户应在家长监护下使用。`,
    '    2. 本游戏没有改编自真实历史或真实事件的内容，没有角色系统，没有基于图片或语音的陌生人社交系统，没有部落功能。',
    '    3. 本游戏有实名认证系统，对未成年人用户作如下管理：游戏中有付费内容时，未成年人按开发者的设置不能付费；按国家规定，未满8周岁的用户不能付费；8周岁以上未满16周岁的用户，单次充值不超过50元，每月不超过200元；16周岁以上的未成年人用户，单次充值不超过100元，每月不超过400元。',
    '    未成年人用户只能在周五、周六、周日和法定节假日的20时至21时使用网络游戏服务，其他时间本游戏不以任何形式向未成年人提供服务。',
  ].join('\n\n');
}

/** Tells for which age the game is made, and what the law says about minors. */
export class morvik_AgeAppropriate extends Script<Node2D> {
  override onAwake(): void {
    const view = this.owner;
    const board = view.part('bg', Node2D);
    const panel = view.part('bg/panel', Node2D);
    const close = view.part('bg/closeBtn', Node2D);
    const landscape = stage.width > stage.height;
    if (landscape) {
      board.resize(LANDSCAPE.width, LANDSCAPE.height);
      board.childAt(1)!.x = LANDSCAPE.width / 2 - 93;
      close.x = LANDSCAPE.width - 85;
      panel.resize(LANDSCAPE.width, LANDSCAPE.text);
      panel.y -= 15;
    }
    // Must run before fillStage, which overwrites view.width with the stage's width. On a stage of
    // 1334 by 750 with a view 750 wide, the scale is 750 / 750 = 1.
    board.scale.set((landscape ? stage.height : stage.width) / view.width);
    fillStage(view);
    close.onTap(this, () => leave(view));
    const age = ageOf(state.ageAppropriate);
    // Age 0 stands for no minimum age, and the panel then stays empty.
    if (age) this.write(panel, notice(age));
  }

  private write(panel: Node2D, text: string): void {
    const label = new Label();
    Object.assign(label, {
      face: 'text',
      fontSize: 20,
      color: '#000000',
      lineSpace: 10,
      wrap: true,
      width: panel.width - 2 * MARGIN,
      x: MARGIN,
      text,
    });
    // The height is read only now, since it depends on the wrapping width set above. A text 415
    // high in a panel of 515 starts at 50.
    label.y = (panel.height - label.textHeight) / 2;
    panel.addChild(label);
  }
}
