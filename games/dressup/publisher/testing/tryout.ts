/*
 * A developer's page that opens the game's own and the publisher's screens by key press, on an
 * imitated host. Engine and atlases are awaited first; then a local client goes into globalThis.qx
 * and the list of games into DataModule, so the screens find their data without a server. Every
 * key either switches the host through enter or clears the stage and shows something. What happens
 * is written into report: calls that the host hears, jump events, and the name of the result
 * screen.
 */
import { SdkPlat } from '../../../../common/adapter/kinds.ts';
import { buildLayout } from '../../../../engine/flat/layout.ts';
import { loadLayout } from '../../../../engine/load/layouts.ts';
import { loader } from '../../../../engine/load/loader.ts';
import { bringScripts } from '../../../../engine/script/later.ts';
import { stage } from '../../../../engine/stage/stage.ts';
import { startEngine } from '../../../../engine/stage/start.ts';
import { type Keys, showKeys } from '../../../../engine/testing/keys.ts';
import '../../../../sdk/index.ts';
import type { Client } from '../../qxSdk/Client.ts';
import { GameManager } from '../../save/GameManager.ts';
import { UIManager } from '../../screens/UIManager.ts';
import { registerScreens } from '../../start/screens.ts';
import { ADConfig } from '../config/ADConfig.ts';
import { DataModule } from '../config/DataModule.ts';
import { testConfig } from '../config/testConfig.ts';
import { JUMP } from '../lists/jump.ts';
import { playHost } from './playHost.ts';

// For developers: every screen that the publisher's hosts show, and what they add to the game's own, on any of them. The games in the lists are garments.

const NAMES = [
  '小火箭',
  '甜甜圈',
  '鲸鱼湾',
  '仙人掌',
  '机器人',
  '小青蛙',
  '齿轮城',
  '晒太阳',
  '大笨钟',
  '蛋糕铺',
];
/**
 * The position in NAMES gives the ids, and the icons count from one: the first name gets appid
 * game0 and icon level/D-1.png.
 */
const games = NAMES.map((name, at) => ({
  appid: `game${at}`,
  id: at,
  app_title: name,
  app_icon: `level/D-${at + 1}.png`,
}));
const ad = {
  title: '周末积木乐园开门啦',
  desc: '带上孩子，搭一座自己的城堡',
  icon: 'level/D-3.png',
  adId: 'toys',
};

await startEngine({ width: 720, height: 1280, background: '#c9b3f0' });
await loader.atlases('fileconfig.json');
registerScreens();
globalThis.qx = {
  sdk: {
    // Answers before loadAd returns, and fills endPage only.
    loadAd: (done) => done({ endPage: games }),
    // Each jump counts as made: success comes first and then complete, the order that settle keeps
    // in the real clients.
    navigate2Mini: (_game, _id, success, _fail, complete) => {
      success?.();
      complete?.();
    },
  } satisfies Client,
};
const data = DataModule.Ins;
Object.assign(data, { _jumpGameList: { defaultData: games } });

/** What the game would show next is only named here. */
const openScreen = UIManager.open;
// The result screen is only named, so a level that ends here doesn't leave the screen being tried.
// The closure reads report, which exists only after showKeys has run.
UIManager.open = async (scene, given) => {
  if (scene !== UIManager.RESULT) return openScreen(scene, given);
  report.textContent = scene;
  return true;
};

/** Runs the page as if it were on that host, with all switches on. */
function enter(host: keyof typeof SdkPlat): string {
  const adapter = playHost(SdkPlat[host]);
  adapter.nativeData = ad;
  adapter.heard = (call) => {
    report.textContent = call;
  };
  data.settestConfig();
  // Comes after settestConfig, so that these values stand whatever it has set; the three switches
  // follow the spread for the same reason.
  Object.assign(data, {
    _serConfig: { ...testConfig, qx_qq_close_show: 1, qx_over_banner_ad: 1, qx_native_click_switch: 1 },
  });
  ADConfig.initAdSetting('1.0', { ...testConfig, qx_history_list_jump: 1 });
  return host;
}

const open = (scene: string, given?: object) => async () => {
  // Loops over a copy, so that a child which leaves stage.children when destroyed doesn't make the
  // loop skip the next one.
  for (const child of [...stage.children]) child.destroy();
  await UIManager.open(scene, given);
};

/** What a level with so many points was worth. */
const result = (score: number) => async () => {
  for (const child of [...stage.children]) child.destroy();
  GameManager.getIns().score = score;
  // Calls the kept original, since UIManager.open would only write the screen's name.
  await openScreen(UIManager.RESULT);
};

async function showIcon(): Promise<void> {
  for (const child of [...stage.children]) child.destroy();
  const layout = (await loadLayout('commonUI/prefab/ElectItem.json'))!;
  await bringScripts(layout);
  const icon = buildLayout(layout);
  icon.position.set(265, 400);
  stage.addChild(icon);
}

/**
 * The six hosts become keys such as "on WX"; "as const" keeps their names narrow enough for the
 * parameter of enter.
 */
const keys: Keys = {
  ...Object.fromEntries(
    (['WX', 'QQ', 'TT', 'OP', 'VV', 'None'] as const).map((host) => [`on ${host}`, () => enter(host)]),
  ),
  'full screen': open(UIManager.SCREENAD),
  'full screen 2': open(UIManager.FULLAD1),
  float: open(UIManager.FLOATAD),
  'more games': open(UIManager.MOREGAME),
  chest: open(UIManager.BOXAD),
  energy: open(UIManager.Energy),
  'ad card': open('commonUI/NativeAdDialog.scene', { closeCallbackHandler: () => {}, iswin: true }),
  icon: showIcon,
  won: result(3),
  lost: result(0),
  photo: open(UIManager.PHOTO),
  shop: open(UIManager.SHOP),
  'sign-in': open(UIManager.SIGN),
  'older offer': open(UIManager.TRYUSE2),
};
const { report } = showKeys(keys);
for (const event of Object.values(JUMP)) stage.on(event, () => Object.assign(report, { textContent: event }));
// Until another host key is pressed, the page behaves as on QQ.
enter('QQ');
report.textContent = 'ready';
