import '../../core/scripts.ts';
import { buildLayout } from '../../../engine/flat/layout.ts';
import { Node2D } from '../../../engine/flat/Node2D.ts';
import { getScript } from '../../../engine/script/life.ts';
import { stage } from '../../../engine/stage/stage.ts';
import { SdkManager } from '../../core/SdkManager.ts';
import { makePrefab } from '../../core/services/prefabs.ts';
import { initSdkDebug2 } from '../../core/start/panels.ts';
import { state } from '../../core/state.ts';
import { developerPage } from '../../core/testing/developerPage.ts';
import { FastCheckBox } from '../checkBox/FastCheckBox.ts';
import { showAdGridChest, showAdReceiveCheckBox } from '../facade.ts';
import { SdkRecommend } from '../moreGames/SdkRecommend.ts';
import { SdkAD } from '../SdkAD.ts';
import { showSliderBarBtn } from '../sideBar/show.ts';
import { showEndDuobei } from '../wheel/showEndDuobei.ts';
import { games, prizes } from './samples.ts';

// For developers: every widget that has to do with ads, as a game would place it. What they pay is counted.

/** A game's screen. Each key begins with an empty one. */
let screen = new Node2D();
const paid: string[] = [];
const pay = (what: string) => {
  paid.push(what);
  document.querySelector('output')!.textContent = `paid ${paid.length}: ${what}`;
};

function freshScreen(): Node2D {
  screen.destroy();
  screen = new Node2D();
  screen.resize(stage.width, stage.height);
  return stage.addChild(screen);
}

/** As on hosts whose players see everything; the check boxes begin ticked or not. */
function offer(ticked: boolean | undefined): void {
  state._isShenhe = false;
  state.strengthenMode = 2;
  state.adReceiveCheckBox = {
    showBox: ticked !== undefined,
    checkCount: ticked ? 1 : 0,
    changeBtnCount: 0,
    adMarkType: 1,
  };
}

async function duobei(type: number, ticked?: boolean): Promise<void> {
  offer(ticked);
  const widget = await showEndDuobei(
    freshScreen(),
    {
      coinNum: 150,
      onDuobeilingquComplete: (rate) => pay(`×${rate}`),
      onPutonglingquComplete: () => pay('×1'),
    },
    type,
  );
  if (!widget) throw new Error('There is no widget');
}

async function place(path: string, x: number, y: number): Promise<Node2D> {
  const node = await makePrefab(path);
  if (!node) throw new Error(`There is no ${path}`);
  node.position.set(x, y);
  return screen.addChild(node);
}

async function row(ticked?: boolean): Promise<void> {
  offer(ticked);
  freshScreen();
  const node = await place('sdkPref/fastModule/fastCheckBox.json', 57, 500);
  getScript(node, FastCheckBox)?.init(
    () => SdkManager.showVideoAd(() => pay('with a video')),
    () => pay('without a video'),
  );
}

async function overButtons(): Promise<void> {
  offer(true);
  freshScreen();
  const button = (part: string, y: number) => {
    const skin = `sdkRes/kit/${part}@2x.png`;
    const slice: [number, number, number, number] = [52, 56, 66, 56];
    return screen.addChild(
      buildLayout({ is: 'button', face: { skin, slice }, x: 185, y, width: 380, height: 110 }),
    );
  };
  const [claim, other] = [button('button-play', 620), button('button-quiet', 750)];
  await showAdReceiveCheckBox(screen, claim, other, '看视频翻倍', { x: 220, y: 500 }, { x: 173, y: 604 });
}

async function sideBar(bySideBar: boolean, hasReward: boolean): Promise<void> {
  state.sdk._isSliderBarLaunch = bySideBar;
  SdkManager.setSliderBarConfig({
    gameName: '跑酷大赛',
    gameIcon: 'sdkRes/privacy/ageAppropriate/age7.png',
    rewardIcon: 'sdkRes/toys/coin@2x.png',
    rewardNum: 100,
    callback: (times: number) => pay(`side bar ×${times}`),
  });
  const node = new Node2D();
  node.position.set(70, 300);
  await showSliderBarBtn(freshScreen().addChild(node), hasReward);
  if (!bySideBar || !hasReward) await SdkManager.showSliderBarPage();
}

const offerGames = () =>
  SdkRecommend.init({ recommendGameData: { dataPlay: games }, crossSwitch: { mainSwitch: 1 } });

await developerPage({
  wheel: () => duobei(0),
  'wheel with a tick': () => duobei(0, true),
  bar: () => duobei(1),
  'bar with a tick': () => duobei(1, false),
  'check box over buttons': overButtons,
  'check box in a row': () => row(true),
  'row without check box': () => row(),
  'side bar: reward': () => sideBar(true, true),
  'side bar: the way': () => sideBar(false, true),
  'side bar: guide': () => sideBar(true, false),
  'desktop key': async () => {
    freshScreen();
    await place('sdkPref/fastModule/btn_fast_shortcut.json', 70, 450);
  },
  'recording key': async () => {
    freshScreen();
    state.isTt = true;
    await SdkManager.addLuPingBtn({ node: screen, vec: { x: 632, y: 404 } });
    state.isTt = false;
  },
  'share a recording': async () => {
    state.isTt = true;
    await SdkManager.showShareVideo();
    state.isTt = false;
  },
  'clear all': () => {
    const place = new Node2D();
    place.position.set(215, 600);
    return SdkManager.addClearDataBtn(freshScreen().addChild(place));
  },
  chests: () => {
    offer(true);
    state.adGridChest.showGridChest = true;
    void showAdGridChest(prizes(), ({ name, num }) => pay(`${name} ×${num}`));
  },
  'native ad': async () => {
    const view = await SdkAD.Native.getSpot();
    view?.init({
      title: '周末积木乐园开门啦',
      desc: '带上孩子，搭一座自己的城堡',
      imgUrlList: ['sdkRes/toys/rays-yellow@2x.png'],
      logoUrl: 'sdkRes/sdk/ad2.png',
      advertId: 'test',
      touchCallBack: () => view.owner.destroy(),
    });
  },
  'more games': () => {
    offerGames();
    return SdkRecommend.showRecomBox();
  },
  'one more game': () => {
    offerGames();
    return SdkRecommend.showRecomIcon(freshScreen());
  },
  log: initSdkDebug2,
});
