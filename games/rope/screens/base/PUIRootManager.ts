import { Node2D } from '../../../../engine/flat/Node2D.ts';
import { uiRoot } from '../../../../engine/flat/package.ts';
import { EUILayer } from './EUILayer.ts';

/** The layers on which the screens stand, over the 3D world. */
export class PUIRootManager {
  private static readonly layerUIList = new Map<EUILayer, Node2D>();

  static init(): void {
    for (const name of Object.values(EUILayer)) {
      const layer = new Node2D();
      layer.name = name;
      layer.stretch = { left: 0, right: 0, top: 0, bottom: 0 };
      uiRoot().addChild(layer);
      PUIRootManager.layerUIList.set(name, layer);
    }
  }

  static getLayerUI(name: EUILayer): Node2D {
    return PUIRootManager.layerUIList.get(name)!;
  }
}
