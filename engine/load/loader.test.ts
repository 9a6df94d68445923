/*
 * Runs the one shared loader against a network made of functions: tests set what a path answers,
 * start loads, and check what came, what was asked for and whether the player saw the notice. Time
 * is faked too, and `settle` moves the clock until a load has gone through its waits and retries.
 * The loader's cache, mounts and atlases outlive a test, so each test uses file names of its own.
 */
import { gzipSync } from 'fflate';
import type { Texture } from 'pixi.js';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { loader } from './loader.ts';

/** What the network answers, by the end of the address; functions decide for each try. */
let net: Record<string, () => Promise<Response> | Response>;
let asked: string[];

const json = (value: unknown) =>
  new Response(JSON.stringify(value), { headers: { 'content-type': 'application/json' } });
const down = () => Promise.reject(new TypeError('Failed to fetch'));

beforeEach(() => {
  net = {};
  asked = [];
  // The waits before retries and the limit for silent transfers run on these two; promises,
  // streams and picture decoding go on in real time.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  // Only the path of an address counts here, not its host. What `net` doesn't know gets a 404,
  // which the loader takes as final and doesn't try again.
  vi.spyOn(window, 'fetch').mockImplementation(async (address) => {
    const url = new URL(String(address));
    asked.push(url.pathname.slice(1));
    return net[url.pathname.slice(1)]?.() ?? new Response('', { status: 404 });
  });
});

afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
  document.querySelector('dialog')?.remove();
});

/** Lets waits pass until the load has an answer. */
async function settle<Answer>(load: Promise<Answer>): Promise<Answer> {
  let done = false;
  load.finally(() => {
    done = true;
  });
  // Small steps, because the timer for the next wait is set only after a try has failed.
  while (!done) await vi.advanceTimersByTimeAsync(100);
  return load;
}

test('a batch tells its progress upwards and ends with exactly 1, also when all is there', async () => {
  for (const name of ['a1', 'a2', 'a3']) net[`${name}.json`] = () => json({ name });
  const first: number[] = [];
  const second: number[] = [];
  // The repeated path counts once, hence three transfers in all.
  const paths = ['a1.json', 'a2.json', 'a3.json', 'a1.json'];
  expect(await settle(loader.load(paths, { progress: (share) => first.push(share) }))).toBe(true);
  expect(first).toEqual([...first].sort((one, other) => one - other));
  expect(first.filter((share) => share === 1)).toHaveLength(1);
  expect(loader.get('a2.json')).toEqual({ name: 'a2' });

  // Everything comes from the cache now, so no file reports a share and only the closing 1 is
  // heard.
  await loader.load(paths, { progress: (share) => second.push(share) });
  expect(second).toEqual([1]);
  expect(asked).toHaveLength(3);
});

test('after an update, files are asked for under the names of their new versions', async () => {
  const versions = {
    'v/new.json': 'v/new.2.json',
    'mounted/new.json': 'mounted/new.3.json',
    'inner/own/x.json': 'inner/own/x.4.json',
  };
  net['version.json'] = () => json(versions);
  loader.mount('mounted/', 'elsewhere');
  loader.mount('own/', 'inner/own');
  await settle(loader.versions('version.json'));
  const paths = ['v/new.json', 'v/other.json', 'mounted/new.json', 'own/x.json'];
  await settle(loader.load(paths, { optional: true }));
  // None of these files exist; only the addresses matter. `own/x.json` isn't listed itself: its
  // mount makes it `inner/own/x.json`, and that is looked up in the list again.
  expect(asked.slice(1)).toEqual([
    'v/new.2.json',
    'v/other.json',
    'elsewhere/new.3.json',
    'inner/own/x.4.json',
  ]);
  expect(loader.listed(/new/)).toEqual(['v/new.json', 'mounted/new.json']);
  // An empty list replaces the old one, which would otherwise hold for later tests. It needs
  // another name, since `version.json` is cached.
  net['empty.json'] = () => json({});
  await settle(loader.versions('empty.json'));
});

test('a network that fails twice is tried again, and callers of the same file share one transfer', async () => {
  let tries = 0;
  // Two failures use up both waits, 500 and 1500 ms, so the third try is the last one possible.
  net['b.json'] = () => (++tries < 3 ? down() : json('late'));
  const both = Promise.all([loader.fetch('b.json'), loader.fetch('b.json')]);
  expect(await settle(both)).toEqual(['late', 'late']);
  expect(tries).toBe(3);
});

test('a file that was built packed arrives whole; one that was damaged on its way is asked for again', async () => {
  const whole = Uint8Array.from({ length: 100_000 }, (_, at) => at % 251);
  const packed = gzipSync(whole);
  // One flipped bit in the middle leaves the gzip mark at the start intact: the file is still
  // unpacked, which fails, and that counts as a failed try.
  const damaged = packed.map((byte, at) => (at === packed.length >> 1 ? byte ^ 1 : byte));
  let tries = 0;
  net['packed.dat'] = () => new Response(++tries < 2 ? damaged : packed);
  expect(await settle(loader.fetch('packed.dat'))).toEqual(whole);
  expect(tries).toBe(2);
});

test('a missing file is no error: nothing comes, at once and without a notice', async () => {
  expect(await settle(loader.fetch('gone.json'))).toBeUndefined();
  net['page.json'] = () => new Response('<html>', { headers: { 'content-type': 'text/html' } });
  expect(await settle(loader.fetch('page.json'))).toBeUndefined();
  // Torn JSON may be a damaged transfer, so it is tried again, unlike the two files before it.
  // That is why it is left out of the count below.
  net['torn.json'] = () => new Response('{"half":');
  expect(await settle(loader.fetch('torn.json'))).toBeUndefined();
  expect(asked.filter((path) => path !== 'torn.json')).toEqual(['gone.json', 'page.json']);
  expect(document.querySelector('dialog')).toBeNull();
});

