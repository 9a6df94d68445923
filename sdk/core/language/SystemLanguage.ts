import { SdkNativeUtils } from '../host/SdkNativeUtils.ts';
import { page } from '../page.ts';

export type Language = 'zh' | 'en';
type BrowserLanguages = { language?: string; userLanguage?: string; browserLanguage?: string };

/** The language of the phone, as far as the SDK knows it: English, or Chinese for everything else. */
export class SystemLanguage {
  static getLanguage(): Language {
    if (SystemLanguage.isNativeEnvironment()) {
      return SystemLanguage.normalizeLanguageCode(SystemLanguage.getNativeLanguage());
    }
    return SystemLanguage.normalizeLanguageCode(SystemLanguage.getBrowserLanguage());
  }

  static isNativeEnvironment(): boolean {
    return SdkNativeUtils.isNative;
  }

  static getNativeLanguage(): string {
    return SystemLanguage.getAndroidLanguage();
  }

  static getAndroidLanguage(): string {
    return String(SdkNativeUtils.callStaticMethod('java/util/Locale', 'getDefault') || 'zh');
  }

  /** Pledged. */
  static isBrowserEnvironment(): boolean {
    return Boolean(page.navigator);
  }

  /** Some browsers name only the language of their own words. */
  static getBrowserLanguage(): string {
    const { language, userLanguage, browserLanguage } = (page.navigator ?? {}) as BrowserLanguages;
    return language || userLanguage || browserLanguage || 'zh';
  }

  static normalizeLanguageCode(lang: string | undefined): Language {
    return lang?.slice(0, 2).toLowerCase() === 'en' ? 'en' : 'zh';
  }
}
