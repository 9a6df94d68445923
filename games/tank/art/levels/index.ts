import type { UserStore } from '../../save/UserStore.ts';
import { greenHills } from './01-green-hills.ts';
import { sandPit } from './02-sandbox.ts';
import { blockTown } from './03-block-town.ts';
import { harvestFarm } from './04-harvest-farm.ts';
import { snowVillage } from './05-snow-village.ts';
import { bathHarbour } from './06-bath-harbour.ts';
import { lostJungle } from './07-lost-jungle.ts';
import { nightFunfair } from './08-night-funfair.ts';
import { cheeseMoon } from './09-cheese-moon.ts';
import { monsterCity } from './10-monster-city.ts';
import type { Level } from './Level.ts';

/** In the order in which they are played. The game goes through `UserStore.levelMax` of them. */
export const LEVELS = [
  greenHills,
  sandPit,
  blockTown,
  harvestFarm,
  snowVillage,
  bathHarbour,
  lostJungle,
  nightFunfair,
  cheeseMoon,
  monsterCity,
] as const satisfies readonly Level[] & { length: typeof UserStore.levelMax };
