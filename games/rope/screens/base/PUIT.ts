import type { Node2D } from '../../../../engine/flat/Node2D.ts';
import type { EUILayer } from './EUILayer.ts';

/** Where components stand among others. */
export class PUIT {
  /** Under this key a component carries the layer that it belongs to. */
  static readonly UILayerKey = Symbol('UILayer');

  /** Pledged. */
  static setUILayer(component: Node2D, layer: EUILayer): void {
    Object.assign(component, { [PUIT.UILayerKey]: layer });
  }
  /** Pledged. */
  static getUILayer(component: Node2D & { [PUIT.UILayerKey]?: EUILayer }): EUILayer | undefined {
    return component[PUIT.UILayerKey];
  }

  /** Brings it before all beside it. */
  static setUITopShow(component: Node2D): void {
    component.parent?.addChild(component);
  }
  /** Pledged. */
  static setUIDownShow(component: Node2D): void {
    component.parent?.addChildAt(component, 0);
  }
}
