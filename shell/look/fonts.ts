/** Brings the letters of the hall, cut by the art build to those in use; `root` is the hall's folder. */
export function addFonts(root: string): void {
  for (const [family, file] of [
    ['Hall Title', 'title'],
    ['Hall Text', 'text'],
  ]) {
    document.fonts.add(new FontFace(family!, `url(${root}shell/fonts/${file}.woff2)`, { display: 'block' }));
  }
}
