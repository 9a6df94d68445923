/*
 * Compares the lists of what players can own with names written out here. The first table pins the
 * beginning of a list in its order, because there the place is what counts. The second only asks
 * that the names are still present, in whatever order. Between the two, the ids of garments are
 * tied to their places. Expected names are split at white space, so a name with a space in it
 * can't be listed.
 */
import { expect, it } from 'vitest';
import { GARMENTS } from '../games/dressup/art/models/garments/index.ts';
import { GIFT_PACKS } from '../games/dressup/save/giftPacks.ts';
import { COLORS, JEWEL_NAMES, PATTERN_NAMES } from '../games/dressup/tables/choices.ts';
import { ModelData } from '../games/dressup/tables/ModelData.ts';
import * as salon from '../games/nailsalon/tables/choices.ts';
import { gloves, hooks, watches } from '../games/rope/art/tables/goods.ts';
import { LOOKS as RUNNERS } from '../games/runner/art/runners/looks.ts';
import { TRAILS } from '../games/runner/art/runners/trails/trails.ts';
import { looksOf } from '../games/tank/hotel/art/rooms/looks.ts';
import { DEFAULTS } from '../games/tank/save/defaults.ts';
import { drawings } from './art/kit/pictures.ts';

// Players keep what they have earned through every update. Their records know it by what stands here, which therefore
// never changes. Whatever is new needs no line here.

const { namesOf } = salon;
const namesIn = (list: readonly { name: string }[]) => list.map(({ name }) => name);
/**
 * Loads the modules at once, since the tables below need the names while the tests are still being
 * declared.
 */
const files = import.meta.glob<object>('../games/dressup/art/models/garments/*.ts', { eager: true });
/**
 * Turns exports round, from the exported value to its name, as the test names a garment by its
 * export. The lookup goes by identity, so GARMENTS has to hold the very values that the modules
 * export. A garment without such an export comes out as undefined and fails where a name is
 * expected. The pattern also takes in index.ts, whose own list becomes a key that nobody looks up.
 */
const cuts = new Map(
  Object.values(files).flatMap((file) => Object.entries(file).map(([name, cut]) => [cut, name])),
);

