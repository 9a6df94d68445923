/** What a manager needs of a controller. */
interface Controller {
  readonly ifShow: boolean;
  Show(...told: never[]): void;
  Hide(): void;
}

export type UIConList = Readonly<Record<string, Controller>>;

/** Shows and hides controllers by their keys, for games whose screens don't listen to a bus. */
export class BaseUIConManagerProxy {
  protected m_uiConList: UIConList = {};

  setProxy(list: UIConList): void {
    this.m_uiConList = list;
    this._init();
  }

  protected _init(): void {}

  getUI(key: string): Controller | undefined {
    return this.m_uiConList[key];
  }

  /** Those that are open now. */
  get onShowUI(): Controller[] {
    return Object.values(this.m_uiConList).filter(({ ifShow }) => ifShow);
  }

  /** Shows one or several; all others are hidden first, unless `alone` is false. Pledged. */
  showUI(keys: string | readonly string[], alone = true): void {
    const wanted = [keys].flat();
    if (alone)
      for (const [key, controller] of Object.entries(this.m_uiConList))
        if (!wanted.includes(key)) controller.Hide();
    for (const key of wanted) this.getUI(key)?.Show();
  }

  /** Pledged. */
  hideUI(keys: string | readonly string[]): void {
    for (const key of [keys].flat()) this.getUI(key)?.Hide();
  }

  /** Pledged. */
  hideAllUI(): void {
    for (const controller of this.onShowUI) controller.Hide();
  }
}
