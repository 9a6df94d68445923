import type { Game } from './games.ts';

/** From the light at the upper edge to the contour. */
export interface Tones {
  light: string;
  face: string;
  lip: string;
  deep: string;
}

/** What all screens of a game wear. */
interface Colours {
  /** Its card in the hall, its page until it draws, and the frames, boards and keys in it. */
  frame: Tones;
  /** What lies on a board. */
  tint: string;
  /** The main button. */
  play: Tones;
  /** The contour of marks on keys. */
  mark: string;
}

/** The colours of each game. They stand apart from its words: drawings are made anew when this file changes. */
export const colours: Record<Game, Colours> = {
  runner: {
    frame: { light: '#7CC4FF', face: '#2F8BFF', lip: '#1B5FD6', deep: '#123A94' },
    tint: '#B5D0F4',
    play: { light: '#FFEB8F', face: '#FFC61E', lip: '#F08A00', deep: '#8A3F00' },
    mark: '#0B2A78',
  },
  rope: {
    frame: { light: '#FFC585', face: '#FF8A1F', lip: '#D96200', deep: '#7A3000' },
    tint: '#F6D2AA',
    play: { light: '#9AE0FF', face: '#27A9F5', lip: '#0F76C4', deep: '#0B3F7D' },
    mark: '#5E2400',
  },
  tank: {
    frame: { light: '#CBE08F', face: '#8CA84C', lip: '#64802F', deep: '#34461A' },
    tint: '#D3DFB4',
    play: { light: '#FFD99A', face: '#FF9A2E', lip: '#D96200', deep: '#7A3000' },
    mark: '#26340F',
  },
  dressup: {
    frame: { light: '#FFB9D6', face: '#FF5FA2', lip: '#D1307A', deep: '#7F1046' },
    tint: '#F9C4DB',
    play: { light: '#A5F1F5', face: '#18B7C4', lip: '#0C8492', deep: '#054B54' },
    mark: '#640C36',
  },
  nailsalon: {
    frame: { light: '#A2EFE2', face: '#2CC9B5', lip: '#148F82', deep: '#07524B' },
    tint: '#B4E7DE',
    play: { light: '#FFB3C8', face: '#FF5C8A', lip: '#D12F62', deep: '#7D1237' },
    mark: '#043E39',
  },
};

/** All games, for whoever draws something for each of them. */
export const dressedGames = Object.keys(colours) as Game[];
