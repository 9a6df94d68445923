import { stage } from '../../../../engine/stage/stage.ts';
import type { ExportRow } from '../config/rows.ts';
import { PlayerInfo } from './PlayerInfo.ts';

/** What the stage tells of a jump to another game. */
export const JUMP = {
  success: 'NAVIGATE_SUCCESS',
  failed: 'NAVIGATE_FAILED',
  completed: 'NAVIGATE_COMPLETED',
} as const;

/** Takes the player to another game through the publisher's client. Without one, the jump has failed. */
export function jumpTo(row: ExportRow, over?: () => void): void {
  const tell = (event: string) => () => void stage.emit(event);
  const completed = () => {
    over?.();
    stage.emit(JUMP.completed);
  };
  const client = globalThis.qx?.sdk;
  if (client?.navigate2Mini)
    client.navigate2Mini(row, PlayerInfo.user_id, tell(JUMP.success), tell(JUMP.failed), completed);
  else {
    stage.emit(JUMP.failed);
    completed();
  }
}
