import { readdirSync } from 'node:fs';
import type { Shore } from './Shore.ts';

/**
 * Each folder here that begins with a number is a shore. The classic race comes to the next one every ten races, and
 * begins again behind the last.
 */
export const SHORES = readdirSync(import.meta.dirname)
  .filter((name) => /^\d/.test(name))
  .sort(new Intl.Collator('en', { numeric: true }).compare);

export async function readShore(folder: string): Promise<Shore> {
  const { default: shore }: { default: Shore } = await import(`./${folder}/shore.ts`);
  return shore;
}
