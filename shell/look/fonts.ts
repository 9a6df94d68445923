/** Brings the letters of the hall, cut by the art build to those in use; `root` is the hall's folder. */
export function addFonts(root: string): void {
  for (const [family, file, weight] of [
    ['Hall Title', 'title', '400'],
    // Where the weight isn't named, Safari makes bold letters bolder still.
    ['Hall Text', 'text', '700'],
  ] as const) {
    const source = `url(${root}shell/fonts/${file}.woff2)`;
    document.fonts.add(new FontFace(family, source, { display: 'block', weight }));
  }
}
