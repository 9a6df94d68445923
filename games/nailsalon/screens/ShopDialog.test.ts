import { Texture } from 'pixi.js';
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { breathe } from '../../../common/testing/breathe.ts';
import { pass, tap } from '../../../common/testing/player.ts';
import { Picture } from '../../../engine/flat/Picture.ts';
import { loader } from '../../../engine/load/loader.ts';
import { findNode } from '../../../engine/script/find.ts';
import { seen } from '../../../engine/testing/seen.ts';
import { textureOf } from '../../../engine/world/textures.ts';
import { NailSalonScene } from '../scene/NailSalonScene.ts';
import { materialOf, picture, picturePath } from '../scene/wear.ts';
import { beginAnew, goOnUntil, openGame } from '../testing/game.ts';
import { holdGame } from '../testing/level.ts';

beforeAll(openGame);
beforeEach(holdGame);

it('the shop has nothing of the old tab under the new one while its pictures are on their way', async () => {
  await beginAnew();
  tap('btnShop');
  await goOnUntil(() => seen('cell0'));
  pass(1);
  const icon = () => seen('cell0')!.part('icon', Picture).texture;
  await goOnUntil(() => icon() !== Texture.EMPTY);
  const get = loader.get.bind(loader);
  vi.spyOn(loader, 'get').mockImplementation((path) => (path.includes('shop/3_') ? undefined : get(path)));
  vi.spyOn(loader, 'fetch').mockImplementation(() => new Promise(() => {}));
  tap('tabBtn3');
  expect(icon()).toBe(Texture.EMPTY);
});

it('whoever looks at a tool in the shop waits for no picture: those of its tab have come with the tab', async () => {
  await beginAnew();
  tap('btnShop');
  await goOnUntil(() => seen('cell4'));
  pass(1);
  tap('tabBtn3');
  // Those that were asked for before have come, then.
  await loader.prefetch([]);
  expect([1, 2, 3, 4, 5, 6].filter((file) => !loader.get(picturePath(`3_${file}`)))).toEqual([]);
});

it('the turntable has the card that was chosen last, whichever picture comes first', async () => {
  await beginAnew();
  tap('btnShop');
  await goOnUntil(() => seen('cell4'));
  pass(1);
  tap('tabBtn2');
  const card = () => {
    const ruler = findNode(NailSalonScene.instance.parts.shopTaiziNode, 'Ruler');
    return ruler && materialOf(ruler).map;
  };
  await goOnUntil(card);
  const load = loader.load.bind(loader);
  const late: (() => void)[] = [];
  vi.spyOn(loader, 'load').mockImplementation(async (files, options) => {
    if (String(files).includes('2_4')) await new Promise<void>((arrives) => late.push(arrives));
    return load(files, options);
  });
  tap('cell3');
  await goOnUntil(() => late.length > 0);
  tap('cell4');
  const chosen = () => textureOf(picture('2_5'));
  await goOnUntil(() => loader.get(picturePath('2_5')) && card() === chosen());
  late[0]!();
  await goOnUntil(() => loader.get(picturePath('2_4')));
  await breathe();
  expect(card()).toBe(chosen());
});
