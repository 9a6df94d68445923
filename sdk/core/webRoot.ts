import { page } from './page.ts';

/** The folder of the hall's page. Each game lies two folders below it: `games/runner/`. */
export function webRoot(): string {
  return new URL('../../', page.document.baseURI).href;
}
