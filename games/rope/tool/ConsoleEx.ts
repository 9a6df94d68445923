import { _MainConfig } from '../start/_MainConfig.ts';
import { ConsoleConst } from './ConsoleConst.ts';

/** Puts a badge before what the game tells the console: `console.log(...ConsoleEx.packLog('…'))`. */
export class ConsoleEx {
  static packLog(...words: unknown[]): unknown[] {
    return ConsoleEx.pack(ConsoleConst.logStyle, words);
  }

  static packLogLight(...words: unknown[]): unknown[] {
    return ConsoleEx.pack(ConsoleConst.logLightStyle, words);
  }

  static packCom(...words: unknown[]): unknown[] {
    return ConsoleEx.pack(ConsoleConst.comStyle, words);
  }

  static packWarn(...words: unknown[]): unknown[] {
    return ConsoleEx.pack(ConsoleConst.warnStyle, words);
  }

  static packError(...words: unknown[]): unknown[] {
    return ConsoleEx.pack(ConsoleConst.errorStyle, words);
  }

  private static pack(style: string, words: unknown[]): unknown[] {
    return _MainConfig.OnLine ? words : ['%c%s', style, 'log', ...words];
  }
}
