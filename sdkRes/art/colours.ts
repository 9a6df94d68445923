import type { Game } from '../../sdkConfig/games.ts';

/**
 * The SDK's parts wear the colours of the game that they stand over. They are drawn in those of the
 * runner: the frame's light, face, lip, contour and tint, then the same four tones of the main button.
 */
const COLOURS: Record<Game, string> = {
  runner: '#7CC4FF #2F8BFF #1B5FD6 #123A94 #B5D0F4 #FFEB8F #FFC61E #F08A00 #8A3F00',
  rope: '#FFC585 #FF8A1F #D96200 #7A3000 #F6D2AA #9AE0FF #27A9F5 #0F76C4 #0B3F7D',
  tank: '#CBE08F #8CA84C #64802F #34461A #D3DFB4 #FFD99A #FF9A2E #D96200 #7A3000',
  dressup: '#FFB9D6 #FF5FA2 #D1307A #7F1046 #F9C4DB #A5F1F5 #18B7C4 #0C8492 #054B54',
  nailsalon: '#A2EFE2 #2CC9B5 #148F82 #07524B #B4E7DE #FFB3C8 #FF5C8A #D12F62 #7D1237',
};

const drawnIn = COLOURS.runner.split(' ');

/** Puts a game's colours into a drawing or a layout. */
export function recolour(source: string, game: Game): string {
  const tones = COLOURS[game].split(' ');
  return source.replace(/#[\dA-F]{6}/gi, (tone) => tones[drawnIn.indexOf(tone.toUpperCase())] ?? tone);
}
