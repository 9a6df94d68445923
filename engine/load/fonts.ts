import { placeOf } from './places.ts';

/** The two faces of all texts on the stage, cut by the art build to the characters that a game uses. */
const FACES = [
  { family: 'ZCOOL KuaiLe', file: 'fonts/title.woff2' },
  { family: 'Noto Sans SC', file: 'fonts/text.woff2', weight: '100 900' },
];

/** Nobody waits longer than this (milliseconds) for beautiful letters; the phone's own serve as well. */
const PATIENCE = 4000;

/**
 * Brings the fonts. The stage measures texts when they are set, so this comes before the first of
 * them. A font that is missing costs nothing but its looks.
 */
export async function loadFonts(): Promise<void> {
  const loads = FACES.map(async ({ family, file, weight = 'normal' }) => {
    try {
      document.fonts.add(await new FontFace(family, `url("${placeOf(file)}")`, { weight }).load());
    } catch {
      console.warn(`The font ${family} (${file}) can't be loaded`);
    }
  });
  await Promise.race([Promise.all(loads), new Promise((resolve) => setTimeout(resolve, PATIENCE))]);
}
