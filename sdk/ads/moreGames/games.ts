import type { OnlineRecord } from '../../core/online/record.ts';
import { isRecord } from '../../core/online/record.ts';
import { SdkCache } from '../../core/store/SdkCache.ts';
import { radomSort } from '../../core/tools/random.ts';

/** A game of the house, as the online record names it. */
export interface RecomGameData {
  id: string | number;
  /** Its picture. */
  uri?: string;
  name?: string;
  /** What else the record says of it: hosts find there how to open the game. */
  [field: string]: unknown;
}

/** More games than this are never shown; each visit draws others. */
const MOST = 10;

/** What the online record says of other games. What it leaves out stays as it was. */
export const moreGames = {
  mainSwitch: false,
  isRun: true,
  /** How many games the views have room for. */
  showGameNum: 7,
  /** Seconds between two games that take turns in one place. */
  refreshTime: 3,
  iconPlay: false,
  bannerPlay: false,
  morePlay: false,
  dataPlay: [] as RecomGameData[],
};

export function readRecord({ recommendGameData, crossSwitch }: OnlineRecord): void {
  if (isRecord(recommendGameData)) readGames(recommendGameData);
  if (isRecord(crossSwitch)) readSwitches(crossSwitch);
}

function readGames({ dataPlay, baseUrl, isRun }: Record<string, unknown>): void {
  const games = Array.isArray(dataPlay) ? (dataPlay.filter(isRecord) as RecomGameData[]) : [];
  const home = typeof baseUrl === 'string' ? baseUrl.replace(/^http:/, 'https:') : '';
  moreGames.dataPlay = radomSort(games.map((game) => ({ ...game, ...placeOf(game, home) }))).slice(0, MOST);
  moreGames.isRun = Boolean(isRun);
  grow(moreGames.dataPlay.length);
}

function placeOf({ uri }: RecomGameData, home: string): { uri?: string } {
  return home && typeof uri === 'string' && !uri.startsWith('http') ? { uri: home + uri } : {};
}

function readSwitches(given: Record<string, unknown>): void {
  moreGames.mainSwitch = Boolean(given.mainSwitch);
  moreGames.refreshTime = Number(given.refreshTime);
  moreGames.iconPlay = Boolean(given.iconPlay);
  moreGames.bannerPlay = Boolean(given.bannerPlay);
  moreGames.morePlay = Boolean(given.morePlay);
  grow(Number(given.showGameNum) || 0);
}

function grow(count: number): void {
  moreGames.showGameNum = Math.max(moreGames.showGameNum, count);
}

const clickKey = ({ id }: RecomGameData) => SdkCache.MG_ICON_CLICK + id;

/** The games in the order in which they are shown: those the player has never looked at come first. */
export function gamesInOrder(): RecomGameData[] {
  const seen = (game: RecomGameData) => SdkCache.getItem(clickKey(game), false);
  const fresh = moreGames.dataPlay.filter((game) => !seen(game));
  return [...radomSort(fresh), ...radomSort(moreGames.dataPlay.filter(seen))];
}

/** The player has looked at a game. */
export function noteClick(game: RecomGameData): void {
  SdkCache.setItem(clickKey(game), true);
}
