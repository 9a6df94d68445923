import { readdirSync, readFileSync } from 'node:fs';
import { expect, it } from 'vitest';
import { games } from '../sdkConfig/games.ts';
import { games as cards } from '../shell/look/games.ts';
import { COLOURS } from './art/kit/colours.ts';

// Whoever adds a game is told here what else has to know it.

it('each folder in games/ stands in the list of games, which has no other', () => {
  expect(readdirSync('games').sort()).toEqual([...games].sort());
});

it('the hall has a card for each game, in the colours of its buttons', () => {
  const styles = readFileSync('shell/look/tones.css', 'utf8');
  const tonesOf = (look: string) =>
    [...(new RegExp(`\\.${look} \\{([^}]*)`).exec(styles)?.[1] ?? '').matchAll(/#\w+/g)]
      .join(' ')
      .toUpperCase();
  const inHall = cards.map(({ folder, look }) => [folder, tonesOf(look)]);
  const asInGame = games.map((game) => [`games/${game}`, Object.values(COLOURS[game].frame).join(' ')]);
  expect(Object.fromEntries(inHall)).toEqual(Object.fromEntries(asInGame));
});

it('the linter keeps each game from knowing any other', () => {
  const rules: { includes: string[]; linter: object }[] = JSON.parse(
    readFileSync('biome.json', 'utf8'),
  ).overrides;
  for (const game of games) {
    const own = JSON.stringify(rules.find(({ includes }) => includes.join() === `games/${game}/**`));
    const open = games.filter((other) => other !== game && !own?.includes(`"**/${other}/**"`));
    expect(open, `from games/${game}, biome.json lets in`).toEqual([]);
  }
});
