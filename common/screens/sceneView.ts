import type { Node2D } from '../../engine/flat/Node2D.ts';
import { Script } from '../../engine/script/Script.ts';
import { makeScreen } from './makeScreen.ts';

/** A script that brings a screen into the node on which it stands, and makes it as large. */
export const sceneView = (file: string) =>
  class extends Script<Node2D> {
    override onAwake(): void {
      void this.createChildren();
    }

    private async createChildren(): Promise<void> {
      const screen = await makeScreen(file);
      if (!screen) return;
      if (this.destroyed) screen.destroy();
      else this.owner.addChild(screen);
    }
  };
