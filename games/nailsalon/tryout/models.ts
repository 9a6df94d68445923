/*
 * Starts the engine, loads the models, takes the salon's scene and then runs one view from
 * `VIEWS`, chosen by the address. The views all change the same `world`: they switch its nodes on
 * and off, add prefabs to its table, choose its camera and hold animations at a given moment.
 * Loading has to be finished before the scene is taken, and `find` searches that scene unless told
 * otherwise. At the end the helpers are put on `globalThis`, where the console or a script can
 * reach them.
 */
import type { Texture as Picture } from 'pixi.js';
import { Mesh, type Object3D, type PerspectiveCamera, Vector3 } from 'three';
import { loader } from '../../../engine/load/loader.ts';
import { findNode } from '../../../engine/script/find.ts';
import { getScript, setActive } from '../../../engine/script/life.ts';
import { startEngine } from '../../../engine/stage/start.ts';
import { clock } from '../../../engine/time/Clock.ts';
import { timers } from '../../../engine/time/Timers.ts';
import { Animator } from '../../../engine/world/Animator.ts';
import { makePrefab, takeScene } from '../../../engine/world/prefabs.ts';
import { Sun } from '../../../engine/world/Sun.ts';
import { textureOf } from '../../../engine/world/textures.ts';
import type { ToyMaterial } from '../../../engine/world/toy.ts';
import { showWorld } from '../../../engine/world/World.ts';
import '../look/index.ts';
import { castSmallShadows } from '../look/shadows.ts';
import { Turntable } from '../scene/Turntable.ts';
import { NAIL_SHAPES, namesOf } from '../tables/choices.ts';
import { offerViews } from './offerViews.ts';

// For developers: the salon's models as the game shows them, without a game. `?see=` names a view; `shape`,
// `colour`, `tool`, `finger` and `customer` choose what is in it.

const params = new URLSearchParams(location.search);
/**
 * The usual value stands in only where the parameter is absent; a text that is no number becomes
 * NaN and is passed on as such.
 */
const asked = (name: string, usual: number) => Number(params.get(name) ?? usual);
const PLACES = 'Unity/EngineScene_';
const SALON = `${PLACES}GameScene/Conventional/GameScene3.ls`;
const STEPS = [1, 2, 3, 4].map((step) => `${PLACES}LevelMode/Conventional/LvNode${step}.lh`);
const ORNAMENTS = `${PLACES}PlayerMode/EngineScene_ZhuangshiMode/Conventional/zhuangshi.lh`;
const CUSTOMERS = `${PLACES}PlayerMode/Conventional/player.lh`;
const SHAPES = namesOf(NAIL_SHAPES);
const TABLE_COLOURS = ['#bfff80', '#ffda80', '#80fffa', '#ff80bf'];
const SKINS = ['#ffebeb', '#b8a19e', '#ffffff'];

await startEngine({ width: 720, height: 1280, background: '#fff3ec' });
await loader.load([SALON, ...STEPS, ORNAMENTS, CUSTOMERS]);
const world = takeScene(SALON);

/**
 * A missing node throws with its name here, so the views can use what they get without checking
 * it.
 */
function find(name: string, from: Object3D = world): Object3D {
  const node = findNode(from, name);
  if (!node) throw new Error(`There is no "${name}"`);
  return node;
}
const [salon, table] = [find('zhucaidan'), find('Game')];
const show = (name: string, from?: Object3D): Object3D => {
  const node = find(name, from);
  setActive(node, true);
  return node;
};
/**
 * A node without an animator is left as it is. `from` moves the clip on after its restart, so that
 * a view can open in the middle of it.
 */
const play = (node: Object3D, state: string, from = 0) => {
  const animator = getScript(node, Animator);
  animator?.restart(state);
  if (from) animator?.advance(from);
};
const lookThrough = (from: Object3D, name: string) => {
  world.camera = find(name, from) as PerspectiveCamera;
};

/**
 * The picture is loaded before it is fetched, so callers must await this before they rely on the
 * look.
 */
