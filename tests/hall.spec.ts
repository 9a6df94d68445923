/*
 * Plays the hall in a browser, once for each site in SITES, whose entries are the names of
 * environment variables that hold an address. One group of tests goes through the cards: it
 * presses one, waits for the game's canvas and leaves by a key whose place was measured
 * beforehand. Others look at the cards themselves: their pictures, the width of their words, their
 * font, and what lies under a finger while they move. The rest deal with a script that fails once,
 * with steps back in the history and with a game in its own tab.
 */
import { expect, type Page } from '@playwright/test';
import { allGames, games } from '../sdkConfig/games.ts';
import { goBack, press, pressStage, SITES, settle, test } from './app.ts';
import { GAMES, wayBack } from './games.ts';

/**
 * A press is blind here, so only the address proves that it worked. When that doesn't change
 * within a second, waitForURL throws and toPass begins another round.
 */
async function leave(page: Page, folder: string, key: Parameters<typeof pressStage>[1]): Promise<void> {
  // The key comes with the first screen, when the game has loaded. A press before may begin a battle, which has none.
  let presses = 0;
  await expect(async () => {
    // The press of the round before may have worked after its second was over. Another one would
    // then hit whatever the hall has at that place.
    if (page.url().includes(folder)) {
      // The counter stands outside the round so that it grows from one to the next: rounds 1 to 14
      // only press, the 15th and the 30th load the page anew first, which ends a battle begun by
      // mistake.
      if (++presses % 15 === 0) await page.reload();
      await settle(() => page.evaluate(() => performance.getEntriesByType('resource').length));
      await pressStage(page, key);
    }
    // Returns at once if the address has already changed; 'commit' spares waiting for the hall to
    // load.
    await page.waitForURL((url) => !url.href.includes(folder), { timeout: 1000, waitUntil: 'commit' });
  }).toPass();
}

