/*
 * Builds a playground where crates fall, get hit by thrown balls or are blown apart. Crates and
 * balls alike go into `bodies`, the list that `blast` pushes and `clear` empties. The bodies'
 * loading and the playground are awaited before the first wall is built.
 */
import { SphereGeometry, Vector3 } from 'three';
import { Body } from '../bodies/Body.ts';
import { loadBodies } from '../bodies/loadBodies.ts';
import { addScript, endLife } from '../script/life.ts';
import { stage } from '../stage/stage.ts';
import { clock } from '../time/Clock.ts';
import { Collider } from '../world/Collider.ts';
import type { Triple } from '../world/extras.ts';
import { addToy, anyColor, crateShape, openPlayground, pointed } from './playground.ts';

// For developers: things that fall, and a ball for each tap on the stage.

const BALL = new SphereGeometry(0.4, 24, 16);
const THROW = 32;
const BLAST = { reach: 6, push: 500, lift: 600 };
let bodies: Body[] = [];

function addCrate(at: Triple): void {
  const crate = addToy(crateShape, anyColor(), at);
  addScript(crate, Collider);
  bodies.push(addScript(crate, Body));
}

function throwBall(): void {
  const { origin, direction } = pointed();
  const ball = addToy(BALL, '#ffffff', origin.toArray());
  // The size is the full width: twice the ball's radius of 0.4.
  addScript(ball, Collider, { shape: 'ball', size: [0.8, 0.8, 0.8] });
  const velocity = direction.clone().multiplyScalar(THROW);
  bodies.push(addScript(ball, Body, { mass: 5, bounce: 0.1, velocity }));
}

function blast(): void {
  for (const body of bodies) {
    // A copy, so that the toy itself stays put; without the height, the reach is measured along
    // the ground.
    const away = body.owner.position.clone().setY(0);
    if (away.length() > BLAST.reach) continue;
    // `setY` comes after the scaling, so the lift is the same for all. A body exactly in the
    // middle gets the lift alone.
    const force = away.normalize().multiplyScalar(BLAST.push).setY(BLAST.lift);
    body.applyForce(force, body.owner.position.clone().add(new Vector3(0.2, 0, 0.1)));
  }
}

function clear(): void {
  for (const { owner } of bodies) endLife(owner);
  bodies = [];
}

function wall(): void {
  // Crate 7 stands in column 2 of row 1, at x 0.04 and y 1.5. The step of 1.02 leaves a small gap
  // between crates 1 wide.
  for (let crate = 0; crate < 25; crate++) addCrate([(crate % 5) * 1.02 - 2, 0.5 + Math.floor(crate / 5), 0]);
}

await loadBodies();
await openPlayground({
  wall,
  rain: () => {
    // Each starts one crate's height above the one before, so none begins inside another.
    for (let crate = 0; crate < 30; crate++)
      addCrate([Math.random() * 6 - 3, 6 + crate, Math.random() * 6 - 3]);
  },
  blast,
  'slow motion': () => {
    clock.scale = clock.scale === 1 ? 0.25 : 1;
    return clock.scale;
  },
  clear,
});
stage.on('pointerdown', throwBall);
wall();
