const mounts = new Map<string, string>();

/** Paths, and the file names under which their present versions are asked for. */
export type Versions = Record<string, string>;
let versions: Versions = {};

export function useVersions(list: Versions): void {
  versions = list;
}

/** The files of the game whose paths look so; none before the list has been read. */
export const listed = (path: RegExp) => Object.keys(versions).filter((each) => path.test(each));

export function mountFolder(beginning: string, folder: string): void {
  mounts.set(beginning, folder.endsWith('/') ? folder : `${folder}/`);
}

/** The address of a path: web addresses as they are, others from where they are mounted or from the page. */
export function placeOf(asked: string): string {
  const path = versions[asked] ?? asked;
  const beginning = [...mounts.keys()]
    .filter((beginning) => path.startsWith(beginning))
    .sort((one, other) => other.length - one.length)[0];
  const place = beginning === undefined ? path : mounts.get(beginning)! + path.slice(beginning.length);
  // A game may have mounted folders of its own, whose files are listed by where they lie.
  return new URL(versions[place] ?? place, document.baseURI).href;
}
