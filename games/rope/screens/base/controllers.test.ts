import { beforeAll, expect, test } from 'vitest';
import { createPanel } from '../../../../engine/flat/package.ts';
import { stage } from '../../../../engine/stage/stage.ts';
import { openScreens } from '../../testing/screens.ts';
import { PACKAGE } from './BaseSingleUICon.ts';
import { BaseUICon, type UICreator } from './BaseUICon.ts';
import { BaseUIConManager } from './BaseUIConManager.ts';
import { BaseUIConManagerProxy } from './BaseUIConManagerProxy.ts';
import { PUIRootManager } from './PUIRootManager.ts';

beforeAll(openScreens);

const creator = (data?: UICreator['data']): UICreator => ({
  uiCreate: { createInstance: () => createPanel(PACKAGE, 'PGameSet') },
  data,
});

/** Writes down what happens to it. */
class Diarist extends BaseUICon<[word: string]> {
  readonly diary: unknown[] = [];

  protected override _createUIBeforeEx(): void {
    this._UIs ??= new Map([
      ['back', creator()],
      ['board', creator({ ifUpdate: true, left: 10, right: 20, top: 30, bottom: 40 })],
    ]);
  }
  protected override _onShowBefore(word: string): void {
    this.diary.push(['before', word, this.getUI('back') !== undefined]);
  }
  protected override _onShow(isNew: boolean, word: string): void {
    this.diary.push(['shown', word, isNew]);
  }
  protected override _onHide(clear: boolean): void {
    this.diary.push(['hidden', clear]);
  }
}

test('a controller keeps its components when it only hides, and makes them anew after it has ended them', () => {
  const one = new Diarist();
  one.Hide();
  one.Show('first');
  one.Show('again');
  one.Hide(false);
  one.Show('second');
  one.Hide();
  one.Show('third');
  expect(one.diary).toEqual([
    ...[
      ['before', 'first', false],
      ['shown', 'first', true],
      ['hidden', false],
    ],
    ...[
      ['before', 'second', true],
      ['shown', 'second', false],
      ['hidden', true],
    ],
    ...[
      ['before', 'third', false],
      ['shown', 'third', true],
    ],
  ]);
  const { x, y, width, height } = one.getUI('board')!;
  expect([x, y, width, height]).toEqual([10, 30, stage.width - 30, stage.height - 70]);
  one.Hide();
});

test('a manager shows controllers by their keys, the last one over the others', () => {
  const [a, b, c] = [new Diarist(), new Diarist(), new Diarist()];
  class Manager extends BaseUIConManager {
    override readonly m_uiConList = { a, b, c };
    override readonly m_uiProxy = new BaseUIConManagerProxy();
  }
  const manager = new Manager();
  manager.init();
  const { m_uiProxy: screens } = manager;
  screens.showUI(['c', 'a']);
  expect(PUIRootManager.getLayerUI('Panel').children.at(-1)).toBe(a.rootUI);
  c.Hide(false);
  screens.showUI('c', false);
  expect(PUIRootManager.getLayerUI('Panel').children.at(-1)).toBe(c.rootUI);
  screens.showUI('b');
  expect([screens.onShowUI, a.ifShow, c.ifShow]).toEqual([[b], false, false]);
  screens.hideAllUI();
  expect(screens.onShowUI).toEqual([]);
});
