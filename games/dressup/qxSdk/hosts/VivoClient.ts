/*
 * Gets a code or token from Vivo's host and passes it to the inherited `qxLogin` together with the
 * caller's callbacks. The host's platform version decides between two ways of asking: a login that
 * returns a promise, or `authorize`. Both end in the same `enter` or `refuse`, and after a refusal
 * `qxLogin` is not called.
 */
import { ask, page } from '../../../../sdk/hosts/index.ts';
import { conf } from '../../../../sdkConfig/publisher.ts';
import { servers } from '../../../../sdkConfig/servers.ts';
import type { Done } from '../Client.ts';
import { call } from '../calls.ts';
import { QuickGameClient } from './QuickGameClient.ts';
import type { VivoHost } from './runtimes.ts';

/** From this version of the host on, its login answers by a promise. */
const PROMISES = 1053;

export class VivoClient extends QuickGameClient {
  protected override readonly endOfLogin = 'qxLogin complete';

  protected override get loginUrl(): string {
    return `${servers.publisherPlatform}/api/vivo_login/index`;
  }

  async login(success: Done<[id: unknown]>, fail?: Done<[why: unknown]>): Promise<void> {
    const qg = (page.qg ?? {}) as VivoHost;
    const version = qg.getSystemInfoSync?.().platformVersionCode;
    console.log('qxSdk.login..', 'vivo平台版本为：', version);
    // The caller gets `told` as JSON text, while the console may get something fuller: after
    // `authorize` the caller gets the failure's code or null.
    const refuse = (told: unknown, logged = told) => {
      call(fail, JSON.stringify(told));
      console.log('vivo login fail', JSON.stringify(logged));
    };
    const enter = (code: unknown) => this.qxLogin(success, fail, { code, apk_id: conf.appId });
    // A missing version becomes NaN, which fails this comparison, so such a host is asked by
    // `authorize`.
    if (Number(version) >= PROMISES) {
      const answer = await promised(qg);
      if (answer.token) await enter(answer.token);
      else refuse(answer.refusal);
      return;
    }
    const answer = await ask(qg, 'authorize', { type: 'code' });
    if (answer.ok) await enter(answer.result?.code);
    else refuse(answer.failure.code ?? null, answer.failure.told);
  }
}

async function promised(qg: VivoHost): Promise<{ token?: string; refusal?: unknown }> {
  try {
    // A host without `login` throws here, inside the try, and so ends as a refusal too.
    const answer = await qg.login!();
    return { token: answer?.data?.token, refusal: answer };
  } catch (refusal) {
    // An Error would turn into "{}" in `JSON.stringify`, hence its message is taken.
    return { refusal: refusal instanceof Error ? refusal.message : refusal };
  }
}
