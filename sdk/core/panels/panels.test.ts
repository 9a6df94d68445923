/*
 * Drives the consent, document, real-name, age and footer panels through SdkManager, as a host
 * would, and reads the outcome from the node tree, from storage and from spies. Prefabs come from
 * a table instead of the loader, and the page is a fake. Each test starts on a fresh SDK with its
 * own root, waits for a panel by name, taps it, and steps the engine clock by hand to carry
 * motions to their end. The stage and the servers record are shared by the tests, so whoever
 * changes them has to put them back.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Button } from '../../../engine/flat/Button.ts';
import { Field } from '../../../engine/flat/Field.ts';
import { Label } from '../../../engine/flat/Label.ts';
import { Node2D } from '../../../engine/flat/Node2D.ts';
import { loader } from '../../../engine/load/loader.ts';
import { stage } from '../../../engine/stage/stage.ts';
import { storage } from '../../../engine/storage.ts';
import { Finger } from '../../../engine/testing/Finger.ts';
import { clock } from '../../../engine/time/Clock.ts';
import { firms } from '../../../sdkConfig/firms.ts';
import { servers } from '../../../sdkConfig/servers.ts';
import { ageAppropriate } from '../../../sdkPref/art/privacy/ageAppropriate.ts';
import { fastISBN } from '../../../sdkPref/art/privacy/fastISBN.ts';
import { privacyPanel } from '../../../sdkPref/art/privacy/privacyPanel.ts';
import { verifiedPre } from '../../../sdkPref/art/privacy/verifiedPre.ts';
import { xieyiView } from '../../../sdkPref/art/privacy/xieyiView.ts';
import '../scripts.ts';
import { DocumentKind } from '../constants.ts';
import { PlatformBase } from '../host/PlatformBase.ts';
import { SdkManager } from '../SdkManager.ts';
import { connect } from '../start/hostData.ts';
import { initSdkRoot } from '../start/panels.ts';
import { state } from '../state.ts';
import { fakePage, freshSdk } from '../testing/fixtures.ts';
import { mayBeKnown } from './consent.ts';
import { askCheck, isKnown } from './realNameServer.ts';

/**
 * Keys must equal the paths given to makePrefab; for a path that isn't here, the mocked fetch
 * resolves to undefined.
 */
const prefabs: Record<string, unknown> = {
  'sdkPref/privacy/fastISBN.json': fastISBN,
  'sdkPref/privacy/privacyPanel.json': privacyPanel,
  'sdkPref/privacy/verifiedPre.json': verifiedPre,
  'sdkPref/privacy/xieyiView.json': xieyiView,
  'sdkPref/privacy/morvik_ageAppropriate.json': ageAppropriate,
};

let page: ReturnType<typeof fakePage>;

beforeEach(() => {
  freshSdk();
  vi.spyOn(loader, 'fetch').mockImplementation(async (path) => prefabs[path] as never);
  vi.spyOn(loader, 'load').mockResolvedValue(true);
  page = fakePage();
  page.tavoSdk = SdkManager;
  connect(new PlatformBase(), {});
  initSdkRoot();
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
  // A plain assignment, which restoreAllMocks doesn't undo; without this line the address would
  // leak into the next test.
  servers.log = '';
});

/**
 * Calls the listeners directly, without hit testing and without an event, so it suits only
 * handlers that don't read their argument.
 */
const tap = (node: Node2D) => node.emit('pointertap', undefined as never);
const panel = (name: string) =>
  vi.waitFor(() => {
    const node = state.sdkRoot.child(name);
    // The throw is what makes waitFor try again; returning undefined would end the wait with no
    // panel.
    if (!node) throw new Error(`"${name}" has not come`);
    return node;
  });
/**
 * leave destroys a Panel only when its way out has been played, so the clock has to move before
 * the question makes sense.
 */
const goneAfterMotion = (node: Node2D) => {
  clock.step(30);
  return node.destroyed;
};

test('consent is asked once, and kept; who wants to know waits for the yes', async () => {
  const known = mayBeKnown();
  const asked = SdkManager.showYinsixieyi();
  const view = await panel('privacyPanel');
  expect(storage.get('morvik_needShowOk')).toBe('1');
  tap(view.part('bg/ok', Button));
  await asked;
  expect(await known).toBe(true);
  expect(storage.get('morvik_needShowOk')).toBe('0');
  expect(goneAfterMotion(view)).toBe(true);
  // Must resolve without a tap: if the panel came again, nobody would answer it and the test would
  // time out.
  await SdkManager.showYinsixieyi();
});

