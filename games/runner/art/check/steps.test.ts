import { Box3, type Mesh, type Object3D, Raycaster, Vector3 } from 'three';
import { beforeAll, expect, it } from 'vitest';
import { loader } from '../../../../engine/load/loader.ts';
import { childNamed } from '../../../../engine/script/find.ts';
import { setActive } from '../../../../engine/script/life.ts';
import { clock } from '../../../../engine/time/Clock.ts';
import { LevelController } from '../../course/LevelController.ts';
import { courseAt } from '../../course/rows.ts';
import { takePieces } from '../../course/templates.ts';
import { GameController } from '../../race/GameController.ts';
import { race } from '../../race/Race.ts';
import { AnimType } from '../../runner/AnimType.ts';
import { modelFile } from '../../runner/files.ts';
import { SPEED } from '../../runner/speeds.ts';
import { Global } from '../../save/Global.ts';
import { GameData } from '../../tables/GameData.ts';
import { openGame } from '../../testing/game.ts';
import { FLOOR, LENGTH } from '../course/sizes.ts';
import '../../../../engine/testing/longPlay.ts';

// What is seen is what counts: whoever sets foot on something that moves runners is moved.

/** For so many ticks (0.15 s) he may stand on it before, and so early it may notice him. */
const LATEST = 9;
const EARLIEST = 5;
const BOOSTS = [0, 0.02, 0.04, 0.06, SPEED.mostBoost];
/** Feet so close over a thing are on it. */
const ON_IT = 0.1;
/** What lies on a floor is higher than its panels, and walls are no floor. */
const RAISED = 0.022;
const MOVERS = /^Collision(AddSpeed|Jump|Flip)Script/;

let names: string[] = [];

beforeAll(async () => {
  await openGame();
  names = [...new Set(GameData.LevelDataList.flatMap((_, row) => courseAt(row).pieces))];
  await loader.need(names.map(modelFile));
  takePieces(names);
});

/** Starts a race on a course whose second piece is the one that is asked for, and answers that piece. */
function raceOn(name: string): Object3D {
  const { pieces } = courseAt(0);
  LevelController.instance.loadLevel({
    ...GameData.LevelDataList[0]!,
    LevelData: pieces.map((each, at) => (at === 1 ? name : each)).join('_'),
  });
  clock.step(120);
  GameController.instance.startPlayerGame();
  for (const { owner } of Global.stageArray) setActive(owner, true);
  const piece = Global.stageArray[1]!.owner;
  piece.updateWorldMatrix(true, true);
  return piece;
}

/** Lets the player run on from a place, always with the same boost. */
function runFrom(x: number, z: number, to: number, boost: number, look: (tick: number) => void): void {
  const { player } = Global;
  // In the first tick he leaves where he was before.
  for (const _ of ['leaves', 'comes']) {
    player.owner.position.set(x, FLOOR, z);
    clock.step();
    player.walker.halt();
    player.play(AnimType.run);
  }
  for (let tick = 0; tick < 1500 && player.owner.position.z < to; tick++) {
    player.m_speedWAdd = boost;
    clock.step();
    look(tick);
  }
}

/** How far what is drawn goes round the middle of a volume, seen from above. */
function drawnAt(volume: Object3D, course: Object3D): Box3 {
  const pad = volume.children.find((child): child is Mesh => 'isMesh' in child);
  if (pad) return new Box3().setFromObject(pad);
  const middle = volume.getWorldPosition(new Vector3());
  const floor = middle.y - 0.15;
  const ray = new Raycaster();
  const isOn = (x: number, z: number) => {
    ray.set(new Vector3(x, floor + 0.12, z), new Vector3(0, -1, 0));
    const hit = ray.intersectObject(course)[0];
    return hit !== undefined && hit.point.y > floor + RAISED;
  };
  const reach = (dx: number, dz: number) => {
    let far = 0;
    while (far < 2 && isOn(middle.x + dx * far, middle.z + dz * far)) far += 0.02;
    return far;
  };
  return new Box3(
    new Vector3(middle.x - reach(-1, 0), floor, middle.z - reach(0, -1)),
    new Vector3(middle.x + reach(1, 0), floor + 0.05, middle.z + reach(0, 1)),
  );
}

