import { loader } from '../../../engine/load/loader.ts';
import { modelFile } from '../runner/files.ts';

/** Races on the same shore, one after the other. */
const RACES = 10;
/** The first shore is part of the main scene, each further one is a file. */
const FILES = /\/Shore\d+\.lh$/;

export const shoreFile = (shore: number): string => modelFile(`Shore${shore}`);

/** Along which shore the classic race of a level leads. Behind the last shore, the first comes again. */
export function shoreOf(level: number): number {
  const all = 1 + loader.listed(FILES).length;
  return Math.floor(level / RACES) % all;
}

/** Whether the race of a level is the first on its shore. */
export const isFirstOnShore = (level: number): boolean => level % RACES === 0;

/** The files of the shores that these levels need. */
export const shoreFilesOf = (...levels: number[]): string[] => [
  ...new Set(levels.map(shoreOf).filter(Boolean).map(shoreFile)),
];

/** Brings the shores of a level and the next one, while the player does something else; others are given up. */
export function prefetchShores(level: number): void {
  const wanted = shoreFilesOf(level, level + 1);
  for (const file of loader.listed(FILES)) if (!wanted.includes(file)) loader.forget(file);
  if (wanted.length > 0) void loader.prefetch(wanted);
}