async function wear(node: Object3D, picture: string): Promise<void> {
  const path = `res/image/${picture}.png`;
  await loader.load([path]);
  // A mesh may have one material or a list of them; flattening covers both, and only the first
  // gets the picture. Nodes that are no mesh stay unchanged.
  if (node instanceof Mesh)
    ([node.material].flat()[0] as ToyMaterial).map = textureOf(loader.get<Picture>(path)!);
}

/**
 * `colour` is a place in `TABLE_COLOURS` from 0 on, and `table` in the address overrides it. The
 * views for the table call this first, as it hides the salon and sets the camera.
 */
function openTable(colour = 2): void {
  setActive(salon, false);
  setActive(table, true);
  lookThrough(find('CameraAll'), 'Main Camera');
  castSmallShadows(find('Directional Light', find('Light')) as Sun, new Vector3(0.0695, 0, 0.5), 0.9);
  const mat = find('Plane') as Mesh<never, ToyMaterial>;
  mat.material.color.set(TABLE_COLOURS[asked('table', colour)]!);
  const hand = find('Hand', find('Hand')) as Mesh<never, ToyMaterial>;
  hand.material.color.set(SKINS[asked('skin', 2)]!);
}

/**
 * Steps count from 1, the list from 0. Each call adds another prefab to the table, so a view can
 * have the polished nails of step 2 and the nodes of a later step there together.
 */
function openStep(step: number): Object3D {
  const node = makePrefab(STEPS[step - 1]!);
  table.add(node);
  return node;
}

/**
 * Counts from 1 in the address: the usual 2 takes place 1 of the list, "yuan".
 */
const shape = () => SHAPES[asked('shape', 2) - 1]!;

/**
 * Lays step 2 with its polish on and shows the node of one frame, `Nail90` unless told otherwise.
 * Views of later steps hide that node again, because they show a nail of their own.
 */
async function polished(frame = 90): Promise<Object3D> {
  const step = openStep(2);
  const frames = show('GameObject', step);
  await wear(frames.children[0]!, `NailColour_${asked('colour', 8)}`);
  show(`Nail${frame}`, frames);
  clock.draw();
  return step;
}