test('a file that the game needs is named in the console, and the player decides how to go on', async () => {
  net['c1.json'] = () => json(1);
  net['c2.json'] = down;
  const warned = vi.spyOn(console, 'warn');
  const progress: number[] = [];
  const load = loader.load(['c1.json', 'c2.json'], { progress: (share) => progress.push(share) });
  const notice = () => document.querySelector('dialog');
  const untilNotice = () =>
    vi.waitFor(() => vi.advanceTimersByTimeAsync(500).then(() => expect(notice()?.open).toBe(true)));
  await untilNotice();
  expect(warned.mock.calls.flat()).toEqual([expect.stringContaining('c2.json')]);
  // The failed file's share has reached 1 as well, but `load` holds back a full share until the
  // player has decided.
  expect(progress).not.toContain(1);

  notice()!.querySelectorAll('button')[0]!.click();
  expect(notice()).toBeNull();
  await untilNotice();
  // Skipping ends the load with false, yet the progress still closes with 1, so a loading bar
  // doesn't hang.
  notice()!.querySelectorAll('button')[1]!.click();
  expect(await settle(load)).toBe(false);
  expect(progress.at(-1)).toBe(1);

  // What failed once is asked for again when it is needed again.
  net['c2.json'] = () => json(2);
  expect(await settle(loader.load('c2.json'))).toBe(true);
});

test.each([
  ['a file', 'd.json', (path: string) => loader.need(path)],
  ['the list of pictures', 'e.json', (path: string) => loader.atlases(path)],
])('whoever needs %s gets it, and the player has no other way than to try again', async (_, path, ask) => {
  net[path] = down;
  const ways = () => document.querySelectorAll<HTMLButtonElement>('dialog button:not([hidden])');
  const need = ask(path);
  // The second answer clicks the hidden button, which means skipping. `load` then gives false, and
  // the loop in `need` begins anew instead of returning without the file.
  for (const answer of [() => ways()[0]!.click(), () => document.querySelectorAll('button')[1]!.click()]) {
    await vi.waitFor(() => vi.advanceTimersByTimeAsync(500).then(() => expect(ways()).toHaveLength(1)));
    answer();
  }
  net[path] = () => json({});
  await settle(need);
  expect(loader.get(path)).toEqual({});
});

test('a transfer that falls silent is given up and tried again', async () => {
  let tries = 0;
  vi.mocked(window.fetch).mockImplementation((_, options) => {
    if (++tries > 1) return Promise.resolve(json('here'));
    return new Promise((_, reject) => {
      // Settles only when the loader aborts after 15 seconds of silence; the reason is no
      // `Missing`, so a second try follows.
      options!.signal!.onabort = () => reject(options!.signal!.reason);
    });
  });
  expect(await settle(loader.fetch('silent.json'))).toBe('here');
});

test('folders lie where they are mounted, the longest beginning first', async () => {
  loader.mount('sdkRes/', '../shared/runner');
  // Both beginnings fit `sdkRes/kit/y.json`; by the shorter one it would be sought in
  // `shared/runner/kit/` and not be found.
  loader.mount('sdkRes/kit/', 'https://files.example/kit/');
  net['shared/runner/x.json'] = () => json('x');
  net['kit/y.json'] = () => json('y');
  expect(await settle(loader.fetch('sdkRes/x.json'))).toBe('x');
  expect(await settle(loader.fetch('sdkRes/kit/y.json'))).toBe('y');
});

test('pictures come in design units, single ones from their atlas', async () => {
  const canvas = new OffscreenCanvas(40, 20);
  canvas.getContext('2d')!.fillRect(0, 0, 40, 20);
  const picture = await canvas.convertToBlob();
  net['mark@2x.png'] = net['ui0.png'] = () => new Response(picture);
  expect(await settle(loader.fetch<Texture>('mark@2x.png'))).toMatchObject({ width: 20, height: 10 });

  net['fileconfig.json'] = () =>
    json({
      'ui0.png': {
        prefix: 'ui/',
        names: ['a.png', 'b.png'],
        frames: [
          [0, 0, 10, 20],
          [12, 0, 28, 20],
        ],
        density: 2,
      },
    });
  // Must come before the fetches below: without the list, `ui/a.png` would be asked for as a file
  // of its own.
  await settle(loader.atlases('fileconfig.json'));
  const [one, other] = await settle(
    Promise.all([loader.fetch<Texture>('ui/a.png'), loader.fetch<Texture>('ui/b.png')]),
  );
  // Frames are divided by the density 2: widths 10 and 28 become 5 and 14, height 20 becomes 10.
  expect([one!.width, other!.width, other!.height]).toEqual([5, 14, 10]);
  expect(one!.source).toBe(other!.source);
  expect(asked.filter((path) => path === 'ui0.png')).toHaveLength(1);
});

test('who needs a file that somebody else has asked for too early gets it without being asked', async () => {
  let tries = 0;
  net['part.json'] = () => (++tries > 1 ? json('there') : new Response('', { status: 404 }));
  const early = loader.load('part.json', { optional: true });
  // Joins the transfer that is already running and shares its 404. Since that was begun by
  // somebody else, `load` tries once more before it would ask the player.
  const needed = loader.load('part.json');
  expect(await settle(Promise.all([early, needed]))).toEqual([false, true]);
  expect(document.querySelector('dialog')).toBeNull();
});
