import type { Object3D } from 'three';
import { childNamed } from '../../../../engine/script/find.ts';
import { addScript, endLife } from '../../../../engine/script/life.ts';
import { ExplosiveBarrel } from '../buildings/ExplosiveBarrel.ts';
import type { Building } from '../buildings/storeys.ts';
import { partNamed } from '../find.ts';
import type { LevelDirector } from '../LevelDirector.ts';
import { BEHAVIOUR } from './behaviour.ts';
import { type EnemyTag, FAMILIES, type Family } from './families.ts';
import { absentFrom } from './Wave.ts';

/** All nodes of that name with numbers from `first` on, up to the first gap. */
export function chackNodes(root: Object3D, prefix: string, first = 0): Object3D[] {
  const nodes: Object3D[] = [];
  for (let number = first; ; number++) {
    const node = partNamed(root, prefix + number);
    if (!node) return nodes;
    nodes.push(node);
  }
}

/** Finds everything in a level that takes part in the battle, by its name, and brings it to life. */
export function levelGameInit(level: LevelDirector): void {
  const { owner: root } = level;
  chackJianZhuNodes(level);
  chackShaoTaNodes(level);
  const absent = absentFrom(root, level.activeLevel);
  for (const [tag, family] of Object.entries(FAMILIES)) {
    const { prefix, list, id = 0 }: Family = family;
    for (const node of chackNodes(root, prefix)) {
      if (absent.has(node.name)) {
        endLife(node);
        continue;
      }
      addScript(node, BEHAVIOUR[tag as EnemyTag], { level }).initData({ id });
      level.npcs.push(node);
      level[list].push(node);
    }
  }
  chackZhaYaoTong(level);
  for (const node of level.npcs) {
    const jianTou = level.hud?.createArrow();
    if (jianTou) level.jianTouData.push({ node, jianTou });
  }
  level.npcNum = level.npcs.length;
  level.hud?.npcNumUi(level.npcNum, level.npcNum);
}

/** Finds the buildings (pinyin jian zhu), and what each is made of. */
function chackJianZhuNodes(level: LevelDirector): void {
  level.suiPian = chackNodes(level.owner, 'Builbing').map(readBuilding);
}

/** Finds the watch tower (shao ta). */
function chackShaoTaNodes(level: LevelDirector): void {
  level.shaota = [partNamed(level.owner, 'tower') ?? null];
}

/** Finds the barrels that can blow up (zha yao tong). */
function chackZhaYaoTong(level: LevelDirector): void {
  level.zhayaoNodesData = chackNodes(level.owner, 'bucket_red_');
  for (const node of level.zhayaoNodesData) addScript(node, ExplosiveBarrel, { level }).initData();
}

/** A building's base stays for ever. */
function readBuilding(building: Object3D): Building {
  const walls = childNamed(building, 'House_Container')?.children ?? [];
  const panes = childNamed(building, 'House_Windows')?.children ?? [];
  return {
    nodeName: building.name,
    rootQiangTi: walls.filter(({ name }) => name !== 'Base'),
    rootBoLi: [...panes],
  };
}
