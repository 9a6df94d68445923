import { Node2D } from '../../../../engine/flat/Node2D.ts';
import type { Panel } from '../../../../engine/flat/Panel.ts';
import { AudioProxy } from '../../sound/AudioProxy.ts';
import { ConsoleEx } from '../../tool/ConsoleEx.ts';
import type { EUILayer } from './EUILayer.ts';
import { PUIRootManager } from './PUIRootManager.ts';
import { PUIT } from './PUIT.ts';
import { RootUICon } from './RootUICon.ts';

/** A component that a controller shows. */
export interface UICreator {
  uiCreate: { createInstance(): Panel };
  /** There while the controller has its components. */
  ui?: Panel;
  /** With `ifUpdate`, how far it keeps from the stage's edges, in design units; else it fills the stage. */
  data?: { ifUpdate: boolean; left: number; right: number; top: number; bottom: number };
}

/** Something that comes and goes with a controller. */
export interface UIProxy {
  Show(): void;
  Hide(): void;
  endProxy(): void;
}

/**
 * Shows components together on one layer, and hides them. `Told` is what it is told when it opens; each hook
 * has its moment on the way. Pledged.
 */
export abstract class BaseUICon<Told extends unknown[] = []> extends RootUICon {
  /** Unlike that of any other controller. */
  readonly key = Symbol('controller');
  protected readonly _layer: EUILayer = 'Panel';
  /** Whether `Hide` ends the components; else it only hides them. */
  protected readonly _ifClear: boolean = true;
  /** The components by name, from the lowest to the uppermost. */
  protected _UIs?: Map<string, UICreator>;
  private m_ifShow = false;
  private m_rootUI?: Node2D;
  private readonly m_proxyUIList = new Set<UIProxy>();

  get layer(): EUILayer {
    return this._layer;
  }
  get ifShow(): boolean {
    return this.m_ifShow;
  }
  /** Holds the components. */
  get rootUI(): Node2D | undefined {
    return this.m_rootUI;
  }
  getUI(name: string): Panel | undefined {
    return this._UIs?.get(name)?.ui;
  }

  createUI(): void {
    this._createUIBeforeEx();
    if (!this._UIs) console.error(...ConsoleEx.packError('没有找到ui创建器列表!'));
    const root = new Node2D();
    root.stretch = { left: 0, right: 0, top: 0, bottom: 0 };
    this.m_rootUI = PUIRootManager.getLayerUI(this._layer).addChild(root);
    for (const creator of this._UIs?.values() ?? [])
      creator.ui = root.addChild(creator.uiCreate.createInstance());
    this._createUIEX();
    this._createUI();
  }

  /** Opens it over all others of its layer. One that is open stays as it is. */
  Show(...told: Told): void {
    if (this.m_ifShow) return;
    this.m_ifShow = true;
    this._onShowBefore(...told);
    const isNew = !this.m_rootUI || this.m_rootUI.destroyed;
    if (isNew) this.createUI();
    this.m_rootUI!.visible = true;
    PUIT.setUITopShow(this.m_rootUI!);
    this.updateSize();
    this._onShow(isNew, ...told);
  }

  Hide(clear = this._ifClear, ...told: unknown[]): void {
    if (!this.m_ifShow) return;
    this.m_ifShow = false;
    this._onHideBefore(...told);
    if (clear) {
      this.m_rootUI?.destroy();
      for (const creator of this._UIs?.values() ?? []) creator.ui = undefined;
      this._disposeUI();
    } else if (this.m_rootUI) this.m_rootUI.visible = false;
    this._onHide(clear, ...told);
  }

  /** Gives each component its place on the stage, which it then keeps however the stage changes. */
  updateSize(): void {
    for (const { ui, data } of this._UIs?.values() ?? []) {
      const { left, right, top, bottom } = data?.ifUpdate ? data : { left: 0, right: 0, top: 0, bottom: 0 };
      if (ui) ui.stretch = { left, right, top, bottom };
    }
  }

  addUIProxy(proxy: UIProxy): void {
    this.m_proxyUIList.add(proxy);
  }
  removeUIProxy(proxy: UIProxy): void {
    this.m_proxyUIList.delete(proxy);
  }
  showUIProxy(): void {
    for (const proxy of this.m_proxyUIList) proxy.Show();
  }
  hideUIProxy(): void {
    for (const proxy of this.m_proxyUIList) proxy.Hide();
  }
  endUIProxy(): void {
    for (const proxy of this.m_proxyUIList) proxy.endProxy();
  }

  // The way of a controller, in this order.

  /** The components may not be there yet. */
  protected _onShowBefore(..._told: Told): void {}
  /** The last moment to say what `_UIs` are. */
  protected _createUIBeforeEx(): void {}
  protected _createUIEX(): void {}
  protected _createUI(): void {}
  /** It is open. `isNew`: with components that were just made. */
  protected _onShow(_isNew: boolean, ..._told: Told): void {}
  protected _onHideBefore(..._told: unknown[]): void {}
  protected _disposeUI(): void {}
  protected _onHide(_clear: boolean, ..._told: unknown[]): void {}

  /** The lowest component, in which parts are looked for. */
  protected get view(): Panel {
    const [first] = this._UIs?.values() ?? [];
    if (!first?.ui) throw new Error('The controller has no components now');
    return first.ui;
  }

  protected click(): void {
    AudioProxy.instance.playSound('Button');
  }
}
