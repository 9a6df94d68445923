import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { join } from 'node:path';
import subsetFont from 'subset-font';
import type { Game } from '../../sdkConfig/games.ts';
import { recall, remember } from './build/memory.ts';
import { filesBelow, ROOT } from './build/paths.ts';
import { fingerprint, withImports } from './build/sources.ts';
import type { Recipe } from './recipe.ts';
import { titleFont } from './titleFont.ts';

const { resolve } = createRequire(import.meta.url);

/** For running text and clocks. */
export const TEXT_FONT = resolve('@expo-google-fonts/noto-sans-sc/700Bold/NotoSansSC_700Bold.ttf');

/** Letters keep their distances and, as the licence asks, their copyright and licence (names 0, 13, 14). */
const CUT = { targetFormat: 'woff2', keepFeatures: ['kern'], preserveNameIds: [0, 13, 14] } as const;

const HOLDS_TEXT = /(?<!\.test)\.(ts|json|html|css|svg)$/;
const ALWAYS =
  Array.from({ length: 95 }, (_, at) => String.fromCharCode(32 + at)).join('') +
  '×·…，。！？：、（）《》“”￥';

/**
 * The two fonts of the app, cut to the characters that the sources in these folders of the checkout use, and
 * whatever they import.
 * Whatever else comes up, such as a player's name, the phone writes in its own font.
 */
export function fonts(folders: string[]): Recipe {
  return {
    name: 'fonts',
    from: folders.map((folder) => `/${folder}`),
    async make() {
      const used = charactersOf(folders);
      // Nearly every change touches a source of texts, and few bring a new character.
      const print = fingerprint(['tools/art/fonts.ts'], [used]);
      const name = `fonts for ${folders}`;
      let last = recall<CutFonts>(name);
      if (last?.print !== print) {
        last = { print, title: await cut(titleFont(), used), text: await cut(TEXT_FONT, used) };
        remember(name, last);
      }
      return {
        'fonts/title.woff2': Buffer.from(last.title, 'base64'),
        'fonts/text.woff2': Buffer.from(last.text, 'base64'),
      };
    },
  };
}

/** Fonts as they were cut last, and what for. */
interface CutFonts {
  print: string;
  title: string;
  text: string;
}

async function cut(file: string, used: string): Promise<string> {
  return (await subsetFont(readFileSync(file), used, CUT)).toString('base64');
}

/** Where texts stand that players of every game may see. */
const SHARED = ['common', 'engine', 'sdk', 'sdkPref', 'sdkConfig', 'tools/art/kit'];

/** The fonts of a game, with the characters that its own files use and those of the panels that it shares. */
export const gameFonts = (game: Game): Recipe => fonts([`games/${game}`, ...SHARED]);

function charactersOf(folders: string[]): string {
  const files = withImports(folders.flatMap(filesBelow)).filter((file) => HOLDS_TEXT.test(file));
  const texts = files.map((file) => readFileSync(join(ROOT, file), 'utf8'));
  return [...new Set([ALWAYS, ...texts].join(''))].sort().join('');
}
