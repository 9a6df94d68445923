import { queryMap } from '../../core/constants.ts';
import type { LaunchOptions } from '../../core/host/PlatformBase.ts';
import { isRecord } from '../../core/online/record.ts';

type Query = Record<string, string>;

/** What stood in the link that has opened the game. Anybody can write such a link, so only texts get in. */
export function queryOf({ query }: LaunchOptions): Query | undefined {
  if (!isRecord(query)) return undefined;
  const plain = Object.entries(query).filter(([, value]) => ['string', 'number'].includes(typeof value));
  return Object.fromEntries(plain.map(([key, value]) => [key, String(value)]));
}

/** The SDK's own part of a query in which letters may stand for its keys. */
export function withLongKeys(query: Query): Query {
  const given = Object.entries(queryMap).map(([key, letter]) => [key, query[key] ?? query[letter]]);
  return Object.fromEntries(given.filter(([, value]) => value !== undefined));
}
