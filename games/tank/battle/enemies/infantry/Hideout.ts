import type { Object3D } from 'three';
import { blowAway } from '../../damage/wreck.ts';
import { partNamed } from '../../find.ts';
import type { LevelDirector } from '../../LevelDirector.ts';

/** Milliseconds until a door or a pane that was blown out hits others, and until it is gone. */
const FLIGHT = { solidAfter: 200, goneAfter: 1000 };

/** What a soldier hides behind: a pane that he shoots out, or a door that he blows open. */
export class Hideout {
  private door: Object3D | undefined;
  private jianzhu: string | undefined;
  private windows: string | undefined;

  constructor(
    private readonly level: LevelDirector,
    soldier: Object3D,
  ) {
    const marked = (name: string) => partNamed(soldier, name)?.children[0]?.name;
    const door = marked('door');
    this.door = (door && partNamed(level.owner, door)) || undefined;
    this.jianzhu = marked('jianzhu');
    this.windows = marked('win');
  }

  windowsXiaoShi(): void {
    if (!this.jianzhu || !this.windows) return;
    const panes = this.level.suiPian.find(({ nodeName }) => nodeName === this.jianzhu)?.rootBoLi ?? [];
    const at = panes.findIndex(({ name }) => name === this.windows);
    if (at < 0) return;
    blowAway(panes.splice(at, 1), FLIGHT);
    this.jianzhu = undefined;
    this.windows = undefined;
  }

  doorXiaoShi(): void {
    const leaf = this.door && partNamed(this.door, 'door');
    if (leaf) blowAway([leaf], FLIGHT);
    this.door = undefined;
  }
}