for (const site of SITES) {
  test.describe(site, () => {
    for (const { name, folder } of GAMES) {
      test(`the card ${name} opens the game, and the way back leads to the hall`, async ({
        browser,
        page,
      }) => {
        const key = await wayBack(browser, folder);
        const hall = process.env[site]!;
        await page.goto(hall);
        await press(page, page.getByRole('button', { name }));
        await expect(page).toHaveURL(`${hall}${folder}index.html`);
        await expect(page.locator('canvas')).toHaveCSS('opacity', '1');
        await leave(page, folder, key);
        await expect(page).toHaveURL(`${hall}index.html`);
        await expect(page.getByRole('button')).toHaveCount(GAMES.length);
      });
    }

    test('each card shows its game', async ({ page }) => {
      await page.goto(process.env[site]!);
      const pictures = page.getByRole('button').locator('img');
      // Its world, and who moves there.
      await expect(pictures).toHaveCount(2 * GAMES.length);
      // A picture has a naturalWidth of 0 until it is loaded, and keeps it when loading fails,
      // hence the poll. The HTML of those left over tells in the report which ones are missing.
      const missing = () =>
        pictures.evaluateAll((all) =>
          all.flatMap((picture) => ((picture as HTMLImageElement).naturalWidth ? [] : picture.outerHTML)),
        );
      await expect.poll(missing).toEqual([]);
    });

    test('what a card says leaves the other half to who moves there', async ({ page }) => {
      await page.goto(process.env[site]!);
      await expect(page.getByRole('button')).toHaveCount(GAMES.length);
      const tooLong = await page.evaluate(() =>
        [...document.querySelectorAll('button :is(.name, .line)')].flatMap((words) => {
          // For a card at x = 20 that is 300 wide the middle is 170: words that end at 170 pass,
          // words that end at 171 are reported by their label. A missing label would still leave a
          // null in the list and fail the test.
          const card = words.closest('button')!.getBoundingClientRect();
          const { right } = words.firstElementChild!.getBoundingClientRect();
          return right > card.x + card.width / 2 ? words.firstElementChild!.ariaLabel : [];
        }),
      );
      expect(tooLong).toEqual([]);
    });

    test('every letter of the cards is drawn in the font of the hall', async ({ page }) => {
      await page.goto(process.env[site]!);
      const letters = allGames.flatMap((game) => [...games[game].name, ...games[game].line]);
      const others = await page.evaluate(async (all) => {
        // A canvas doesn't wait for a font. Without this line the letters could be drawn in the
        // fallback, and would all be reported.
        await document.fonts.load('40px "Hall Title"');
        const pen = document.createElement('canvas').getContext('2d', { willReadFrequently: true })!;
        const drawn = (letter: string, font: string) => {
          pen.clearRect(0, 0, 50, 50);
          pen.font = `40px ${font}`;
          pen.fillText(letter, 5, 40);
          return pen.getImageData(0, 0, 50, 50).data.join();
        };
        // A letter that the font lacks falls back to serif, so both drawings have the same pixels.
        // The comparison is by pixels because the browser doesn't say which font it took.
        return all.filter((letter) => drawn(letter, '"Hall Title", serif') === drawn(letter, 'serif'));
      }, letters);
      expect(others).toEqual([]);
    });

    test('whoever is quick gets the game whose place he presses, also while the cards still rise', async ({
      page,
    }) => {
      await page.goto(process.env[site]!);
      await expect(page.getByRole('button')).toHaveCount(GAMES.length);
      const pressed = await page.evaluate(() => {
        const cards = [...document.querySelectorAll('button')];
        // Kept as one list, since getAnimations may no longer give those that have finished. They
        // are first run to their end, to measure where the cards come to rest, and then put back
        // to 100 ms, to feel at those same places while the cards are on their way.
        const motions = document.getAnimations();
        for (const motion of motions) motion.finish();
        const places = cards.map((card) => card.getBoundingClientRect());
        for (const motion of motions) {
          motion.pause();
          motion.currentTime = 100;
        }
        return places.flatMap(({ x, y, width, height }) =>
          [0.1, 0.5, 0.9].map((part) => {
            // Three points down the middle of each resting place: with y = 100 and a height of 200
            // they are at 120, 200 and 280. A point that hits no card gives undefined, so the list
            // keeps three entries for each card and a gap shows.
            const card = document.elementFromPoint(x + width / 2, y + height * part)?.closest('button');
            return card?.ariaLabel;
          }),
        );
      });
      expect(pressed).toEqual(GAMES.flatMap(({ name }) => [name, name, name]));
    });

    test('a game whose script is lost on the way asks to try again, and then opens', async ({ browser }) => {
      // Not the usual page: the browser itself reports the missing file.
      const page = await browser.newPage();
      // Matches the script by its source path or as a bundled file, whichever the site serves.
      // Only the first request is lost, so the next try gets through.
      const script = /\/games\/tank\/main\.ts|\/assets\/index-/;
      await page.route(script, (route) => route.abort(), { times: 1 });
      await page.goto(`${process.env[site]}games/tank/index.html`);
      // There is no going on without it.
      await expect(page.getByRole('button')).toHaveText(/重试|Try again/);
      await page.getByRole('button').click();
      await expect(page.locator('canvas')).toBeVisible();
      await page.close();
    });

    test('whoever has left two games in a hurry is in the hall, one step away from where he came from', async ({
      page,
    }) => {
      await page.goto(`${process.env[site]!}?from=friend`);
      for (const { name, folder } of GAMES.slice(0, 2)) {
        await press(page, page.getByRole('button', { name }));
        await page.waitForURL(`**/${folder}**`);
        await goBack(page, 2);
        await page.waitForURL('**/index.html?from=friend');
        await expect(page.getByRole('button')).toHaveCount(GAMES.length);
      }
      // The tab began with a blank page. One step reaches it only if neither round has left a game
      // or a second hall in the history before the current entry.
      await page.goBack();
      await expect(page).toHaveURL('about:blank');
    });

    test('a game in a tab of its own leads to the hall, too', async ({ context, page }) => {
      await page.goto(process.env[site]!);
      // Listens before the tab is opened, or the event could pass unheard.
      const opened = context.waitForEvent('page');
      await page.evaluate(() => void window.open('games/rope/index.html', '_blank'));
      const tab = await opened;
      await tab.waitForURL('**/rope/**');
      await goBack(tab);
      await expect(tab.getByRole('button')).toHaveCount(GAMES.length);
    });

    test('a step back in the history finds the hall ready for another choice', async ({ page }) => {
      await page.goto(process.env[site]!);
      await press(page, page.getByRole('button', { name: '坦克狙击' }));
      await page.waitForURL('**/tank/**');
      await page.goBack();
      await press(page, page.getByRole('button', { name: '美甲小店' }));
      await page.waitForURL('**/nailsalon/**');
    });
  });
}
