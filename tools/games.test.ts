import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { expect, it } from 'vitest';
import { games } from '../sdkConfig/games.ts';
import { games as cards } from '../shell/look/games.ts';
import { filesBelow } from './art/build/paths.ts';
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

it.each(games)('%s knows no other game: what two of them need has a home in common/', (game) => {
  const strangers = filesBelow(`games/${game}`)
    .filter((file) => file.endsWith('.ts'))
    .flatMap((file) => {
      const named = readFileSync(file, 'utf8').matchAll(/'(\.\.?\/[^']+\.ts)'/g);
      return [...named].map(([, path]) => ({ file, asksFor: join(dirname(file), path!) }));
    })
    .filter(({ asksFor }) => asksFor.startsWith('games/') && !asksFor.startsWith(`games/${game}/`));
  expect(strangers).toEqual([]);
});
