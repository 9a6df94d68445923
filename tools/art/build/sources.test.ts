import { expect, test } from 'vitest';
import { withImports } from './sources.ts';

test('a recipe counts all code that it runs, and nothing that only types need', () => {
  const files = withImports(['games/runner/art/sound/music.ts']);
  // Imported over several lines, through another file.
  expect(files).toContain('tools/art/tone/score.ts');
  expect(files).toContain('tools/art/tone/pitch.ts');
  expect(files).not.toContain('games/runner/art/sound/effects.ts');
  expect(files).not.toContain('tools/art/recipe.ts');
});
