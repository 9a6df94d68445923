/*
 * Loads the built scene and the library once, then looks up in them the nodes, colliders and clips
 * that the hotel asks for by name. The helpers return lists of faults as text instead of failing
 * themselves, and a test joins them and expects an empty list, so one run names many faults
 * together. A few shapes, such as the number of wings or levels, are expected directly, because
 * the lookups after them build on these children.
 */
import type { Object3D } from 'three';
import { beforeAll, describe, expect, it } from 'vitest';
import { loader } from '../../../../../engine/load/loader.ts';
import { childNamed } from '../../../../../engine/script/find.ts';
import { getScript } from '../../../../../engine/script/life.ts';
import { Animator } from '../../../../../engine/world/Animator.ts';
import { Collider } from '../../../../../engine/world/Collider.ts';
import { makePrefab, takeScene } from '../../../../../engine/world/prefabs.ts';
import { partNamed } from '../../../battle/find.ts';
import { BUILD, EMPLOY, NAMES, type OfferType, UPGRADE } from '../../facilities/offers.ts';
import { LIBRARY, SCENE } from '../library/files.ts';

// The hotel finds everything by name, and a name that is missing fails silently. Here it says so.

let [hotel, library]: Object3D[] = [];

// The base element comes first, because relative addresses are resolved against it while loading.
// The tests share the two roots that are set here, and the long limit is for the loading.
beforeAll(async () => {
  document.head.append(Object.assign(document.createElement('base'), { href: '/games/tank/hotel/' }));
  if (!(await loader.load([SCENE, LIBRARY], { optional: true }))) throw new Error('Run `npm run art` first');
  hotel = takeScene(SCENE);
  library = makePrefab(LIBRARY);
}, 60_000);

/**
 * The node at the end of a way. Its first name is looked for everywhere below, as the game does it; after a
 * slash at the beginning, all names are children.
 */
function at(root: Object3D | undefined, way: string): Object3D | undefined {
  // 'moneyRoot/pileRoot/slot8' finds moneyRoot at any depth, then pileRoot among its children,
  // then slot8 among those. '/Player/body' splits into an empty first name, so the walk starts at
  // the root itself. Once a name isn't found, undefined is carried to the end.
  const [first, ...names] = way.split('/');
  return names.reduce<Object3D | undefined>(
    (node, name) => node && childNamed(node, name),
    first ? partNamed(root, first) : root,
  );
}

const missing = (root: Object3D | undefined, ways: string[]): string[] =>
  ways.filter((way) => !at(root, way)).map((way) => `${root?.name}: ${way}`);

/**
 * Counts from 1, as the nodes do: 'zone' and 3 give zone1, zone2 and zone3.
 */
const numbered = (name: string, count: number) =>
  Array.from({ length: count }, (_, nth) => `${name}${nth + 1}`);

/**
 * The trigger has to be a child of the sign's first child and carry a Collider. The price needs
 * exactly four slots, each with twelve nodes named by one character: ten digits, D and K. A sign
 * without a Number node counts as having no slots, and so is a fault too.
 */
function faultsOfSign(facility: Object3D, type: OfferType): string[] {
  const { sign, trigger } = NAMES[type];
  const root = childNamed(facility, sign);
  const touched = root?.children[0] && childNamed(root.children[0], trigger);
  const digits = at(root, 'Number')?.children ?? [];
  const isWhole =
    digits.length === 4 && digits.every((slot) => missing(slot, [...'0123456789DK']).length === 0);
  return [
    ...(touched && getScript(touched, Collider) ? [] : [`${facility.name}: ${trigger}`]),
    ...(isWhole ? [] : [`${facility.name}: digits of ${sign}`]),
  ];
}

/** Clips that a node must be able to play. */
function faultsOfMoves(root: Object3D | undefined, moves: Record<string, string>): string[] {
  // The keys are ways and the values are clip names parted by spaces; an empty key means the root
  // itself. If the node or its Animator is missing, each of its clips is reported: a room without
  // 'shui' gives two faults, for Shui and for Idle.
  return Object.entries(moves).flatMap(([way, names]) => {
    const node = way ? at(root, way) : root;
    const animator = node && getScript(node, Animator);
    return names
      .split(' ')
      .filter((name) => !animator || !canPlay(animator, name))
      .map((name) => `${root?.name}, ${way}: ${name}`);
  });
}

function canPlay(animator: Animator, name: string): boolean {
  // Emptied first, or a state left by an earlier check of the same name would pass without the
  // clip being there. The animator is left in whatever state the last check gave it.
  animator.state = '';
  animator.play(name);
  return animator.state === name;
}

/**
 * Ways below anything that gathers money: the desk, the car park and the toilets are all checked
 * for them. Of the slots only the eighth is looked up.
 */
const PILE = ['moneyRoot/middle/target', 'moneyRoot/pileRoot/slot8'];
const COUNTER = ['waiterPos', 'lineRoot/p1', 'lineRoot/p2', 'barRoot/Londing/Cleaner'];