const VIEWS: Record<string, () => void | Promise<void>> = {
  menu() {
    const sun = salon.children.find((node) => node instanceof Sun) as Sun;
    castSmallShadows(sun, new Vector3(0, 0.3, 0), 1.8, 0.35);
    const customers = makePrefab(CUSTOMERS);
    salon.add(customers);
    const who = asked('customer', 1);
    // All three parts start the same state together, so that body, clothes and nails move alike.
    for (const part of [`Woman00${who}`, `Clothes00${who}`, 'Nails'])
      play(show(part, customers), params.get('state') ?? 'idle');
  },
  shop() {
    setActive(find('changjing'), false);
    show('shop');
    lookThrough(find('shop'), 'Camera');
    const turntable = new Turntable(find('GameObject', find('shop')));
    // The tool counts from 1 in the address but from 0 for the turntable: `tool=1` is passed as 0.
    return turntable.changeShopTool(asked('tab', 1), asked('tool', 1) - 1);
  },
  cut() {
    openTable(1);
    const step = openStep(1);
    show(`Polisher00${asked('tool', 1)}`, step);
    find('Polisher', step).position.set(-0.012, 0, 0.32);
    // With `gone=3` the first three pieces are hidden, as if cut already; the usual 0 leaves them
    // all.
    for (const piece of find('NailPart', step).children.slice(0, asked('gone', 0))) setActive(piece, false);
  },
  async bottle() {
    openTable(0);
    const step = openStep(2);
    await wear(find('Nail0', step), `NailColour_${asked('colour', 8)}`);
    await wear(find('Container002', step), `NailColour_${asked('colour', 8)}`);
    play(show('Ruler', step), 'In');
    for (const bottle of ['Container001', 'Container002']) {
      // The second material is the glass; `wear` has changed only the first, so the polish keeps
      // its picture.
      const [, glass] = (find(bottle, step) as Mesh).material as unknown as ToyMaterial[];
      glass!.color.set(params.get('ink') ?? '#a8e8ff');
    }
    show('Container', step);
    // Both bottles have been dressed by now, so the second can take the first one's place without
    // loading anything.
    timers.once(1000, world, () => {
      setActive(find('Container001', step), false);
      show('Container002', step);
    });
  },
  async polish() {
    openTable(0);
    const step = await polished(asked('frame', 46));
    play(show('Ruler', step), 'In');
    await wear(find('Ruler', step), `2_${asked('tool', 2)}`);
    show('Brush', step).position.set(-0.04, 0, 0.29);
  },
  async file() {
    openTable(2);
    find(`Nail90`, await polished()).visible = false;
    const nail = show(`Nail_${shape()}`, openStep(3));
    await wear(find('Knife002', nail), `3_${asked('tool', 1)}`);
    play(nail, 'Filing', asked('frame', 70) / 30);
    // The clip stands still at the chosen frame: 70 / 30 moves it on by about 2.33 before the
    // speed becomes 0.
    getScript(nail, Animator)!.speed = 0;
  },
  async draw() {
    openTable(3);
    find(`Nail90`, await polished()).visible = false;
    const step = openStep(4);
    const nails = show(`NailAll_${shape()}`, step);
    const finger = asked('finger', 3);
    play(find('Hand'), `Show${finger}`, 1);
    // The nails have the even places among the children: finger 3 is child 6.
    await wear(nails.children[finger * 2]!, `NailPicture_${asked('picture', 4)}`);
    show('Pen', step);
  },
  async sticker() {
    openTable(1);
    find(`Nail90`, await polished()).visible = false;
    const step = openStep(4);
    show(`NailAll_${shape()}`, step);
    const film = find('Sticker', step).children[2]!;
    setActive(film, true);
    await wear(film, `NailSticker2_${asked('picture', 1)}`);
    play(show('Bottle', step), 'In');
    find('Bottle', step).position.z += asked('way', 0.05);
  },
  async jewel() {
    openTable(3);
    find(`Nail90`, await polished()).visible = false;
    show(`NailAll_${shape()}`, openStep(4));
    const ornaments = makePrefab(ORNAMENTS);
    table.add(ornaments);
    const all = find('zhuangshiAll', ornaments);
    setActive(all.children[asked('picture', 5) - 1]!, true);
    play(all, params.get('state') ?? 'idle');
  },
  table: () => openTable(),
  hint() {
    openTable();
    show('Slide001');
  },
  win() {
    openTable();
    show('Particle', find('CameraAll'));
  },
  async finale() {
    openTable();
    find(`Nail90`, await polished()).visible = false;
    const nails = show(`NailAll_${shape()}`, openStep(4));
    // Children 4 and 8 are the nails of fingers 2 and 4, by the same doubling as in `draw`.
    await wear(nails.children[4]!, 'NailPicture_1');
    await wear(nails.children[8]!, 'NailPicture_10');
    const ornaments = makePrefab(ORNAMENTS);
    table.add(ornaments);
    const daisy = find('zhuangshiAll', ornaments).children[2]!;
    // Adding the daisy here takes it away from `zhuangshiAll`, whose later children then move up
    // by one place. It is therefore fetched before the move.
    find('HandPoint', ornaments).children[2]!.add(daisy);
    setActive(daisy, true);
    show('DrawEnd');
    // Replaces the camera that `openTable` has set, so it must come after it.
    lookThrough(find('DrawEnd'), 'Camera');
    play(find('Hand'), 'Finish');
  },
};

offerViews(Object.keys(VIEWS));
showWorld(world);
// A name that is not in `VIEWS` throws here, and `ready` is never set.
await VIEWS[params.get('see') ?? 'menu']!();
// `ready` comes only after the view's promise, when its pictures are loaded; the bottle's timed
// change may still be ahead.
Object.assign(globalThis, { world, find, play, show, makePrefab, setActive, ready: true });
