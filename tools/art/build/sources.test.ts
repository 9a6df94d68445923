import { expect, test } from 'vitest';
import { withImports } from './sources.ts';

test('a recipe counts all code that it runs, and nothing that only types need', () => {
  const files = withImports(['games/runner/art/screens/layouts/race.ts']);
  // Its import goes over several lines.
  expect(files).toContain('tools/art/kit/parts.ts');
  // Imported by that one.
  expect(files).toContain('shell/bannerHeight.ts');
  expect(files).not.toContain('engine/flat/description.ts');
});
