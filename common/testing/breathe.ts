import { loader } from '../../engine/load/loader.ts';

/** Lets all files and answers come that need no time of the game, however long they take on a busy machine. */
export async function breathe(): Promise<void> {
  do await new Promise((next) => setTimeout(next));
  while (loader.busy);
}