test('a refusal quits after five seconds, unless the player thinks better of it', async () => {
  state.isProtocol = 0;
  void SdkManager.showYinsixieyi();
  const view = await panel('privacyPanel');
  // Has to come before the tap that starts the countdown, or the seconds would run on the real
  // clock.
  vi.useFakeTimers();
  const refuse = view.part('bg/ret', Button);
  tap(refuse);
  expect([refuse.title, refuse.part('seconds', Label).text]).toEqual(['不同意', '（5）']);
  vi.advanceTimersByTime(4000);
  tap(view.part('bg/ok', Button));
  // With the four seconds before the yes this makes nine, well past the five after which a refusal
  // quits.
  vi.advanceTimersByTime(5000);
  expect(page.asked).toEqual([]);
});

test('where a refusal does not quit, the game goes on without storing a consent', async () => {
  state.isProtocol = 2;
  const asked = SdkManager.showYinsixieyi();
  const view = await panel('privacyPanel');
  tap(view.part('bg/ret', Button));
  await asked;
  expect(await mayBeKnown()).toBe(false);
  // Still "1", as when the panel came: the refusal ends the wait but leaves the question open.
  expect(storage.get('morvik_needShowOk')).toBe('1');
});

// Firms are counted from 1, so 2 names firms[1]; 9 is beyond the list and falls back to firms[0],
// with the other wording of the date.
test.each([
  [DocumentKind.agreement, 1, firms[0].name, '更新日期'],
  [DocumentKind.privacy, 2, firms[1]!.name, '更新日期'],
  [DocumentKind.privacy, 9, firms[0].name, '生效日期'],
])('document %i of firm %i names %s', async (kind, protocoltype, name, date) => {
  state.protocoltype = protocoltype;
  await SdkManager.AddPricyView(kind);
  const text = (await panel('xieyiView')).find('content') as Label;
  expect(text.text).toContain(name);
  expect(text.text).toContain(date);
});

test('a document covers the whole game, and can be read to its end, when the phone is turned', async () => {
  const { width, height } = stage;
  await SdkManager.AddPricyView(DocumentKind.privacy);
  const view = await panel('xieyiView');
  const text = view.part('bg/panel', Node2D);
  // It has slid in.
  clock.step(30);
  // The bottom edges of the view and of its text window, in stage coordinates. On a stage made 290
  // higher both must move down by 290.
  const edges = () => [view, text].map((part) => part.toStage({ x: 0, y: part.height }).y);
  // The original height comes last, which also restores the shared stage for later tests.
  for (const turned of [height + 290, height]) {
    stage.resize(width, turned);
    stage.events.emit('resize');
    expect(edges()).toEqual([turned, turned]);
  }
});

test('the real-name check refuses on the phone what cannot be right, and asks the server for the rest', async () => {
  state.isVerified = 1;
  servers.log = 'https://log.test';
  // Taken in order. Status 2 answers the first query, so the player isn't known and the panel
  // opens. The code "500", a string, brings its own message to the player. The last one, code 200
  // with status "0", passes.
  const answers = [
    { data: { authenticationStatus: 2 } },
    { code: '500', msg: '姓名不符' },
    { code: 200, data: { authenticationStatus: '0' } },
  ];
  // A new Response for each call, because a body can be read only once.
  const fetch = vi.fn(async () => new Response(JSON.stringify(answers.shift())));
  Object.assign(page, { fetch });
  const toast = vi.spyOn(state.sdk, 'showToast').mockReturnValue();
  const asked = SdkManager.Verified();
  const view = await panel('verifiedPre');
  const [name, id, button] = [
    view.part('panel/nameEditBox', Field),
    view.part('panel/idEditBox', Field),
    view.part('panel/btn', Button),
  ];

  tap(button);
  name.text = '李小乐';
  tap(button);
  // That one call is the query before the panel; the taps with an empty name and with an empty
  // number have sent nothing.
  expect(fetch).toHaveBeenCalledTimes(1);
  id.text = '11010119900307002X';
  tap(button);
  // Read right after the tap, while the request is still on its way; the button is locked so that
  // a second tap can't send the same check again.
  expect([button.enabled, button.part('text', Label).text]).toEqual([false, '认证中...']);
  await vi.waitFor(() => expect(button.enabled).toBe(true));
  tap(button);
  await asked;
  expect(toast.mock.calls.flat()).toEqual([
    '名字不能为空',
    '请填写有效的身份证号码',
    '姓名不符',
    '实名认证成功！',
  ]);
  expect(storage.get('morvik_ageAppropriateOk')).toBe('true');
});

