import { createHash } from 'node:crypto';
import { readFileSync, rmSync, statSync, utimesSync } from 'node:fs';
import { join } from 'node:path';
import { deserialize, serialize } from 'node:v8';
import { writeWhole } from './memory.ts';
import { filesBelow, ROOT } from './paths.ts';

/**
 * What took long to make, one file for each fingerprint of what it was made from. Builds side by side may share the
 * folder.
 */
export class Kept<Thing> {
  constructor(
    private readonly folder: string,
    private readonly mostBytes: number,
  ) {}

  /** Nothing, when it was never kept, was cleared away, or isn't whole any more. */
  find(print: string): Thing | undefined {
    const file = join(ROOT, this.folder, print);
    try {
      const content = readFileSync(file);
      const thing = content.subarray(SUM_BYTES);
      if (!sumOf(thing).equals(content.subarray(0, SUM_BYTES))) return undefined;
      utimesSync(file, new Date(), new Date());
      return deserialize(thing);
    } catch {
      return undefined;
    }
  }

  keep(print: string, thing: Thing): void {
    const content = serialize(thing);
    writeWhole(join(ROOT, this.folder, print), Buffer.concat([sumOf(content), content]));
  }

  /** Removes what nobody used for longest, until there is room. */
  clear(): void {
    const files = filesBelow(this.folder)
      .flatMap((name) => {
        const file = join(ROOT, name);
        // A build beside this one may have removed it already.
        const facts = statSync(file, { throwIfNoEntry: false });
        return facts ? [{ file, size: facts.size, used: facts.mtimeMs }] : [];
      })
      .sort((one, other) => other.used - one.used);
    let bytes = 0;
    for (const { file, size } of files) {
      bytes += size;
      if (bytes > this.mostBytes) rmSync(file, { force: true });
    }
  }
}

const sumOf = (content: Uint8Array) => createHash('sha256').update(content).digest();
const SUM_BYTES = 32;
