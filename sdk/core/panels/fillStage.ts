import type { Node2D } from '../../../engine/flat/Node2D.ts';
import { stage } from '../../../engine/stage/stage.ts';

/** Makes a panel as large as the stage, and keeps it so when the phone is turned: nothing below it is in reach. */
export function fillStage(panel: Node2D): void {
  const fill = () => panel.resize(stage.width, stage.height);
  fill();
  stage.events.on('resize', panel, fill);
}
