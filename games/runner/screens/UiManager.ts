import { PUiPanel_Name } from './names.ts';
import type { Panel_ParentClass } from './Panel_ParentClass.ts';
import { makeScreen, type Screens } from './screens.ts';

/** Opens, finds and closes the screens by their names. Each is made when it is first opened, and kept. */
export class UiManager {
  private static _instance: UiManager | undefined;

  static instance(): UiManager {
    UiManager._instance ??= new UiManager();
    return UiManager._instance;
  }

  private readonly UiMap = new Map<PUiPanel_Name, Panel_ParentClass>();

  OpenUi(name: PUiPanel_Name): void {
    let screen = this.UiMap.get(name);
    if (!screen) {
      screen = makeScreen(name);
      if (!screen) return;
      this.UiMap.set(name, screen);
    }
    screen.InitUi();
  }

  /** The screen of that name, once it has been opened. */
  GetPanel<Name extends PUiPanel_Name>(name: Name): Screens[Name] | undefined {
    return this.UiMap.get(name) as Screens[Name] | undefined;
  }

  CloseUi(name: PUiPanel_Name): void {
    this.UiMap.get(name)?.CloseUi();
  }

  destroyUi(name: PUiPanel_Name): void {
    this.UiMap.get(name)?.DestroyUi();
    this.UiMap.delete(name);
  }

  Gameplay_CloseTips(): void {
    this.GetPanel(PUiPanel_Name.Panel_Gameplay)?.CloseTips();
  }
}
