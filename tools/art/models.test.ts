/*
 * Runs the glTF validator over the built binary models and fails with the path and message of each
 * error.
 */
import { readFileSync } from 'node:fs';
import { validateBytes } from 'gltf-validator';
import { expect, it } from 'vitest';
import { filesBelow } from './build/paths.ts';

/** The validator's word for what other programs refuse. */
const ERROR = 0;

it('writes all models as other programs read them', async () => {
  // The first four bytes decide what is a model, whatever its file is called.
  const models = filesBelow('built')
    .map((path) => ({ path, bytes: readFileSync(path) }))
    .filter(({ bytes }) => bytes.toString('latin1', 0, 4) === 'glTF');
  // Without this count, a search that finds nothing would pass.
  expect(models.length).toBeGreaterThan(100);
  const faults = await Promise.all(
    models.map(async ({ path, bytes }) => {
      const { issues } = await validateBytes(new Uint8Array(bytes));
      return issues.messages
        .filter(({ severity }) => severity === ERROR)
        .map(({ message }) => `${path}: ${message}`);
    }),
  );
  expect(faults.flat()).toEqual([]);
});
