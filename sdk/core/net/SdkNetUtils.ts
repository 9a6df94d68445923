import { getVersion } from '../identity.ts';
import { state } from '../state.ts';
import { adapterHeaders, requestHeaders } from './headers.ts';
import { type OwnRequest, setHeaders } from './ownRequests.ts';
import type { PostAnswer } from './requests.ts';
import { rootOf } from './servers.ts';

/** The SDK's way to its servers, through the host's adapter. */
export class SdkNetUtils {
  static getHttpUrl(): string {
    return rootOf('sdk');
  }

  static getLogHttpUrl(): string {
    return rootOf('log');
  }

  /** Where the online record of this game and version is. */
  static getLoginUrl(): string {
    return `${rootOf('sdk')}/mini/login/login?dataVersion=0&gameVersion=${getVersion()}&newArchiveVersion=1`;
  }

  /** Sets the headers on a request of a host's own kind. Pledged. */
  static setHttpHeader(request: OwnRequest, device?: boolean, rate?: number): void {
    setHeaders(request, adapterHeaders(device, rate));
  }

  /** Pledged. */
  static getHttpHeader(): Record<string, string> {
    return requestHeaders();
  }

  static setDataForHttpGet(url: string, answer: (text: string) => void): void {
    state.sdk.setDataForHttpGet(url, answer);
  }

  static async setDataForHttpPust(url: string, body: string, answer?: PostAnswer): Promise<void> {
    await state.sdk.setDataForHttpPust(url, body, answer);
  }
}
