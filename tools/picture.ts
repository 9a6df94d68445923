/** Takes the picture of the README anew: the hall and the five games, side by side as phones show them. */
import { chromium as browsers, type Page } from '@playwright/test';
import sharp from 'sharp';
import { allGames } from '../sdkConfig/games.ts';
import { chromium } from './browser/chromium.ts';
import { openSites } from './browser/sites.ts';

const PICTURE = 'picture.webp';
const PHONE = { width: 360, height: 720 };
const CORNER = 34;
const GAP = 20;
/** Software draws slowly; a first screen with all that moves on it stands by then. */
const STANDS_MS = 15_000;

async function shot(page: Page, address: string): Promise<Buffer> {
  await page.goto(address);
  await page.addStyleTag({ content: '.ad-banner { display: none }' });
  await page.waitForTimeout(STANDS_MS);
  const { width, height } = PHONE;
  const corners = `<svg><rect width="${width}" height="${height}" rx="${CORNER}"/></svg>`;
  return sharp(await page.screenshot())
    .composite([{ input: Buffer.from(corners), blend: 'dest-in' }])
    .png()
    .toBuffer();
}

const sites = await openSites();
const browser = await browsers.launch(chromium);
try {
  const addresses = [sites.built, ...allGames.map((game) => `${sites.built}games/${game}/index.html`)];
  const phones = [];
  for (const address of addresses) {
    // Each game is seen as a newcomer sees it.
    const page = await browser.newPage({ viewport: PHONE, hasTouch: true, isMobile: true });
    phones.push(await shot(page, address));
    await page.close();
  }
  const width = phones.length * (PHONE.width + GAP) - GAP;
  await sharp({ create: { width, height: PHONE.height, channels: 4, background: '#0000' } })
    .composite(phones.map((input, at) => ({ input, left: at * (PHONE.width + GAP), top: 0 })))
    .webp({ quality: 82 })
    .toFile(PICTURE);
  console.log(`${PICTURE} is new`);
} finally {
  await browser.close();
  await sites.close();
}
