import type { Object3D } from 'three';
import { EssentialResUrls } from '../load/EssentialResUrls.ts';
import { ConfigT } from '../tables/ConfigT.ts';
import { ConsoleEx } from '../tool/ConsoleEx.ts';
import { GlobalD3Environment } from './GlobalD3Environment.ts';
import type { NodeConfig } from './NodeConfig.ts';
import { NodeT } from './NodeT.ts';
import { SceneNode } from './SceneNode.ts';

/** A scene file: nodes that can be built into the world by their names. */
export class Scene {
  private readonly m_sceneConfig = new Map<string, NodeConfig>();
  private readonly m_onSceneNodes = new Set<SceneNode>();
  readonly environment = GlobalD3Environment.Environment;

  constructor(readonly _sceneName: string) {
    if (!_sceneName) {
      console.error(...ConsoleEx.packError('没有初始化场景的名字！'));
      return;
    }
    const data = ConfigT.getConfigJsonData(EssentialResUrls.SceneConfigURL(_sceneName));
    if (!Array.isArray(data)) console.error(...ConsoleEx.packError('获取场景数据失败->', _sceneName));
    else for (const config of data as NodeConfig[]) this.m_sceneConfig.set(config.name, config);
    this._init();
  }

  /** Pledged. */
  get sceneConfig(): ReadonlyMap<string, NodeConfig> {
    return this.m_sceneConfig;
  }
  /** What stands in the world now. Pledged. */
  get onSceneNodes(): SceneNode[] {
    return [...this.m_onSceneNodes];
  }

  getNodeConfig(name: string): NodeConfig | undefined {
    return this.m_sceneConfig.get(name);
  }

  /** A new group of the nodes of these names. It is not built yet. Nothing when there is none of them. */
  getSceneNode(names: string | string[]): SceneNode | undefined {
    const configs: NodeConfig[] = [];
    for (const name of [names].flat()) {
      const config = this.m_sceneConfig.get(name);
      if (config) configs.push(config);
      else console.warn(...ConsoleEx.packWarn('有个场景节点没有找到', name));
    }
    if (configs.length > 0) return new SceneNode(configs, this);
    console.warn(...ConsoleEx.packWarn('获取场景节点时，一个配置信息都没找到', names));
    return undefined;
  }

  /** Puts camera and sun where the file wants them. */
  setEnvironment(): void {
    this.put('camera', this.environment.camera);
    this.put('light', this.environment.light);
    this._setEnvironment();
  }

  loadProgress(share: number, node: SceneNode): void {
    this._loadProgress(share, node);
  }

  addOnNode(node: SceneNode): void {
    this.m_onSceneNodes.add(node);
  }

  deleteOnNode(node: SceneNode): void {
    this.m_onSceneNodes.delete(node);
  }

  /** For scenes with more to them. */
  protected _init(): void {}
  protected _setEnvironment(): void {}
  protected _loadProgress(_share: number, _node: SceneNode): void {}

  private put(name: string, node: Object3D): void {
    const config = this.m_sceneConfig.get(name);
    if (config) NodeT.setNode(node, config);
  }
}