describe('the scene of the hotel', () => {
  it('has the player, his camera and all that stands there once', () => {
    // A slash at the beginning matters here: '/Player/body' must lie directly under the scene,
    // while 'collectNode' may be at any depth. The third letter C-like sign in 'FloorСorridor_02
    // (7)' is a Cyrillic letter, so typing the name anew with a Latin C would look for another
    // node.
    const parts = [
      ...[
        '/Player/MeshNode/Player',
        'collectNode',
        'headNode',
        'buffEffect',
        'playerHitPos',
        'Players',
        '/Player/body',
      ],
      ...['levelCustomerNode', 'TrashCan/ring', 'CameraRotateL', 'CameraRotateR', 'CameraRotateS'],
      ...['FloorСorridor_02 (7)', ...numbered('Dating/Zhuangshi', 3)],
      ...['VipRoot/trigger', 'rolePath', 'vipPos', 'inPath/pos1', 'outPath/pos1'],
      ...['Daoju/Moneycase', 'Moneycase1', 'Zaiju', 'Zaiju (1)', 'Zaiju (2)'],
      ...[2, 3, 4, 5, 6, 7].map((nth) => `NeiWall/WallTexture${nth}`),
    ];
    // These four must be direct children of the scene, which `missing` would not notice without a
    // leading slash.
    const tops = ['Camera', 'Player', 'VipRoot', 'NeiWall'].filter((name) => !childNamed(hotel!, name));
    // The way below starts at this node, so it needs a second Camera inside the first.
    const rig = childNamed(hotel!, 'Camera');
    expect([...missing(hotel, parts), ...tops, ...missing(rig, ['/Camera/Main Camera/Main Camera'])]).toEqual(
      [],
    );
    for (const pad of ['Zaiju', 'Zaiju (1)', 'Zaiju (2)'])
      expect(missing(at(hotel, pad), ['DuLunChe', 'MuMa', 'FeiTanModel'])).toEqual([]);
  });

  it('has three wings with their rooms, toilets and posts', () => {
    const wings = at(hotel, 'hotelZoneRoot')!.children;
    // Compares the whole list, so an extra wing or another order fails as well as a missing one.
    expect(wings.map(({ name }) => name)).toEqual(numbered('zone', 3));
    const faults = wings.flatMap((wing) => {
      const [rooms, toilets, posts] = ['hotelRoomRoot', 'toiletRoot', 'cleanerRoot'].map(
        (name) => childNamed(wing, name)!.children,
      );
      expect(rooms!.map(({ name }) => name)).toEqual(numbered(`${wing.name}room`, 3));
      // Both lists are joined before comparing, which allows exactly one toilet and one post in a
      // wing, named after it: zone2toilet1 and zone2cleaner1.
      expect([...toilets!, ...posts!].map(({ name }) => name)).toEqual([
        `${wing.name}toilet1`,
        `${wing.name}cleaner1`,
      ]);
      return [
        ...missing(wing, ['noBuild', 'lockRoot', 'inPath1/pos1']),
        ...faultsOfSign(wing, BUILD),
        ...rooms!.flatMap(faultsOfRoom),
        ...toilets!.flatMap(faultsOfToilet),
        ...posts!.flatMap((post) => [
          ...missing(post, ['showRoot/noBuild', 'showRoot/buildShow', ...numbered('roleRoot/stand', 3)]),
          ...[BUILD, UPGRADE, EMPLOY].flatMap((type) => faultsOfSign(post, type as OfferType)),
        ]),
      ];
    });
    expect(faults).toEqual([]);
  });

  it('has desk, car park and storeroom', () => {
    // The names on the left follow the order of the ways. Only the car park is checked for a sign
    // to build it, but all three places need one for hiring.
    const [desk, park, store] = [
      'receptionRoot/reception1',
      'parkingRoot/parking1',
      'storeroomRoot/storeroom1',
    ].map((way) => at(hotel, way)!);
    expect([
      ...missing(desk, [
        ...PILE,
        'ReceptionMoney',
        'receptionTrigger',
        'inPath1/pos1',
        'inPath2/pos1',
        'outPath1/pos1',
      ]),
      ...missing(park, [...PILE, 'ParkingMoney', 'parkingTrigger', 'carSwpan', 'end']),
      ...[desk, park].flatMap((each) =>
        ['group1', 'group2'].flatMap((group) => missing(childNamed(each!, group), COUNTER)),
      ),
      ...missing(store, ['noBuild', 'buildShow', 'checkNode', 'ring', 'RackToiletPaper']),
      ...faultsOfMoves(park, { 'showRoot/buildShow/aniRoot': 'TaiQi LuoXia' }),
      ...faultsOfSign(park!, BUILD),
      ...[desk, park, store].flatMap((each) => faultsOfSign(each!, EMPLOY)),
    ]).toEqual([]);
    // Needs at least seven children, as the one at index 6 must exist.
    expect(at(store, 'RackToiletPaper')!.children.length, 'the seventh roll is copied').toBeGreaterThan(6);
  });
});

