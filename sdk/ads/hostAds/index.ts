/** What the facade can do only where a host has ads of its own. The start-up fetches it there. */
export * from '../native/nodes.ts';
export { addNativeData, getNativeData, needLoadNative, reportAdClick } from '../native/store.ts';
export * from '../queue/adQueue.ts';
export * from './boxes.ts';
export * from './custom.ts';
export * from './fallbacks.ts';
export * from './slots.ts';
