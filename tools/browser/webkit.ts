import { type ChildProcess, spawn } from 'node:child_process';
import { once } from 'node:events';
import { existsSync } from 'node:fs';
import { createServer } from 'node:net';
import { createInterface } from 'node:readline';
import type { Readable } from 'node:stream';

const DRIVER = '/usr/bin/WebKitWebDriver';
const SCREEN = '/usr/bin/Xvfb';

/** The packages that bring it, on systems that have them. */
export const WEBKIT_PACKAGES = ['webkit2gtk-driver', 'xvfb'];

/** Milliseconds within which a question is answered, also on a busy machine. */
const PATIENCE = 10_000;

export const hasWebkit = () => existsSync(DRIVER) && existsSync(SCREEN);

/** A window of WebKit, the engine of Safari and of every iPhone. */
export interface WebkitPage {
  go(address: string): Promise<void>;
  /** Runs the body of a function in the page, and answers what it returns. */
  run<Result>(body: string, ...args: unknown[]): Promise<Result>;
  /**
   * The same for what changes nothing in the page. In the moment when a page is left, the driver may forget a
   * question: it is asked again.
   */
  ask<Result>(body: string, ...args: unknown[]): Promise<Result>;
  /** Presses a place of the page for a moment. */
  press(x: number, y: number): Promise<void>;
  /** What the page shows, as the bytes of a PNG. */
  picture(): Promise<Buffer>;
  close(): Promise<void>;
}

/** Opens a window of a phone's size on a screen that nobody sees. */
export async function openWebkit(): Promise<WebkitPage> {
  const screen = spawn(SCREEN, ['-displayfd', '3', '-screen', '0', '1024x1000x24'], {
    stdio: ['ignore', 'ignore', 'ignore', 'pipe'],
  });
  const [display] = await once(createInterface(screen.stdio[3] as Readable), 'line');
  const port = await freePort();
  const driver = spawn(DRIVER, [`--port=${port}`], {
    env: { ...process.env, DISPLAY: `:${display}`, LIBGL_ALWAYS_SOFTWARE: '1' },
    stdio: 'ignore',
  });
  const call = callsTo(`http://127.0.0.1:${port}`);
  await answers(() => call('GET', '/status'), driver);
  const { sessionId } = await call<{ sessionId: string }>('POST', '/session', {
    capabilities: { alwaysMatch: {} },
  });
  const at = `/session/${sessionId}`;
  await call('POST', `${at}/window/rect`, { width: 420, height: 900 });
  const run = <Result>(script: string, args: unknown[], signal?: AbortSignal) =>
    call<Result>('POST', `${at}/execute/sync`, { script, args }, signal);
  return {
    go: (url) => call('POST', `${at}/url`, { url }),
    run: (script, ...args) => run(script, args),
    async ask<Result>(script: string, ...args: unknown[]) {
      for (;;) {
        const limit = AbortSignal.timeout(PATIENCE);
        try {
          return await run<Result>(script, args, limit);
        } catch (error) {
          if (!limit.aborted) throw error;
        }
      }
    },
    press: (x, y) => call('POST', `${at}/actions`, { actions: [pressAt(Math.round(x), Math.round(y))] }),
    picture: async () => Buffer.from(await call<string>('GET', `${at}/screenshot`), 'base64'),
    async close() {
      await call('DELETE', at).catch(() => {});
      driver.kill();
      screen.kill();
    },
  };
}

const pressAt = (x: number, y: number) => ({
  type: 'pointer',
  id: 'finger',
  parameters: { pointerType: 'mouse' },
  actions: [
    { type: 'pointerMove', duration: 50, x, y },
    { type: 'pointerDown', button: 0 },
    { type: 'pause', duration: 80 },
    { type: 'pointerUp', button: 0 },
  ],
});

/** Calls of the W3C's WebDriver protocol. */
const callsTo =
  (root: string) =>
  async <Result = void>(
    method: string,
    path: string,
    body?: object,
    signal?: AbortSignal,
  ): Promise<Result> => {
    const answer = await fetch(root + path, { method, body: body && JSON.stringify(body), signal });
    const { value } = await answer.json();
    if (value?.error) throw new Error(`${value.error}: ${value.message}`);
    return value;
  };

async function answers(ask: () => Promise<unknown>, driver: ChildProcess): Promise<void> {
  while (driver.exitCode === null) {
    if (
      await ask().then(
        () => true,
        () => false,
      )
    )
      return;
    await new Promise((done) => setTimeout(done, 50));
  }
  throw new Error('The driver of WebKit has ended');
}

async function freePort(): Promise<number> {
  const server = createServer().listen(0, '127.0.0.1');
  await once(server, 'listening');
  const { port } = server.address() as { port: number };
  server.close();
  await once(server, 'close');
  return port;
}
