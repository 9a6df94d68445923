import type { Page } from 'playwright';

/** Waits until a page has written all these lines to its console, in any order. */
export async function hearAll(
  page: Page,
  lines: string | readonly string[],
  timeout?: number,
): Promise<void> {
  const hear = (line: string) =>
    page.waitForEvent('console', { predicate: (message) => message.text().includes(line), timeout });
  await Promise.all([lines].flat().map(hear));
}
