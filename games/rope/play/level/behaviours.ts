import type { PersonName } from '../../art/people/looks.ts';
import type { PrefabName } from '../../load/_AllPrefabsNames.ts';
import type { EngineBehaviour } from '../../scene/EngineBehaviour.ts';
import { Copter } from '../air/Copter.ts';
import { Agent } from '../person/Agent.ts';
import { Man } from '../person/Man.ts';
import { Woman } from '../person/Woman.ts';
import { AirShip } from '../prop/AirShip.ts';
import { Box } from '../prop/Box.ts';
import { Brick } from '../prop/Brick.ts';
import { Explosive } from '../prop/Explosive.ts';
import { IronWeight } from '../prop/IronWeight.ts';
import { Plank } from '../prop/Plank.ts';
import { Trunk } from '../prop/Trunk.ts';
import { Wood } from '../prop/Wood.ts';

type Kind = new () => EngineBehaviour;
const VILLAIN_KINDS: readonly Kind[] = [Agent, Man, Copter];

/** Who stands and shoots, who walks to the player, and who is a friend. */
const PEOPLE: Record<PersonName, Kind> = {
  Agent: Agent,
  Woman: Woman,
  man: Man,
  Terriest: Agent,
  Coah: Man,
  Cop: Woman,
  Ninja: Man,
};

/** What the things of a level do, by their prefabs. The order is that in which they announce themselves. */
export const BEHAVIOURS: readonly [PrefabName, Kind][] = [
  ['Wooden_Box', Box],
  ['WaterTankPlank_14', Wood],
  ['WaterTankPlank_25', Wood],
  ['WaterTankPlank_27', Wood],
  ['WaterTankPlank_27_1', Wood],
  ['Wooden_Scaffoldings_8', Wood],
  ['Iron', IronWeight],
  ['Brick', Brick],
  ['Airship', AirShip],
  ['Plank_Plan', Plank],
  ['truck', Trunk],
  ...(Object.entries(PEOPLE) as [PersonName, Kind][]),
  ['Explosive_Barrel', Explosive],
  ['Aircraft', Copter],
];

/** Prefabs of those who have to be beaten. */
export const VILLAINS: readonly string[] = BEHAVIOURS.flatMap(([prefab, kind]) =>
  VILLAIN_KINDS.includes(kind) ? [prefab] : [],
);
