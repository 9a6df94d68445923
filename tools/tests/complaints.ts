/*
 * Asks the TypeScript compiler for semantic complaints about the project while some files have
 * other texts. These texts and an altered tsconfig.json lie in memory over the real files, so
 * nothing on disk changes.
 */
import { readFileSync } from 'node:fs';
import { relative, resolve } from 'node:path';
import { createFileSystemLayer } from 'typescript/fs';
import { API } from 'typescript/sync';
import { ROOT } from '../art/build/paths.ts';

export interface Complaint {
  file: string;
  /** Place in the file's text. */
  pos: number;
  text: string;
}

/** What the compiler would say of the checkout if some of its files had another text. */
export function complaints(changed: Readonly<Record<string, string>>): Complaint[] {
  const config = resolve('tsconfig.json');
  // The match is put back with one more option behind it. Where the pattern finds nothing, long
  // types in messages stay cut short.
  const wordy = readFileSync(config, 'utf8').replace(
    /"compilerOptions": \{/,
    '$& "noErrorTruncation": true,',
  );
  const texts = Object.entries(changed).map(([file, text]): [string, string] => [resolve(file), text]);
  const api = new API();
  const fileSystem = createFileSystemLayer([...texts, [config, wordy]]);
  const [project] = api.createSnapshot({ openProjects: [config], fileSystem }).getProjects();
  const found = project!.program
    .getSemanticDiagnostics()
    .map(({ fileName = '', pos, text }) => ({ file: relative(ROOT, fileName), pos, text }));
  api.close();
  return found;
}
