import { loader } from '../../../engine/load/loader.ts';
import { type Language, SystemLanguage } from './SystemLanguage.ts';

/**
 * The language of the SDK's texts. Chinese is built in; for English a table can be loaded. As long as
 * no game calls `init`, everything is Chinese.
 */
export class LangManager {
  private static one: LangManager | undefined;
  private language: Language = 'zh';
  private table: Record<string, unknown> | undefined;

  static get Ins(): LangManager {
    LangManager.one ??= new LangManager();
    return LangManager.one;
  }

  async init(): Promise<void> {
    console.log('======初始化语言管理器======');
    const language = this.sysLang;
    console.log('系统语言:', language);
    if (language !== 'en') return;
    this.language = language;
    await this.loadLanguage(language);
  }

  async loadLanguage(lang: Language): Promise<void> {
    const path = `res/lang/${lang}.json`;
    this.table = await loader.fetch(path);
    console.log(`加载语言包[${path}]:`, this.table);
  }

  /** Pledged. */
  getString(key: string): unknown {
    const text = this.table?.[key];
    if (text === undefined) console.warn(`找不到语言key [${key}] !`);
    return text ?? null;
  }

  /** The path of a file that each language has its own copy of. Pledged. */
  getLangUrl(path: string): string {
    return path && `${this.language}/${path}`;
  }

  get sysLang(): Language {
    return SystemLanguage.getLanguage();
  }

  /** Pledged. */
  get curLang(): Language {
    return this.language;
  }

  get isZH(): boolean {
    return this.language === 'zh';
  }

  /** Pledged. */
  get isEN(): boolean {
    return this.language === 'en';
  }
}
