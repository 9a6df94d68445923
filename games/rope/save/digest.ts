import { md5 } from 'js-md5';

/** Mixed into every mark. It keeps honest people honest, no more: whoever reads the page can read it. */
const SALT = 'rope and hook';

/** The mark of a text that lies in the storage under that key. */
export function digest(key: string, text: string): string {
  if (text === '') return '';
  return Md5.ifUse ? md5(`${SALT}-${key}:${text}`) : 'noEncrypt';
}

/** Whether marks can be reckoned on this page. */
export class Md5 {
  static ifUse = Md5.test();

  private static test(): boolean {
    const isRight = md5('hello') === '5d41402abc4b2a76b9719d911017c592';
    if (!isRight) console.warn('Md5 self test failed.');
    return isRight;
  }
}
