import {
  BoxGeometry,
  type CapsuleGeometry,
  Color,
  Float32BufferAttribute,
  Group,
  Mesh,
  MeshBasicMaterial,
  type Object3D,
  PlaneGeometry,
  Scene,
} from 'three';
import type { NodeExtras, Triple } from '../../../../engine/world/extras.ts';
import { writeGlb } from '../../../../tools/art/glb.ts';
import type { Recipe } from '../../../../tools/art/recipe.ts';

// Plain shapes that stand in until the real models and courses are there.

const LENGTH = 20;
const FLOOR = 6;
const ground = new MeshBasicMaterial({ name: 'toy:ground', vertexColors: true });

function tint<G extends BoxGeometry | CapsuleGeometry>(geometry: G, hex: string): G {
  const { r, g, b } = new Color(hex);
  const { count } = geometry.attributes.position!;
  geometry.setAttribute('color', new Float32BufferAttribute(Array(count).fill([r, g, b]).flat(), 3));
  geometry.deleteAttribute('uv');
  return geometry;
}

function group(name: string, ...children: Object3D[]): Group {
  const node = new Group();
  node.name = name;
  if (children.length) node.add(...children);
  return node;
}

function with_<N extends Object3D>(node: N, extras: NodeExtras): N {
  node.userData = extras;
  return node;
}

function block(size: Triple, at: Triple, hex: string): Mesh {
  const mesh = new Mesh(tint(new BoxGeometry(...size), hex), ground);
  mesh.name = 'block';
  mesh.position.set(...at);
  return with_(mesh, { collider: { shape: 'box', size } });
}

function volume(name: string, size: Triple, at: Triple): Object3D {
  const node = group(name);
  node.position.set(...at);
  return with_(node, { collider: { shape: 'box', size, trigger: true } });
}

function spots(name: string, ...places: Triple[]): Group {
  return group(
    name,
    ...places.map((place) => {
      const spot = group('spot');
      spot.position.set(...place);
      return spot;
    }),
  );
}

function floor(from: number, to: number, hex = '#f9e1b8'): [Object3D, Object3D] {
  const [z, long] = [(from + to) / 2, to - from];
  const touch = volume('CollisionTouchdownScript', [3, 0.7, long], [0, FLOOR + 0.35, z]);
  const spot = group('spot');
  spot.position.set(0, 0, 1.2 - long / 2);
  touch.add(spot);
  return [block([3, 0.55, long], [0, FLOOR - 0.275, z], hex), touch];
}

function piece(
  name: string,
  floors: [Object3D, Object3D][],
  grounds: Object3D[],
  volumes: Object3D[],
): Group {
  return group(
    name,
    group(
      'section',
      group('Ground', ...floors.map(([each]) => each), ...grounds),
      group('Dager', ...floors.map(([, each]) => each), ...volumes),
    ),
    volume('mubu', [3, 2, 0.2], [0, FLOOR + 1, LENGTH - 1.5]),
    spots('_EnemyPos', [-0.9, FLOOR, 1.5], [0.6, FLOOR, 2], [1.1, FLOOR, 2.8]),
    spots('_EnemyAutoPos', [-0.9, FLOOR, 9], [0.9, FLOOR, 8]),
  );
}

const PIECES: Record<string, () => Group> = {
  Stage1: () =>
    piece(
      'Stage1',
      [floor(0, 9), floor(10, 20)],
      [],
      [volume('CollisionAddSpeedScript_0.02', [1.2, 0.6, 2], [0, FLOOR + 0.3, 14])],
    ),
  Stage2: () =>
    piece(
      'Stage2',
      [floor(0, 6), floor(7, 20)],
      [block([1.5, 0.1, 1.5], [0, FLOOR + 0.05, 5], '#2fb5f5')],
      [volume('CollisionJumpScript_0.02_7_0', [1.5, 0.6, 1.2], [0, FLOOR + 0.3, 5])],
    ),
  Stage3: () =>
    piece(
      'Stage3',
      [floor(0, 19)],
      [block([3, 2.3, 4], [0, FLOOR + 1.15, 12], '#7ed957')],
      [
        volume('CollisionClimbScript', [3, 2.5, 0.4], [0, FLOOR + 1.2, 9.9]),
        volume('CollisionTouchdownScript', [3, 0.7, 4], [0, FLOOR + 2.65, 12]),
      ],
    ),
};

