/** What code may use that goes to foreign hosts together with a game, but belongs to neither game nor SDK. */
export { isGood, send } from '../core/net/send.ts';
export { type Page, page } from '../core/page.ts';
export { mayBeKnown } from '../core/panels/consent.ts';
export { ask, type Call } from './runtime/ask.ts';