// Back sprays lose their number before they are compared: `spray-12-anchor` counts as `anchor`.
// Their order is therefore that of the keys which drawings() returns.
it.each<[what: string, names: readonly string[], owned: string]>([
  [
    'garments of the dress-up game',
    GARMENTS.map((garment) => cuts.get(garment)!),
    `camisole poncho aLineDress silkSheath pufferJacket bowBlouse ballDress tieredSundress coatDress mermaidGown
    flounceBlouse pinafore`,
  ],
  ['colours', COLORS.map(([name]) => name), 'pink red orange yellow green teal sky blue lilac plum'],
  ['patterns', PATTERN_NAMES, 'Dots Stripes Hearts Daisies Argyle Stars Cherries Leopard Lemons Scallops'],
  [
    'jewellery',
    JEWEL_NAMES,
    'Pearls Tiara FlowerCrown CatEyeShades SatinBow CatEars Handbag Bangles ButterflyWings StarWand',
  ],
  ['gift packs', GIFT_PACKS.map(({ title }) => title), '清凉一夏 丛林探险 原始时代 邻家少女 轻舞精灵'],
  [
    'polishes of the nail salon',
    namesOf(salon.POLISH_TINTS),
    'honey lemon peach lilac pistachio coral sand sky lavender silver pearl magenta apple',
  ],
  [
    'pictures',
    namesOf(salon.PICTURE_PIXELS),
    'heart rainbow strawberry cat daisies butterfly stars cherries ladybird cupcake bunny',
  ],
  ['stickers', salon.STICKER_NAMES, 'hearts stars leopard zebra flowers bolts waves bubbles scales leaves'],
  ['ornaments', salon.ORNAMENT_NAMES, 'bow heart daisy crown butterfly star bear'],
  ['kinds of tools', namesOf(salon.TOOL_CLASSES), 'drill card file'],
  ['drills', namesOf(salon.TOOL_CLASSES.drill), 'candy mint bee carrot unicorn jewel'],
  ['cards', namesOf(salon.TOOL_CLASSES.card), 'plain checks dots lemons marble rainbow'],
  ['files', namesOf(salon.TOOL_CLASSES.file), 'hearts zebra melon cookies galaxy gold'],
  [
    'runners',
    namesIn(RUNNERS),
    `Sunny Bunny Wizard Beanie Bear Dino Space Cowboy Chef Pony Punk Cap Frog Viking Disco Shark Gamer Scout Beach Cat
    Pilot Angel King Twirl Robot Panda Tiger Bee Penguin Chick Unicorn Ninja Pirate Winter Diver Builder Fire Pumpkin
    Swim Princess Alien Star Champ`,
  ],
  [
    'hand trails',
    namesIn(TRAILS),
    `cloud cherry wave rainbow star bubble heart candy rain foam sorbet fire comet lava gravel lightning steam leaves
    blossom cactus`,
  ],
  [
    'back sprays',
    Object.keys(drawings('games/runner/art/screens/svg/spray')).map((name) =>
      name.replace(/^spray-\d+-/, ''),
    ),
    `star heart bolt smile flower moon paw note gem target crown ghost rocket shroom donut wave anchor whale sun flame
    pepper gear storm robot leaf cactus frog`,
  ],
  ['looks of hotel rooms', looksOf(2), 'beach garden candy'],
  ['looks of the best hotel rooms', looksOf(3), 'tank castle rocket'],
])('%s stay in their places, by which players own them; a new one comes at the end', (_, names, owned) => {
  // Only as many names are compared as are written out. With 'beach garden candy' a fourth look at
  // the end passes, while one put before `garden` shifts the rest and fails. A list that has
  // become shorter fails too.
  const first = owned.split(/\s+/);
  expect(names.slice(0, first.length)).toEqual(first);
});

it('a garment has its place as its id', () => {
  // Ids count from 1 and keys from 0, so the third row needs id 3. A gap, a duplicate or a swapped
  // row fails.
  expect(ModelData.map(({ id }) => id)).toEqual([...ModelData.keys()].map((at) => at + 1));
});

/**
 * Watches and hooks are known by their model, gloves by their texture: renaming either in the
 * tables breaks the match.
 */
const modelsOf = (list: readonly { model: string }[]) => list.map(({ model }) => model);
const idsOf = (list: readonly { selfId: string }[]) => list.map(({ selfId }) => selfId);

// A failure here means that a name was changed or removed; moving a row does no harm.
it.each<[what: string, names: readonly string[], owned: string]>([
  [
    'gloves of the rope game',
    gloves.map(({ texture }) => texture),
    `1default_Pattern 2dots_Pattern 3stripes_Pattern 4checker_Pattern 5target_Pattern 6ghost_Pattern 7jelly_Pattern
    8flame_Pattern 9candy_Pattern`,
  ],
  ['watches', modelsOf(watches), 'OriginalWatch Doughnut_Watch Star_Watch Gold_Watch'],
  ['hooks', modelsOf(hooks), 'Arrow Claw Fist Grappling_Hook Knuckles Red_Bomb Sai Saw Spike_Brick'],
  ['tanks', idsOf(DEFAULTS.shopDatas), 'Player1 Player2 Player3 Player4 Player5 Player6'],
  [
    'hotel rooms',
    idsOf(DEFAULTS.roomDatas),
    'zone1room1 zone1room2 zone1room3 zone2room1 zone2room2 zone2room3 zone3room1 zone3room2 zone3room3',
  ],
])('%s keep their names, by which players own them', (_, names, owned) => {
  // Extra names and another order pass: a `Player7` may stand anywhere among the tanks, but
  // `Player3` must not be missing.
  expect(names).toEqual(expect.arrayContaining(owned.split(/\s+/)));
});
