import { Object3D } from 'three';
import { endLife } from '../../../engine/script/life.ts';
import { EssentialResUrls } from '../load/EssentialResUrls.ts';
import { type OnProgress, ResLoad } from '../load/ResLoad.ts';
import { ConsoleEx } from '../tool/ConsoleEx.ts';
// Places bring their light with them.
import './Daylight.ts';
import { GlobalD3Environment } from './GlobalD3Environment.ts';
import type { NodeConfig } from './NodeConfig.ts';
import { NodeT, type Prefabs } from './NodeT.ts';
import type { Scene } from './Scene.ts';

/** Nodes of the scene file that are built and deleted together, such as a level. */
export class SceneNode {
  private m_ifDelete = true;
  private m_ifLoad = false;
  private isUnwanted = false;
  private m_node?: Object3D;
  private m_prefabs: Prefabs = {};
  private readonly m_prefabsNames: string[] = [];

  constructor(
    private readonly m_nodeConfigs: NodeConfig[],
    private readonly m_scene: Scene,
  ) {
    for (const config of m_nodeConfigs) NodeT.getPrefabsNames(this.m_prefabsNames, config);
  }

  get scene(): Scene {
    return this.m_scene;
  }
  /** Pledged. */
  get nodeConfigs(): NodeConfig[] {
    return this.m_nodeConfigs;
  }
  /** The prefabs that it is built from. */
  get prefabsName(): string[] {
    return this.m_prefabsNames;
  }
  /** True while it doesn't stand in the world. */
  get ifDelete(): boolean {
    return this.m_ifDelete;
  }
  get ifLoad(): boolean {
    return this.m_ifLoad;
  }
  /** The root of what was built. */
  get node(): Object3D | undefined {
    return this.m_node;
  }
  /** Built prefabs by prefab name, in the order in which they were built. */
  get prefabs(): Prefabs {
    return this.m_prefabs;
  }

  /** Brings the prefabs; `isVital` says that nobody can play without them. */
  asyncLoad(onProgress?: OnProgress, isVital = false): Promise<void> {
    const urls = this.m_prefabsNames.map((name) => EssentialResUrls.PrefabURL(name));
    return ResLoad.Need(
      urls,
      (share) => {
        this.m_scene.loadProgress(share, this);
        onProgress?.(share);
      },
      isVital,
    );
  }

  /** Brings the prefabs and builds. Deleted meanwhile, it isn't built any more. */
  async asyncBuild(onProgress?: OnProgress, isVital = false): Promise<this> {
    this.m_ifLoad = true;
    this.isUnwanted = false;
    await this.asyncLoad(onProgress, isVital);
    this.m_ifLoad = false;
    if (!this.isUnwanted) this.build();
    return this;
  }

  build(): void {
    if (!this.m_ifDelete) return;
    this.m_ifDelete = false;
    this.m_scene.addOnNode(this);
    this.m_prefabs = {};
    const root = new Object3D();
    this.m_node = root;
    GlobalD3Environment.Scene3D.add(root);
    for (const config of this.m_nodeConfigs) {
      const holder = new Object3D();
      root.add(holder);
      NodeT.buildNode(holder, config, this.m_prefabs);
    }
  }

  /** Takes everything out of the world, unless it is being loaded again. The first time, it then won't be built. */
  delete(): void {
    if (this.m_ifDelete) {
      this.isUnwanted = this.m_ifLoad;
      return;
    }
    if (this.m_ifLoad) {
      console.warn(...ConsoleEx.packWarn('场景节点还在构建却试图删除。'));
      return;
    }
    this.m_ifDelete = true;
    this.m_scene.deleteOnNode(this);
    if (this.m_node) endLife(this.m_node);
    this.m_node = undefined;
    this.m_prefabs = {};
  }
}