function mainScene(): Scene {
  const scene = new Scene();
  const root = group('SceneRoot');
  root.add(
    with_(group('Camera'), { camera: { fov: 60, near: 0.1, far: 400 } }),
    group('Light'),
    group('UICameraRoot'),
  );
  const sea = new Mesh(
    tint(new PlaneGeometry(400, 400) as unknown as CapsuleGeometry, '#1780bd').rotateX(-Math.PI / 2),
    ground,
  );
  sea.name = 'sea';
  root.add(with_(sea, { collider: { shape: 'box', size: [400, 0.1, 400], trigger: true } }));
  for (const name of [
    'Player',
    'playerEnemy0',
    'playerEnemy1',
    'playerEnemy2',
    'playerEnemy3',
    'playerEnemy4',
  ])
    root.add(group(name));
  const [ground1, touch] = floor(-12, 0, '#ffd0d0');
  root.add(
    group(
      'Start',
      group('section', group('Ground', ground1), group('Dager', touch)),
      spots('_EnemyPos', [-0.6, FLOOR, -2.2], [0.6, FLOOR, -2.4]),
    ),
  );
  root.add(
    group(
      'End',
      group(
        'section',
        group('Ground', block([3, 0.55, 12], [0, FLOOR - 0.275, 6], '#ffd0d0')),
        group('Dager', volume('CollisionEndScript', [3, 2, 0.2], [0, FLOOR + 1, 0.5])),
      ),
      group('confettiLeft'),
    ),
  );
  root.add(
    group(
      'Airwall',
      with_(group('left'), { collider: { shape: 'box', size: [0.1, 8, 400], at: [1.6, 9, 180] } }),
      with_(group('right'), { collider: { shape: 'box', size: [0.1, 8, 400], at: [-1.6, 9, 180] } }),
    ),
  );
  scene.add(root);
  return scene;
}

const OBJ = 'res/EngineScene_ObjScene/Conventional';
const DATA = 'res/subpackage/GameData';
const order = ['Stage1', 'Stage2', 'Stage1', 'Stage3', 'Stage2', 'Stage1'];
const shop = (length: number, icon: (at: number) => string) =>
  JSON.stringify({
    ShopDataList: Array.from({ length }, (_, at) => ({
      ID: at,
      unlockShopType: '0',
      UseVar: 500,
      unlockShopTypeSub: '2',
      UseVarSub: 3,
      IconUrl: icon(at),
      lockType: 0,
    })),
  });

export const standIn: Recipe[] = [
  {
    name: 'stand-in',
    from: [],
    async make() {
      const files: Record<string, Uint8Array | string> = {
        'res/EngineScene_MainScene/Conventional/MainScene.ls': await writeGlb(mainScene()),
        [`${DATA}/RoadData.json`]: JSON.stringify({
          RoadDataList: Object.keys(PIECES).map((name) => ({ RoadID: name, RoadRes: name })),
        }),
        [`${DATA}/AIData.json`]: JSON.stringify({ AIDataList: [{ ID: 'AI1' }] }),
        [`${DATA}/NameData.json`]: JSON.stringify({ namelist: [{ name: '小明' }] }),
        [`${DATA}/LevelData.json`]: JSON.stringify({
          LevelDataList: Array.from({ length: 62 }, () => ({
            LevelData: order.join('_'),
            PosString: [...order, 'End'].map((_, at) => `0,0,${at * LENGTH}`).join('_'),
            AiDataId: 'AI1',
          })),
        }),
        [`${DATA}/ShopIndexData.json`]: shop(43, (at) => `${at + 1}`),
        [`${DATA}/ShopDanceData.json`]: shop(20, (at) => `trail_${at}`),
        [`${DATA}/ShopTypeData.json`]: shop(27, (at) => `spray_${at}`),
      };
      for (const [name, make] of Object.entries(PIECES)) files[`${OBJ}/${name}.lh`] = await writeGlb(make());
      return files;
    },
  },
];
