import { UserStore } from '../../../save/UserStore.ts';
import { ShotKind } from '../../shells/ShotKind.ts';

/** How a kind of enemy tank fires. Times are in milliseconds. */
export interface TankGun {
  shell: string;
  id: ShotKind;
  /** Shots of a round, and the time between them. */
  shots: number;
  onecd: number;
  /** From one round to the next, and how much longer it may take. */
  cd: number;
  spread: number;
  /** Where its rockets start, one after the other. */
  rack?: readonly string[];
}

const { cooldownValue } = UserStore;

/** By the tags of their units. */
export const TANK_GUNS: Readonly<Record<string, TankGun>> = {
  tank: { shell: 'ZD1', id: ShotKind.Shell, shots: 1, onecd: 0, cd: 2600 * cooldownValue, spread: 600 },
  tank6: { shell: 'ZD3', id: ShotKind.Shell, shots: 4, onecd: 300 * cooldownValue, cd: 2900, spread: 0 },
  tank16: {
    shell: 'ZD2',
    id: ShotKind.Missile,
    shots: 3,
    onecd: 3000 * cooldownValue,
    cd: 10_000,
    spread: 0,
    rack: ['Missile_001', 'Missile_002', 'Missile_003'],
  },
};
