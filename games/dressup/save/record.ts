/** What a record holds before the player has changed it. Times are milliseconds since 1970. */
export const newRecord = () => ({
  music: true,
  sound: true,
  /** Vibration. */
  shake: true,
  gold: 0,
  /** What the last level was worth, until it is paid. */
  due: 0,
  /** How far the offers of a closed screen are, and when it made the last one. */
  trial: 0,
  popTrailTime: 0,
  /** When the sign-in last came by itself. */
  popSignTime: 0,
  /** Chests that were shown today, and which day that was. */
  showqqchestcount: 0,
  showqqchestTime: 0,
  /** How often the game was opened. */
  logincount: 0,
  /** Points by level. A level without any is still to be done. */
  completeness: [] as (number | null)[],
  /** How often a level was won that had been done before: that, too, brings the mystery garment closer. */
  wonAgain: 0,
  /** What the player owns, by ids: garments to colour as she likes, colours, patterns, jewellery. */
  special: [] as number[],
  color: [1, 2, 3],
  pattern: [1, 2, 3],
  jewelry: [1, 2, 3],
  /** Gift packs that were taken, and when the last one was. */
  giftReceive: [] as number[],
  giftReceiveTime: 0,
  /** As for the chests. */
  showqqenergycount: 0,
  showqqenergyTime: 0,
});

/** All that outlasts the visit. */
export type GameInfo = ReturnType<typeof newRecord>;

/**
 * Reads a kept record. What is missing or damaged in it begins anew, so that the rest is saved; fields that
 * this version doesn't know are kept.
 */
export function readRecord(text: string | null): GameInfo {
  const record = newRecord();
  const kept = parse(text);
  for (const [name, fresh] of Object.entries(record)) {
    const value = kept[name];
    if (fits(value, fresh)) Object.assign(record, { [name]: value });
  }
  const sound = (points: number | null) => (isCount(points) ? points : null);
  record.completeness = record.completeness.map(sound);
  for (const name of ['special', 'color', 'pattern', 'jewelry', 'giftReceive'] as const)
    record[name] = [...new Set(record[name].filter(isCount))];
  // Whoever left before the result was seen is paid now.
  record.gold += record.due;
  record.due = 0;
  return { ...kept, ...record };
}

function parse(text: string | null): Record<string, unknown> {
  try {
    const record: unknown = JSON.parse(text || '{}');
    return typeof record === 'object' && record !== null ? { ...record } : {};
  } catch {
    return {};
  }
}

function fits(value: unknown, fresh: unknown): boolean {
  if (Array.isArray(fresh)) return Array.isArray(value);
  return typeof fresh === 'number' ? isCount(value) : typeof value === typeof fresh;
}

const isCount = (value: unknown): value is number => Number.isSafeInteger(value) && Number(value) >= 0;
