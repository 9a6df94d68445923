import { stage } from '../../../engine/stage/stage.ts';
import { storage } from '../../../engine/storage.ts';
import { clock } from '../../../engine/time/Clock.ts';
import { SdkAD } from '../../ads/SdkAD.ts';
import { type Page, usePage } from '../page.ts';
import { SdkManager } from '../SdkManager.ts';
import { SdkState } from '../state.ts';
import { forgetAll } from '../store/SdkCache.ts';
import { resetUser } from '../user/type.ts';

/** A page with a phone behind it that notes what it is asked. */
export interface FakePage extends Page {
  asked: [action: string, ...args: unknown[]][];
}

/** What a test gives holds over what page and phone would do. */
export function fakePage(given: Partial<Page> = {}): FakePage {
  const asked: FakePage['asked'] = [];
  const page = {
    document,
    location: { reload: () => asked.push(['reload']) },
    navigator: { userAgent: navigator.userAgent, platform: 'test', language: 'zh-CN' },
    getSelection: () => null,
    fetch: () => Promise.reject(new Error('no network')),
    asked,
    phoneBridge: {
      call(_service: string, action: string, args: unknown[], success: (answer: unknown) => void) {
        asked.push([action, ...args]);
        success('OK');
      },
    },
    ...given,
  } as unknown as FakePage;
  usePage(page);
  return page;
}

/** The facade as it is before any start. */
const born = { ...SdkManager };

/** Forgets what the SDK knew, as a fresh page on a fresh phone would. */
export function freshSdk(): void {
  resetUser();
  for (const key of storage.keys()) storage.remove(key);
  forgetAll();
  for (const key of Object.keys(SdkManager)) Reflect.deleteProperty(SdkManager, key);
  Object.assign(SdkManager, born, new SdkState());
  // A video of the test before may still be awaited.
  SdkAD.unblock();
  stage.removeChildren();
  for (const holder of [undefined, 'phone']) clock.resume(holder);
}
