import type { MUSIC, SOUNDS } from '../art/sound/recipes.ts';

/** Sounds and music by the names that their recipes have: whatever `art/sound/recipes.ts` makes can be played. */
export type ESounds = keyof typeof SOUNDS;
export type EBGMs = keyof typeof MUSIC;

/** Those that scripts from outside know as members. Nothing is played by the name `null`. */
export const ESounds = {
  null: '',
  EnemyDie: 'EnemyDie',
  EnemyDieTwo: 'EnemyDieTwo',
  EnenyShot: 'EnenyShot',
  Explosion: 'Explosion',
  Fireworks_Misc: 'Fireworks_Misc',
  PlayerRef: 'PlayerRef',
  PlayerRopeDim: 'PlayerRopeDim',
  PlayerShortRope: 'PlayerShortRope',
} as const satisfies { null: '' } & { [Name in ESounds]?: Name };
export const EBGMs = { null: '', battleBGM: 'battleBGM' } as const satisfies { null: '' } & {
  [Name in EBGMs]?: Name;
};

/** All sounds, music left out. */
export const ALL_SOUNDS = /\/sound\/wav\/\w+\.wav$/;
