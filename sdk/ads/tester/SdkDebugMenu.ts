import { Label } from '../../../engine/flat/Label.ts';
import { Node2D } from '../../../engine/flat/Node2D.ts';
import type { PartPath } from '../../../engine/flat/names.ts';
import { Scroller } from '../../../engine/flat/Scroller.ts';
import { Shape } from '../../../engine/flat/Shape.ts';
import { Script } from '../../../engine/script/Script.ts';
import { screenTweens } from '../../../engine/time/Tweens.ts';
import { fillStage } from '../../core/panels/fillStage.ts';
import { state } from '../../core/state.ts';
import { adKeys, shownWhere } from './adKeys.ts';
import { actions, switches } from './switches.ts';

/** From one row of keys to the next, and from one page to the next. */
const ROW = 60;
const PAGE = { from: 100, step: 400, ms: 300 };
const PULSE = { scale: 1.1, ms: 150 };
const KEY = { up: '#D4D4D4', down: '#999999' };

/** The testers' menu: a page of switches and a page with a key for each ad. */
export class SdkDebugMenu extends Script<Node2D> {
  /** Hears when the tester leaves, and whether the way back is to be locked. */
  left: (locked: boolean) => void = () => {};
  private curListNum = 0;

  private at(path: PartPath): Node2D {
    return this.owner.part(`menu/${path}`, Node2D);
  }

  override onAwake(): void {
    fillStage(this.owner);
    this.at('btn_prev').onTap(this, () => this.turnPage(-1));
    this.at('btn_next').onTap(this, () => this.turnPage(1));
    this.at('close').onTap(this, () => this.left(true));
    this.at('hide').onTap(this, () => this.left(false));
    this.wireSwitches();
    this.wireAds();
  }

  private turnPage(way: number): void {
    const pages = this.at('panel/content');
    this.curListNum = (this.curListNum + way + pages.childCount) % pages.childCount;
    screenTweens.stop(pages);
    screenTweens.to(pages as { x: number }, { x: PAGE.from - PAGE.step * this.curListNum }, PAGE.ms);
    for (let at = 0; at < pages.childCount; at++)
      this.at(`dots/${at}`).alpha = at === this.curListNum ? 1 : 0.3;
  }

  // Switches

  private wireSwitches(): void {
    const list = this.owner.part('menu/panel/content/scroll0', Scroller).content;
    for (const [name, { isOn, set }] of Object.entries(switches)) {
      const item = list.part(name, Node2D);
      const tick = item.part('check', Node2D);
      tick.visible = isOn();
      item.onTap(this, () => {
        tick.visible = !tick.visible;
        pulse(item.part('box', Node2D));
        set(tick.visible);
      });
    }
    for (const [name, act] of Object.entries(actions)) list.part(name, Node2D).onTap(this, act);
    list.part('versionInfo/v1', Label).text = state.SDKVersionString;
    list.part('versionInfo/v2', Label).text = `游戏版本${state.sdk.ptVersion ?? ''}`;
  }

  // Ads

  private wireAds(): void {
    const scroller = this.owner.part('menu/panel/content/scroll1', Scroller);
    const list = scroller.content;
    const group = list.part('group', Node2D);
    const full = group.height;
    for (const [name, act] of Object.entries(adKeys)) {
      const key = list.child(name) ?? group.part(name, Node2D);
      key.visible = shownWhere[name]?.() ?? true;
      wireKey(key, act);
    }
    const showGroup = (on: boolean) => {
      group.visible = on;
      group.height = on ? full : 0;
      scroller.measure();
    };
    wireKey(list.part('moreAd', Node2D), () => {
      showGroup(!group.visible);
      if (!group.visible) scroller.scrollTo(Number.POSITIVE_INFINITY);
    });
    stack(list);
    showGroup(false);
  }
}

/** Puts the keys that are to be seen under one another. */
function stack(list: Node2D): void {
  let row = 0;
  for (let at = 0; at < list.childCount; at++) {
    const key = list.childAt(at)!;
    key.y = row * ROW;
    if (key.visible) row++;
  }
}

function wireKey(key: Node2D, act: () => unknown): void {
  const face = key.part('face', Shape);
  const paint = (color: string) => () => {
    face.color = color;
  };
  key.on('pointerdown', paint(KEY.down));
  for (const type of ['pointerup', 'pointerupoutside', 'pointerout'] as const) key.on(type, paint(KEY.up));
  key.onTap(null, () => void act());
}

function pulse(box: Node2D): void {
  const grow = (scale: number, done?: () => void) =>
    screenTweens.to(box.scale, { x: scale, y: scale }, PULSE.ms, { ease: 'elasticOut', done });
  screenTweens.stop(box.scale);
  box.scale.set(1);
  grow(PULSE.scale, () => grow(1));
}