// There is no row for 1, because the two functions differ there: isKnown accepts it, askCheck
// takes only 0. The undefined row arrives without the field, since JSON.stringify drops it.
test.each<[unknown, boolean]>([
  [0, true],
  ['0', true],
  [2, false],
  ['', false],
  [null, false],
  [undefined, false],
])('the server answers %o about an identity: accepted %s', async (authenticationStatus, accepted) => {
  servers.log = 'https://log.test';
  const answer = JSON.stringify({ code: 200, data: { authenticationStatus } });
  Object.assign(page, { fetch: async () => new Response(answer) });
  const identity = { idNum: '11010119900307002X', realName: '李小乐', uuid: 'player' };
  expect([await isKnown('player'), (await askCheck(identity)).passed]).toEqual([accepted, accepted]);
});

// Without a reply ask gives undefined, which isKnown counts as known, so the check ends before a
// panel is made.
test('a server that does not answer keeps nobody out', async () => {
  state.isVerified = 1;
  servers.log = 'https://log.test';
  await SdkManager.Verified();
  expect(state.sdkRoot.child('verifiedPre')).toBeUndefined();
});

test('the age badge stands once, opens the notice, and stays away inside the hall, as the footer does', async () => {
  for (let time = 0; time < 2; time++) SdkManager.showAge({ node: stage });
  const badges = stage.children.filter((child) => child.label === 'morvik_shiling');
  expect(badges).toHaveLength(1);
  tap(badges[0] as Node2D);
  const notice = await panel('morvik_ageAppropriate');
  expect(notice.part('bg/panel', Node2D).childCount).toBe(1);
  tap(notice.part('bg/closeBtn', Button));
  expect(goneAfterMotion(notice)).toBe(true);

  state.isWebsub = true;
  expect(SdkManager.showAgeCheck()).toBe(0);
  await SdkManager.showFastISBN(stage);
  expect(stage.child('fastISBN')).toBeUndefined();
});

test.each(['iOS', 'Android'])('the shell on %s tells the registration and the age', async (system) => {
  const answers: Record<string, string> = {
    'com/util/JsUtil getStringValue isbn': '甲公司~2022SR1',
    'com/util/JsUtil getValue2 AgeAppropriate': '2',
    'MyManager getValue2: AgeAppropriate': '2',
  };
  // The class name and the words said to it, joined by blanks, make the key: "MyManager",
  // "getValue2:" and "AgeAppropriate" find "2". The age has a key for each system, the
  // registration one for both.
  const createClass = (name: string) => ({ call: (...said: string[]) => answers[[name, ...said].join(' ')] });
  Object.assign(page, { shellClasses: { createClass }, shellConfig: { getOS: () => system } });
  const shell = new PlatformBase();
  shell.ptName = system.toLowerCase();
  connect(shell, {});
  await SdkManager.showFastISBN(stage);
  const footer = stage.part('fastISBN', Node2D);
  expect(footer.part('isbn', Label).text).toBe('著作人:甲公司登记号:2022SR1');
  expect(footer.part('ageTip', Label).text).toContain('年满12周岁');
});

test('a long document follows a finger, slides on when it is let go, and stops at its ends', async () => {
  const { width, height } = stage;
  // Low enough for the text to be longer than its window; letSlide ignores a touch on a text that
  // fits.
  stage.resize(width, 400);
  await SdkManager.AddPricyView(DocumentKind.privacy);
  const view = await panel('xieyiView');
  const window = view.part('bg/panel', Node2D);
  const text = window.childAt(0) as Node2D;
  clock.step(30);
  const finger = new Finger();
  const drag = (steps: number[]) => {
    finger.down(width / 2, 250);
    for (const step of steps) finger.move(width / 2, finger.place.y + step);
    finger.up();
  };
  drag([-10, -10, -4]);
  // The finger has moved the text by -24, and the slide hasn't begun, because the clock stands
  // still until it is stepped.
  const held = text.y;
  clock.step(10);
  expect(text.y).toBeLessThan(held - 20);
  clock.step(30);
  // The last step was -4, and a slide goes twenty times as far: -24 - 80 = -104.
  expect(text.y).toBeCloseTo(-24 - 4 * 20);
  // The last step of -40 asks for 800 more, which is cut to the place where the text's end meets
  // the window's.
  drag([-10, -40]);
  clock.step(40);
  expect(text.y).toBe(window.height - text.height);
  // Turned, the phone shows all of it: then nothing may stay above the edge.
  stage.resize(width, height);
  stage.events.emit('resize');
  // A touch without a move: on a text that fits its window it must not start a slide.
  drag([]);
  clock.step(40);
  expect(text.y).toBe(0);
});
