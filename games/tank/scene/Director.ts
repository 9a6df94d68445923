import type { Object3D } from 'three';
import type { TurretState } from '../battle/player/TurretState.ts';

interface PlayersTank {
  /** The name of its model. */
  readonly selfId: string | 0;
  readonly selfHealth: number;
  /** What its turret does. */
  setSelfState(state: TurretState): void;
}

/** What the screens ask of the battle. */
export interface Director {
  /** Root of the level. */
  readonly owner: Object3D;
  actionState: number;
  /** The enemies that are left. */
  readonly npcs: readonly Object3D[];
  /** The player's tank, by what it is and where it stands. */
  readonly player: PlayersTank | null;
  readonly playerControl: Object3D;
  /** There while the camera rides behind the last shell. */
  readonly levelCameraTrackNode: Object3D | null;
  setActiionState(state: number): void;
  gameStart(): void;

  touchMouseDown(): void;
  touchMouseMove(): void;
  touchMouseUp(): void;

  /** Shells left. */
  tankZiDanNum(): number;
  /** The scope goes up; the player leaves it without a shot. */
  tankAim(): void;
  takeCover(): void;
  /** The scope goes down. */
  miaoZhunLiKai(): void;
  /** A touch keeps a raised scope up. */
  DoubleAim(): void;
  /** A drag begins at the finger. */
  cameraRotateData(): void;
  clearZhiYin3(): void;

  /** The player goes on after a defeat. */
  resetPlayerData(): void;
  /** Puts on the tank that was offered, or the one that the shop has equipped. */
  tuiSongSkin(): void;
  resetSkin(): void;
}
