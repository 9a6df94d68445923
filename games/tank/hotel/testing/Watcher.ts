import type { Object3D } from 'three';
import { getScript } from '../../../../engine/script/life.ts';
import { WALLS } from '../art/plan/walls.ts';
import { Handyman } from '../characters/Handyman.ts';
import { HotelCleaner } from '../characters/HotelCleaner.ts';
import { HotelGuest, Visit } from '../characters/HotelGuest.ts';
import { facilityOn } from '../facilities/Facility.ts';
import type { HotelDirector } from '../HotelDirector.ts';

/** Ticks after which a guest is stuck, and after which a line stands still. */
const LONG = 60 * 60;
const LONG_IN_LINE = 3 * LONG;
const WAITS: readonly number[] = [Visit.AtDesk, Visit.InLine];
/** So many turns back within about a second are a tremble. */
const TREMBLES = 3;
const FORGETS = 0.98;
/** Units from the middle of a wall in which nobody's middle may be. */
const INSIDE = 0.2;

interface Trace {
  x: number;
  z: number;
  dx: number;
  dz: number;
  turnsBack: number;
  step: number;
  since: number;
}

/** Looks after all who walk by themselves: nobody may tremble, be stuck, or walk through a wall. */
export class Watcher {
  readonly complaints = new Set<string>();
  private readonly traces = new Map<Object3D, Trace>();
  private tick = 0;

  constructor(private readonly hotel: HotelDirector) {}

  /** After each tick. */
  look(): void {
    this.tick++;
    for (const node of this.hotel.owner.children) {
      const guest = getScript(node, HotelGuest);
      const who = guest ?? getScript(node, HotelCleaner) ?? getScript(node, Handyman);
      if (who) this.follow(node, `${who.constructor.name}`, guest?.selfWorkState ?? 0);
    }
    for (const node of this.traces.keys()) if (!node.parent) this.traces.delete(node);
  }

  private follow(node: Object3D, who: string, step: number): void {
    const { x, z } = node.position;
    const before = this.traces.get(node) ?? { x, z, dx: 0, dz: 0, turnsBack: 0, step, since: this.tick };
    const [dx, dz] = [x - before.x, z - before.z];
    const turnsBack = before.turnsBack * FORGETS + (dx * before.dx + dz * before.dz < 0 ? 1 : 0);
    const since = before.step === step ? before.since : this.tick;
    this.traces.set(node, { x, z, dx, dz, turnsBack, step, since });
    const complain = (what: string) =>
      this.complaints.add(`${who} ${what} at ${Math.round(x)} ${Math.round(z)}, step ${step}`);
    if (turnsBack > TREMBLES) complain('trembles');
    if (step && this.tick - since > (WAITS.includes(step) ? LONG_IN_LINE : LONG)) complain('is stuck');
    if (this.isInWall(x, z)) complain('is in a wall');
  }

  private isInWall(x: number, z: number): boolean {
    return WALLS.some(({ line: [x0, z0, x1, z1], of }) => {
      const aside = Math.abs(x - (x0 + x1) / 2) - Math.abs(x1 - x0) / 2;
      const ahead = Math.abs(z - (z0 + z1) / 2) - Math.abs(z1 - z0) / 2;
      return aside < INSIDE && ahead < INSIDE && of.some((id) => this.stands(id));
    });
  }

  private stands(id: string): boolean {
    const { hotel } = this;
    const node = hotel.getHotelZoneById(id) ?? hotel.getHotelRoomNode(id) ?? hotel.getHotelToiletById(id);
    return id === 'house' || facilityOn(node!)!.selfLevel > 0;
  }
}
