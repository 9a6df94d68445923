import type { Client, Done, ExportEntry, ExportLists } from './Client.ts';
import { call } from './calls.ts';

const OFF = 'no channel';

/** Answers where no host of the publisher's is: there are no other games, and nowhere to log in. */
export class PlainClient implements Client {
  loadAd(done: Done<[lists: ExportLists]>): void {
    call(done, { promotion: [], endPage: [] });
  }
  navigate2Mini(_entry: ExportEntry, _userId: unknown, _success?: Done, fail?: Done, complete?: Done): void {
    call(fail);
    call(complete);
  }
  login(_success: Done<[id: unknown]>, fail?: Done<[why: unknown]>): void {
    call(fail, OFF);
  }
  loadCfg(_success: Done<[config: unknown]>, fail?: Done<[why: unknown]>): void {
    call(fail, OFF);
  }
}
