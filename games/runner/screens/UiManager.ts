import { PUiPanel_Name } from './names.ts';
import type { Panel_ParentClass } from './Panel_ParentClass.ts';
import type { Screens } from './screens.ts';

type ScreenClasses = Partial<Record<PUiPanel_Name, new () => Panel_ParentClass>>;

/** Opens, finds and closes the screens by their names. Each is made when it is first opened, and kept. */
export class UiManager {
  private static _instance: UiManager | undefined;

  static instance(): UiManager {
    UiManager._instance ??= new UiManager();
    return UiManager._instance;
  }

  /** The class of each screen, told at the game's start. */
  classes: ScreenClasses = {};

  private readonly UiMap = new Map<PUiPanel_Name, Panel_ParentClass>();

  OpenUi(name: PUiPanel_Name): void {
    const screen = this.UiMap.get(name) ?? this.factoryCreate(name);
    if (!screen) return;
    this.UiMap.set(name, screen);
    screen.InitUi();
  }

  /** A new screen of that name. Some names have none. */
  factoryCreate(name: PUiPanel_Name): Panel_ParentClass | undefined {
    const Screen = this.classes[name];
    return Screen && new Screen();
  }

  /** The screen of that name, once it has been opened. */
  GetPanel<Name extends PUiPanel_Name>(name: Name): Screens[Name] | undefined {
    return this.UiMap.get(name) as Screens[Name] | undefined;
  }

  CloseUi(name: PUiPanel_Name): void {
    this.UiMap.get(name)?.CloseUi();
  }

  /** Pledged. */
  destroyUi(name: PUiPanel_Name): void {
    this.UiMap.get(name)?.DestroyUi();
    this.UiMap.delete(name);
  }

  /** Pledged. */
  Gameplay_CloseTips(): void {
    this.GetPanel(PUiPanel_Name.Panel_Gameplay)?.CloseTips();
  }
}
