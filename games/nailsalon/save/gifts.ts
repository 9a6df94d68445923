import { dayDiff } from '../../../common/toolkit/dayDiff.ts';
import { storage } from '../../../engine/storage.ts';
import { GameGlobals } from '../state/GameGlobals.ts';
import { ToolState } from '../tables/GameTables.ts';
import { adwards, signTool } from '../tables/pay.ts';
import { UserRecord } from './UserRecord.ts';

export const WEEK = adwards.length;

/** Another game of the house once kept its days under the same names. This one has names of its own. */
const [TIME, DAY] = ['sign_time', 'sign_day'];
const own = (key: string) => `nailsalon-${key}`;
/** Only this game writes it, so it tells whether days under the shared names are its own. */
const OLD_TRACE = 'game-singed';

export interface SignData {
  /** When the last gift was taken, in milliseconds since 1970, or 0. */
  signTime: number;
  /** Gifts of this week that were taken. */
  signDay: number;
}

/** The days that were kept. */
export function readDays(): SignData {
  if (storage.get(own(TIME)) === null) {
    const isOurs = storage.get(OLD_TRACE) !== null;
    keepDays(isOurs ? { signTime: kept(TIME), signDay: kept(DAY) } : { signTime: 0, signDay: 0 });
  }
  const signDay = kept(own(DAY));
  return { signTime: kept(own(TIME)), signDay: signDay <= WEEK ? signDay : 0 };
}

export function keepDays({ signTime, signDay }: SignData): void {
  storage.set(own(TIME), String(signTime));
  storage.set(own(DAY), String(signDay));
}

/** Whether a day has gone by since the last gift. */
export const isGiftDue = ({ signTime }: SignData) => dayDiff(signTime, Date.now()) > 0;

/** The tool that a day gives, if it gives one. */
export const toolOf = (day: number) => signTool[day];

/** Pays the gift of a day, coins so many times. */
export function payGift(day: number, times: number): void {
  const tool = toolOf(day);
  if (tool) giveTool(...tool);
  else UserRecord.inst.setGold(times * Number(adwards[day - 1]));
}

/** Makes a tool the one in use of its kind. */
export function giveTool(kind: number, tool: number): void {
  const tools = GameGlobals.shopTools[kind]!;
  const { inUse, owned } = ToolState;
  GameGlobals.shopTools[kind] = tools.map((state, at) =>
    at === tool ? inUse : state === inUse ? owned : state,
  );
  GameGlobals.setJson('ShopTools', GameGlobals.shopTools);
}

/** Gives a tool that isn't put in use. Answers false when the player has it already. */
export function keepTool(kind: number, tool: number): boolean {
  const tools = GameGlobals.shopTools[kind]!;
  if (tools[tool] !== ToolState.locked) return false;
  tools[tool] = ToolState.owned;
  GameGlobals.setJson('ShopTools', GameGlobals.shopTools);
  return true;
}

function kept(key: string): number {
  return Math.max(Number.parseInt(storage.get(key) || '0', 10) || 0, 0);
}
