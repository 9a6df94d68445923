import * as adRecords from './adRecords.ts';
import * as assets from './assets.ts';
import * as events from './events.ts';
import * as levels from './levels.ts';

/** Reports of levels, ads and events. They are sent once, and nobody waits for an answer. Pledged. */
export const SdkReport = { ...levels, ...adRecords, ...assets, ...events };
