const mounts = new Map<string, string>();

export function mountFolder(beginning: string, folder: string): void {
  mounts.set(beginning, folder.endsWith('/') ? folder : `${folder}/`);
}

/** The address of a path: web addresses as they are, others from where they are mounted or from the page. */
export function placeOf(path: string): string {
  const beginning = [...mounts.keys()]
    .filter((beginning) => path.startsWith(beginning))
    .sort((one, other) => other.length - one.length)[0];
  const place = beginning === undefined ? path : mounts.get(beginning)! + path.slice(beginning.length);
  return new URL(place, document.baseURI).href;
}
