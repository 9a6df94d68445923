/*
 * Replaces the loader's `load` and `get`, so that a test decides when a model arrives or fails. A
 * load of a held file stays pending until the returned function is called with the model's number.
 */
import { Group } from 'three';
import { vi } from 'vitest';
import { loader } from '../../../engine/load/loader.ts';
import { modelFile, modelName } from '../runner/files.ts';
import { standIn } from './track.ts';

/** Holds back the files of these models; each comes when it is told to, or fails. */
export function slowModels(...numbers: number[]) {
  const files = new Map<string, { answer?: (there: boolean) => void; there: boolean }>();
  for (const number of numbers) files.set(modelFile(modelName(number)), { there: false });
  vi.spyOn(loader, 'load').mockImplementation(async (paths) => {
    const file = files.get([paths].flat()[0]!);
    // A file that has come answers true at once; one that isn't held here answers false, like a
    // failed load.
    if (!file || file.there) return Boolean(file);
    return new Promise((answer) => Object.assign(file, { answer }));
  });
  vi.spyOn(loader, 'get').mockImplementation((path): never => {
    const scene = new Group().add(standIn(path.match(/Player\d+/)?.[0] ?? ''));
    const model = { scene, settings: {}, extras: new Map(), clips: [] };
    return (files.get(path)?.there ? model : undefined) as never;
  });
  return async (number: number, there = true) => {
    const file = files.get(modelFile(modelName(number)))!;
    file.there = there;
    file.answer?.(there);
    // Lets code that awaits the file run on for a few microtasks before the test looks.
    for (let turn = 0; turn < 5; turn++) await Promise.resolve();
  };
}
