import { servers } from '../../../sdkConfig/servers.ts';
import { logInfo } from '../log.ts';
import { page } from '../page.ts';
import { state } from '../state.ts';
import { webRoot } from '../webRoot.ts';
import { wait } from './within.ts';

/** The bridge to the phone: its functions for the page, and the runtime that carries their calls. */
const FUNCTIONS = 'commJs/bridge.js';
const RUNTIME = 'commJs/runtime.js';

/**
 * Brings the bridge onto the page. It goes on without the bridge if there is none. A runtime that is there already
 * stays alone: a second one wouldn't know what the first has been asked.
 */
export async function loadBridge(): Promise<void> {
  const root = bundleRoot();
  const files = state.h5BridgeLoaded ? [FUNCTIONS] : [FUNCTIONS, RUNTIME];
  if (root) await Promise.all(files.map((file) => loadRemoteScriptWithAsync(root + file)));
}

/** The page's own origin, unless a setting names a host; that one has to be safe from changes on the way. */
function bundleRoot(): string | undefined {
  if (!servers.bundle) return webRoot();
  if (servers.bundle.startsWith('https://')) return `${servers.bundle}/`;
  console.error('The bundle host must be an HTTPS address:', servers.bundle);
  return undefined;
}

/** Loads a script, and tries again after growing waits. It always ends well. */
export async function loadRemoteScriptWithAsync(
  address: string,
  retries = 3,
  baseDelay = 1000,
): Promise<void> {
  for (let failures = 0; !(await loadScript(address)); ) {
    if (++failures > retries) return;
    const delay = baseDelay * 2 ** (failures - 1);
    console.error(`脚本加载失败，${delay}ms 后第 ${failures}/${retries} 次重试`);
    await wait(delay);
  }
}

function loadScript(address: string): Promise<boolean> {
  return new Promise((resolve) => {
    addScript(
      address,
      () => resolve(true),
      (script) => {
        script.remove();
        resolve(false);
      },
    );
  });
}

type Taker = (script: HTMLScriptElement) => void;

/** Loads a script once. Its element goes to whoever waits for it. Pledged. */
export function loadRemoteScript(address: string, loaded: Taker): void {
  addScript(address, loaded, () => logInfo('脚本加载失败，请检查链接是否正确或网络是否正常'));
}

function addScript(address: string, loaded: Taker, failed: Taker): void {
  const script = page.document.createElement('script');
  script.src = address;
  script.onload = () => {
    logInfo('脚本加载成功');
    loaded(script);
  };
  script.onerror = () => failed(script);
  page.document.head.append(script);
}
