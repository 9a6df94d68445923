/*
 * Builds the parts of drone, bomber, car and helicopter while the module loads, since `Part` draws
 * in its constructor. Each craft keeps what turns apart from its `pieces`. Parts refer to their
 * file by name when shown, and `CRAFT_FILES` says which parts are written into which file, so a
 * new part has to be listed there as well.
 */
import type { Shape } from '../../../../tools/art/shape/Shape.ts';
import * as bomber from '../craft/bomber.ts';
import * as car from '../craft/car.ts';
import * as drone from '../craft/drone.ts';
import * as helicopter from '../craft/helicopter.ts';
import { BOMBER_FILE, CAR_FILE, DRONE_FILE, HELICOPTER_FILE } from './files.ts';
import { Part } from './Part.ts';

// Flying and driving enemies, in the pieces that fly away when they break.

const partsOf = (file: string) => (name: string, draw: (shape: Shape) => void) =>
  new Part(name, draw, { file });

const ofDrone = partsOf(DRONE_FILE);
/**
 * Arms are drawn one for each entry of `DRONE_ROTORS`, at its place; the rotor is a single part,
 * to be shown as often as needed.
 */
export const DRONE = {
  pieces: [
    ofDrone('eye', drone.drawDrone),
    ofDrone('guns', drone.drawDroneGuns),
    ...drone.DRONE_ROTORS.map((at, nth) => ofDrone(`arm ${nth}`, (shape) => drone.drawDroneArm(shape, at))),
  ],
  rotor: ofDrone('rotor', drone.drawDroneRotor),
};

const ofBomber = partsOf(BOMBER_FILE);
/**
 * Propellers get a part each, because their radius may differ. Their numbers follow the order of
 * `PROPELLERS`, from 0.
 */
export const BOMBER = {
  pieces: [
    ofBomber('body', bomber.drawBomberBody),
    ofBomber('tail', bomber.drawBomberTail),
    ofBomber('left wing', (shape) => bomber.drawBomberWing(shape, 1)),
    ofBomber('right wing', (shape) => bomber.drawBomberWing(shape, -1)),
    ofBomber('bombs', bomber.drawBombs),
  ],
  propellers: bomber.PROPELLERS.map(({ radius }, nth) =>
    ofBomber(`propeller ${nth}`, (shape) => bomber.drawPropeller(shape, radius)),
  ),
};

const ofCar = partsOf(CAR_FILE);
/**
 * Wheels are drawn by side, 1 for left and -1 for right, as are the bomber's wings and the
 * helicopter's skids.
 */
export const CAR = {
  pieces: [
    ofCar('body', car.drawCarBody),
    ofCar('face', car.drawCarFace),
    ofCar('roll bar', car.drawRollBar),
    ofCar('key', car.drawCarKey),
  ],
  wheels: [
    ofCar('left wheel', (shape) => car.drawCarWheel(shape, 1)),
    ofCar('right wheel', (shape) => car.drawCarWheel(shape, -1)),
  ],
};

const ofHelicopter = partsOf(HELICOPTER_FILE);
/**
 * The two rotors are fields of their own, so `CRAFT_FILES` has to name both besides the pieces.
 */
export const HELICOPTER = {
  pieces: [
    ofHelicopter('body', helicopter.drawHelicopterBody),
    ofHelicopter('tail', helicopter.drawHelicopterTail),
    ofHelicopter('left skid', (shape) => helicopter.drawSkid(shape, 1)),
    ofHelicopter('right skid', (shape) => helicopter.drawSkid(shape, -1)),
  ],
  rotor: ofHelicopter('rotor', helicopter.drawMainRotor),
  tailRotor: ofHelicopter('tail rotor', helicopter.drawTailRotor),
};

/** All parts by the files that they lie in. */
export const CRAFT_FILES: [file: string, parts: Part[]][] = [
  [DRONE_FILE, [...DRONE.pieces, DRONE.rotor]],
  [BOMBER_FILE, [...BOMBER.pieces, ...BOMBER.propellers]],
  [CAR_FILE, [...CAR.pieces, ...CAR.wheels]],
  [HELICOPTER_FILE, [...HELICOPTER.pieces, HELICOPTER.rotor, HELICOPTER.tailRotor]],
];
