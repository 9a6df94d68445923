/** How a skin's gun fires. */
export interface Gun {
  /** What one shell does to whoever it hits. */
  power: number;
  /** The shell's model in the library. */
  shell: 'ZD1' | 'ZD2' | 'ZD5';
  /** One shell for each press, three one after the other, or three rockets at once. */
  fires: 'single' | 'burst' | 'salvo';
}

/** The player's tanks by their names, which the shop and the models use, too. */
export const GUNS: Readonly<Record<string, Gun>> = {
  Player1: { power: 560, shell: 'ZD1', fires: 'single' },
  Player2: { power: 600, shell: 'ZD1', fires: 'single' },
  Player3: { power: 200, shell: 'ZD1', fires: 'burst' },
  Player4: { power: 800, shell: 'ZD5', fires: 'single' },
  Player5: { power: 300, shell: 'ZD2', fires: 'salvo' },
  Player6: { power: 800, shell: 'ZD5', fires: 'single' },
};

/** Shots of a burst or a salvo. */
export const ROUNDS = 3;
/** Milliseconds between two shots of a burst. */
export const BURST_GAP = 150;
