import type { Label } from '../../../../engine/flat/Label.ts';
import type { List } from '../../../../engine/flat/List.ts';
import type { Panel } from '../../../../engine/flat/Panel.ts';
import type { Slot } from '../../../../engine/flat/Slot.ts';
import { timers } from '../../../../engine/time/Timers.ts';
import { JuheSdkMsg } from '../../host/JuheSdkMsg.ts';
import { type PromotedGame, pushLists } from '../../host/pushLists.ts';
import { SdkMsg } from '../../host/SdkMsg.ts';
import { Global } from '../../save/Global.ts';
import { Util } from '../../tool/Util.ts';
import { Panel_ParentClass } from '../Panel_ParentClass.ts';

// Pledged: screens for the promoted games of other hosts. Nothing opens them inside the app.

const WALL_ORDER = 1000;
const CARD_ORDER = 1001;
const SCROLL_MS = 50;
const SCROLL_STEP = 1.5;
const MOST_ROUNDS = 20;
const RETURN_AFTER = 2000;
const BANNER_CHECK = 200;

function openGame(facade: SdkMsg, games: PromotedGame[], index: number): void {
  const game = games[index % games.length];
  if (!game) return;
  console.log(index % games.length, game.gameName);
  facade.navigateToMiniProgram(game.pushAppID, game.openPath, game.extraData);
}

/** A list that goes round by itself: behind the last of its items comes the first. */
class Loop {
  /** How far it is to the first item's next place. */
  private readonly round: number;

  constructor(
    private readonly list: List,
    items: number,
  ) {
    // As many rounds as it takes to see the next one while the first one ends.
    let rounds = 1;
    do {
      list.count = items * ++rounds;
      list.scrollTo(items);
    } while (list.scroll >= list.range && rounds < MOST_ROUNDS);
    this.round = list.scroll;
    list.scrollTo(0);
  }

  step(): void {
    this.list.scroll = (this.list.scroll + SCROLL_STEP) % this.round;
  }
}

/** Games in rows, one row for each of them, that pass by. */
abstract class GameWall extends Panel_ParentClass {
  private loops: Loop[] = [];

  constructor(
    component: string,
    private readonly inRow: number,
    private readonly facade: SdkMsg,
  ) {
    super(component);
  }

  protected abstract get games(): PromotedGame[];

  protected get wall(): List {
    return this.part<List>('list_shu');
  }

  protected fill(): void {
    this.wall.render = (row, item) => this.renderListItem(row, item);
    this.loops = [new Loop(this.wall, this.games.length)];
    timers.loop(SCROLL_MS, this, this.ListAnimation);
  }

  protected pass(list: List, items: number): void {
    this.loops.push(new Loop(list, items));
  }

  renderListItem(row: number, item: Panel): void {
    const cells = item.child('list_item') as List;
    cells.render = (place, cell) => this.renderListItem_item(row, place, cell);
    cells.count = this.inRow;
    cells.onPick = (_, place) => this.onListClickItem(row, place);
  }

  renderListItem_item(row: number, place: number, cell: Panel): void {
    const { games } = this;
    const game = games[(place + this.inRow * row) % games.length]!;
    (cell.child('loader') as Slot).url = game.icon;
    (cell.child('name') as Label).text = game.gameName;
    const about = cell.child('dec') as Label | undefined;
    if (about) about.text = game.gameIntroduce ?? '';
  }

  onListClickItem(row: number, place: number): void {
    openGame(this.facade, this.games, place + this.inRow * row);
  }

  ListAnimation(): void {
    for (const loop of this.loops) loop.step();
  }

  CloseMoreGamePane(): void {
    timers.clearAll(this);
    this.wall.count = 0;
    this.CloseUi();
  }
}

export class Panel_Juhe extends GameWall {
  private opened = false;

  private get funGames(): PromotedGame[] {
    return pushLists()?.fungameList ?? [];
  }

  constructor() {
    super('Panel_Juhe', 2, JuheSdkMsg.Instance);
    this.part('btn_return').onTap(this, this.CloseMoreGamePane);
    this.part('btn_jixu').onTap(this, this.Btn_jixu);
  }

  protected override get games(): PromotedGame[] {
    return pushLists()?.hotgameList ?? [];
  }

  override InitUi(): void {
    const back = this.part('btn_return');
    back.visible = false;
    timers.once(RETURN_AFTER, back, () => {
      back.visible = true;
    });
    this.wall.visible = false;
    if (!pushLists()) return;
    if (this.games.length > 0) {
      this.fill();
      const strip = this.part<List>('list_heng');
      strip.render = (index, cell) => this.renderListItem_item2(index, cell);
      strip.onPick = (_, index) => this.onListClickItem2(index);
      if (this.funGames.length > 0) this.pass(strip, this.funGames.length * 2);
    }
    super.InitUi();
    this._view.zIndex = WALL_ORDER;
    this.wall.visible = this.opened;
    timers.once(300, this.wall, () => {
      this.wall.visible = true;
    });
    this.opened = true;
  }

