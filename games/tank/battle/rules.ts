// Every number that shapes how a battle plays; what it pays stands in save/pay.ts. Speeds are units in a tick
// of 12.5 ms, forces act for one tick of the physics on pieces of mass 1.

import type { Share } from '../../../engine/Share.ts';

/** The player's tank. */
export const PLAYER = {
  health: 500,
  shells: 5,
  /** Milliseconds until an empty gun has all its shells again. */
  reloadMs: 1500,
  /** Shots of a burst or a salvo, the time between two of a burst, and the gun's rest after them. */
  rounds: 3,
  burstGapMs: 150,
  restMs: 800,
} as const;

/** How the gun of one of the player's tanks fires. */
export interface Gun {
  /** What one shell does to whoever it hits. */
  power: number;
  /** The shell's model in the library. */
  shell: 'ZD1' | 'ZD2' | 'ZD5';
  /** One shell for each press, three one after the other, or three rockets at once. */
  fires: 'single' | 'burst' | 'salvo';
}

/**
 * The player's tanks by the names that the save knows, in the order of the shop, with their guns. Whoever adds one is
 * asked for its price (`save/pay.ts`), its model (`art/parts/playerTanks.ts`) and room in the shop
 * (`art/screens/layouts/shop.ts`).
 */
const TANKS = {
  Player1: { power: 560, shell: 'ZD1', fires: 'single' },
  Player2: { power: 600, shell: 'ZD1', fires: 'single' },
  Player3: { power: 200, shell: 'ZD1', fires: 'burst' },
  Player4: { power: 800, shell: 'ZD5', fires: 'single' },
  Player5: { power: 300, shell: 'ZD2', fires: 'salvo' },
  Player6: { power: 800, shell: 'ZD5', fires: 'single' },
} satisfies Record<string, Gun>;
export type TankName = keyof typeof TANKS;
export const GUNS: Readonly<Record<string, Gun>> = TANKS;

const blowOf = ({ power, fires }: Gun) => power * (fires === 'single' ? 1 : PLAYER.rounds);
const HARDEST = Math.max(...Object.values(GUNS).map(blowOf));
/** How hard a tank hits with one press of the button, all its shots together: 1 is the hardest of all. */
export const strengthOf = (tank: string): number => (GUNS[tank] ? blowOf(GUNS[tank]) / HARDEST : 0);

/** What an enemy stands, does and is worth fearing for. */
export interface Strength {
  health: number;
  /** Of one shot, before the game's own factor (`UserStore.hurtValue`). */
  damage: number;
  speed: number;
}

/** Enemies by their classes in enemies/. How kinds of tanks fire stands in enemies/tank/guns.ts. */
export const ENEMIES = {
  tank: { health: 560, damage: 10, speed: 0.01 },
  infantry: { health: 1, damage: 5, speed: 0.01 },
  /** A car drives so many units in each step of the physics. */
  car: { health: 1, damage: 10, speed: 0.1 },
  flyingSoldier: { health: 1, damage: 10, speed: 0.05 },
  drone: { health: 20, damage: 10, speed: 0.05 },
  /** The damage is that of its machine gun. */
  helicopter: { health: 1, damage: 6, speed: 0.05 },
  bomber: { health: 3000, damage: 10, speed: 0.05 },
  boss: { health: 4000, damage: 10, speed: 0.05 },
} as const satisfies Record<string, Strength>;

/** Seconds from the last hit until the boss falls on his face. */
export const BOSS_FALLS = 2.05;

/** Damage of the rockets that are fired from helicopters. */
export const HELICOPTER_ROCKET = 25;

/** Shells are spent after so many units. Missiles rise so high on their way, at a share of a shell's speed. */
export const SHELL = { speed: 0.9, range: 80, missile: { high: 8, pace: 0.5 satisfies Share } } as const;

/** What shells and barrels do to whoever stands near. */
export const BLAST = {
  /** Width, height and depth of what a shell's blast reaches: one storey of a house, not all of them. */
  reach: [6, 1.6, 6],
  /** Share of the power that reaches those who were not hit themselves. */
  share: 0.5 satisfies Share,
  /** How far a barrel's blast reaches on all sides, and what it does there. */
  barrelReach: 5,
  barrelPower: 10_000,
} as const;

/** How a blast throws people and pieces: turned, pushed aside and lifted by up to so much. */
export const BLOWN = { torque: 20, spread: 100, lift: 400 } as const;
/** What falls with its storey or its wall is thrown less far. */
export const FALLEN = { torque: 20, spread: 80, lift: 200 } as const;
/** Pieces of one thing are driven apart by this much: they come out of the fire before it is gone. */
export const APART = 330;