function faultsOfRoom(room: Object3D): string[] {
  const levels = at(room, 'buildShow/showRoot')!.children;
  // Name, order and number of looks are compared in one go. The first level has a single look and
  // the others three each, so seven looks of a room go on to `faultsOfLook`.
  expect(levels.map(({ name, children }) => `${name}: ${children.length}`)).toEqual([
    'level1: 1',
    'level2: 3',
    'level3: 3',
  ]);
  return [
    ...missing(room, [
      'gateNode',
      'bedNode',
      'corridorNode',
      'LevelView',
      'SnoreNode',
      'cleanSign',
      'noBuild',
    ]),
    ...missing(room, ['decoRoot/NeiQiang/paper']),
    ...faultsOfMoves(room, { shui: 'Shui Idle' }),
    ...[BUILD, UPGRADE].flatMap((type) => faultsOfSign(room, type as OfferType)),
    ...levels.flatMap(({ children }) => children).flatMap((look) => faultsOfLook(look)),
  ];
}

/**
 * Each look needs its own aniRoot as a direct child, and so does each thing under cleanRoot, which
 * must be able to play both its dirty and its clean clip. The check of a look without a cleanRoot
 * throws instead of adding a fault.
 */
const faultsOfLook = (look: Object3D): string[] => [
  ...faultsOfMoves(look, { '/aniRoot': 'ShengJi' }),
  ...at(look, 'cleanRoot')!.children.flatMap((thing) => [
    ...missing(thing, ['checkNode', 'barRoot/Londing/Cleaner']),
    ...faultsOfMoves(thing, { '/aniRoot': 'Bad Good' }),
  ]),
];

function faultsOfToilet(toilet: Object3D): string[] {
  // The cubicles are taken from paperRoot, but the paperNodes are looked up from the toilet, so
  // both sets of three must be there.
  const cubicles = at(toilet, 'paperRoot')!.children;
  expect(cubicles).toHaveLength(3);
  return [
    ...missing(toilet, [
      'showRoot/noBuild',
      'buildShow',
      'corridorNode',
      'decoRoot',
      'wc',
      'wc (1)',
      'wc (2)',
    ]),
    ...missing(toilet, [...numbered('lineRoot/p', 4), ...PILE, 'toiletMoney']),
    ...numbered('paperNode', 3).flatMap((name) =>
      missing(at(toilet, name), ['checkNode', 'jinzhi', 'Stripe']),
    ),
    ...cubicles.flatMap((cubicle) => [
      ...missing(cubicle, ['checkNode', 'standNode']),
      ...faultsOfMoves(cubicle, { 'aniRoot/Cabin2': 'Open Close' }),
    ]),
    ...faultsOfSign(toilet, BUILD),
  ];
}

/**
 * The body can't be worked out from the key: npc_004 holds Npc06, and only the first is spelled in
 * capitals.
 */
const GUESTS = { npc_001: 'NPC01', npc_002: 'Npc02', npc_003: 'Npc03', npc_004: 'Npc06' };

describe('the models of the hotel', () => {
  it('have people with their moves', () => {
    // Takes the first child of the place, because the Animator is expected there and not on the
    // named node. That is why these moves have an empty way, while the handyman's and the guest of
    // honour's name the node itself.
    const bodyOf = (way: string) => at(library, way)?.children[0];
    const guests = Object.entries(GUESTS).map(([name, body]) => `${name}/MeshNode/${body}`);
    expect([
      ...guests.flatMap((way) =>
        faultsOfMoves(bodyOf(way), { '': 'Idle Walk Sleep Qichuang WcIdle Sit SitUp' }),
      ),
      ...numbered('CleanerRoot/BaoJie', 4).flatMap((way) =>
        faultsOfMoves(bodyOf(way), { '': 'Idle Walk Work' }),
      ),
      ...faultsOfMoves(at(library, 'Handyman'), { 'MeshNode/NPC1': 'Idle Walk BanYun' }),
      ...faultsOfMoves(at(library, 'Vip'), { 'VipNpc/VIPNpc': 'Idle Walk Sleep Qichuang' }),
      ...faultsOfMoves(at(hotel, '/Player/MeshNode/Player')?.children[0], {
        '': 'Idle Walk BanYun BanYun_Idle DuLunChe DuLunChe_Idle QiMa_Idle QiMa_Walk QiMa_BanYunidle QiMa_BanYun FeiTan',
      }),
    ]).toEqual([]);
  });

  it('have all that is copied by name', () => {
    const things = [
      ...['Cleaner/MeshNode', 'Handyman', 'HandNode', 'GuideSign', 'jiantou'],
      ...['RoleRoot/Waiter', 'RoleRoot/ParkingMan', 'RoleRoot/Vip/FaceNode', 'CarRoot/Car1', 'CarRoot/Car2'],
      ...['PropRoot/Dollars', 'PropRoot/ThrowGold', 'FX/E1', 'FX/E1_1', 'FX/E2'],
    ];
    expect(missing(library, things)).toEqual([]);
    // The list above only proves that the node exists; this looks for the script on it.
    expect(getScript(at(library, 'ThrowGold')!, Collider), 'coins can be touched').toBeDefined();
  });
});