  renderListItem_item2(index: number, cell: Panel): void {
    const { funGames } = this;
    (cell.child('n0') as Slot).url = funGames[index % funGames.length]!.icon;
  }

  onListClickItem2(index: number): void {
    openGame(JuheSdkMsg.Instance, this.funGames, index);
  }

  override CloseMoreGamePane(): void {
    super.CloseMoreGamePane();
    const host = JuheSdkMsg.Instance;
    if (host.platform === 'wechat' && Global.isSdk) host.openInterstitial();
  }

  /** Opens one of the games at random ("jixu": go on). */
  Btn_jixu(): void {
    const games = this.funGames;
    if (games.length > 0) openGame(JuheSdkMsg.Instance, games, Util.getRandomInt(0, games.length - 1));
  }
}

export class Panel_Kaiping extends GameWall {
  constructor() {
    super('Panel_Kaiping', 3, SdkMsg.Instance);
    this.part('btn_kaiping_close').onTap(this, this.CloseMoreGamePane);
  }

  protected override get games(): PromotedGame[] {
    return pushLists()?.moregameList ?? [];
  }

  override InitUi(): void {
    if (!pushLists()) return;
    if (this.games.length > 0) this.fill();
    super.InitUi();
    this._view.zIndex = WALL_ORDER;
  }
}

/** Invites to one game, as if a friend did. */
export class Panel_WXchaping extends Panel_ParentClass {
  constructor() {
    super('Panel_WXchaping');
    this.part('btn_wx_jieshou').onTap(this, this.jieshou);
    this.part('btn_WXicon').onTap(this, this.jujue);
  }

  override InitUi(): void {
    const { moregroupList: [friend] = [], plaqueList: [game] = [] } = pushLists() ?? {};
    if (!friend || !game) return;
    this.part<Slot>('loder_friend/loader').url = friend.icon;
    this.part<Slot>('loader_game/loader').url = game.icon;
    this.label('text').text = game.gameName;
    super.InitUi();
    this._view.zIndex = CARD_ORDER;
  }

  /** "jieshou": accept. */
  jieshou(): void {
    const games = pushLists()?.plaqueList ?? [];
    if (games.length > 0) openGame(SdkMsg.Instance, games, 0);
    this.CloseUi();
  }

  /** "jujue": refuse. */
  jujue(): void {
    this.CloseUi();
  }
}

/** An ad that the host draws from parts. */
interface NativeAdResponse {
  adList?: { imgUrlList?: string[] }[];
}

export class Panel_sdk extends Panel_ParentClass {
  constructor() {
    super('Panel_sdk');
    this.part('btn_guanggao').onTap(this, this.openGuanggao);
    for (const name of ['btn_close', 'btn_closeOppo'] as const)
      this.part(name).onTap(this, this.CloseSdkPanel);
    this.InitSDKAwake();
  }

  override InitUi(): void {
    this.CloseUi();
    this._view.zIndex = CARD_ORDER;
  }

  /** Shows the first picture of the first ad. Pledged. */
  SetinterstitialRes(response: NativeAdResponse): void {
    this.CloseUi();
    const [ad] = response.adList ?? [];
    if (!ad) return;
    this.part<Slot>('btn_guanggao/loader').url = ad.imgUrlList?.[0] ?? '';
    super.InitUi();
    SdkMsg.Instance.m_NativeAd?.show();
    this.CloseBanner();
    timers.loop(BANNER_CHECK, this, this.CloseBanner);
  }

  /** "guanggao": ad. */
  openGuanggao(): void {
    SdkMsg.Instance.m_NativeAd?.click();
  }

  CloseBanner(): void {
    SdkMsg.Instance.hideBanner();
  }

  CloseSdkPanel(): void {
    this.CloseUi();
    timers.clearAll(this);
    SdkMsg.Instance.showBanner();
    SdkMsg.Instance.m_NativeAd?.close();
  }

  private InitSDKAwake(): void {
    const { platform } = SdkMsg.Instance;
    const shown: Record<string, string[]> = {
      vivo: ['btn_xiazaivivo', 'btn_close'],
      oppo: ['btn_xiazaioppo', 'btn_closeOppo'],
    };
    for (const name of ['btn_xiazaivivo', 'btn_xiazaioppo', 'btn_close', 'btn_closeOppo'] as const)
      this.part(name).visible = (shown[platform] ?? ['btn_close']).includes(name);
    if (platform === 'vivo') this.part('btn_guanggao').resize(640, 322);
    if (platform === 'oppo') this.part('btn_guanggao').resize(512, 512);
    for (const name of ['btn_xiazaivivo', 'btn_xiazaioppo'] as const)
      this.part(name).onTap(this, this.openGuanggao);
  }
}
