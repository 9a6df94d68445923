import { commonHeaders, deviceRecord } from './headers.ts';

/** A request that a host or a game makes in a way of its own. */
export interface OwnRequest {
  timeout?: number;
  setRequestHeader(name: string, value: string): void;
}

const TIMEOUT_MS = 6000;

export function setHeaders(request: OwnRequest, headers: Record<string, string>): void {
  for (const [name, value] of Object.entries(headers)) request.setRequestHeader(name, value);
}

/** Says who asks, as the log server wants to know it. */
export function setCommonResquestHeader(
  request: OwnRequest,
  extra: { name: string; value: string }[] = [],
): void {
  setHeaders(request, commonHeaders(Object.fromEntries(extra.map(({ name, value }) => [name, value]))));
}

/** The same with the phone, and a limit to the time that the answer may take. */
export function initHeader(request: OwnRequest): void {
  request.timeout = TIMEOUT_MS;
  setCommonResquestHeader(request, [{ name: 'device', value: JSON.stringify(deviceRecord()) }]);
}