interface Mover {
  name: string;
  box: Box3;
  /** Whether anybody has been on it. */
  isUsed: boolean;
}

function moversOf(piece: Object3D): Mover[] {
  return piece.children.flatMap((section) => {
    const ground = childNamed(section, 'Ground');
    const volumes = childNamed(section, 'Dager')?.children ?? [];
    return volumes
      .filter(({ name }) => MOVERS.test(name))
      .map((volume) => ({ name: volume.name, box: drawnAt(volume, ground!), isUsed: false }))
      .filter(({ box }) => box.max.x - box.min.x > 0.2);
  });
}

it('whoever sets foot on a mat, a ring or a raft is moved at once, however fast he comes', () => {
  const faults: string[] = [];
  let movedAt = Number.NEGATIVE_INFINITY;
  let now = 0;
  race.on('boosted', null, () => {
    movedAt = now;
  });
  for (const name of names) {
    const movers = moversOf(raceOn(name));
    const lanes = new Set(movers.map(({ box }) => Math.round(box.min.x * 50 + box.max.x * 50) / 100));
    for (const lane of lanes)
      for (const boost of BOOSTS) {
        const since = new Map<Mover, number>();
        movedAt = Number.NEGATIVE_INFINITY;
        let before = FLOOR;
        runFrom(lane, LENGTH - 2, LENGTH * 2, boost, (tick) => {
          now = tick;
          const { x, y, z } = Global.player.owner.position;
          const rises = y > before + 0.01;
          before = y;
          for (const mover of movers) {
            const { min, max } = mover.box;
            if (!since.has(mover)) {
              if (
                rises ||
                x < min.x ||
                x > max.x ||
                z < min.z ||
                z > max.z ||
                y > max.y + ON_IT ||
                y < min.y - 0.3
              )
                continue;
              since.set(mover, tick);
              mover.isUsed = true;
            }
            if (tick - since.get(mover)! === LATEST && movedAt < since.get(mover)! - EARLIEST)
              faults.push(
                `${name}: ${mover.name} at ${(mover.box.min.z - LENGTH).toFixed(2)}, boost ${boost}`,
              );
          }
        });
      }
    faults.push(
      ...movers
        .filter(({ isUsed }) => !isUsed)
        .map(({ name: mover, box }) => `${name}: nobody comes to ${mover} at ${box.min.z - LENGTH}`),
    );
  }
  expect(faults).toEqual([]);
});

it('whoever comes to a slide goes down on it, and gets its boost once', () => {
  const faults: string[] = [];
  const { player } = Global;
  for (const name of names) {
    const volumes = raceOn(name).children.flatMap((section) => childNamed(section, 'Dager')?.children ?? []);
    if (!volumes.some((volume) => volume.name.startsWith('CollisionSlideScript'))) continue;
    for (const boost of BOOSTS.slice(0, 4)) {
      let [entries, rises, wasOn, before] = [0, 0, false, 0];
      runFrom(0, LENGTH - 2, LENGTH * 2, boost, () => {
        const { y } = player.owner.position;
        const isOn = player.moves.isSlide;
        if (isOn && !wasOn) entries++;
        if (isOn && wasOn && y > before + 0.01) rises++;
        wasOn = isOn;
        before = y;
      });
      // Who is fast may fly over it.
      const isRight = entries === 1 || (entries === 0 && boost > 0);
      if (!isRight || rises > 0) faults.push(`${name}, boost ${boost}: ${entries} times, ${rises} ticks up`);
    }
  }
  expect(faults).toEqual([]);
});

it('whoever falls into puffs loses his speed', () => {
  raceOn('StageCushions');
  // Who is faster flies over them.
  const slowed = [0.01, 0.02].map((boost) => {
    let least = boost;
    runFrom(0.6, LENGTH - 2, LENGTH * 2, boost, () => {
      least = Math.min(least, Global.player.m_speedWAdd);
    });
    return least < boost / 2;
  });
  expect(slowed).toEqual([true, true]);
});
