/*
 * Lists, for each model file, the node paths and clips that the game looks up. Fixed names are
 * written out, while those of drills, nail shapes and customers are built from their own lists, so
 * an added entry there brings its names along. Places in those lists count from 0 but the names
 * from 1: the first customer gives `Woman001` and `Clothes001`.
 */
import type { Names } from '../../../../tools/art/names/Names.ts';
import { CUSTOMER_FILE, HAND_MOVES_FILE, ORNAMENT_FILE, SALON_FILE, stepFile } from './files.ts';
import { SHAPES } from './nail/outlines.ts';
import { CUSTOMERS } from './people/customers.ts';
import { DRILLS } from './tools/drills.ts';

/**
 * Fingers as the names spell them, from 1, whereas the hand's bones and poses count them from 0.
 */
const FINGERS = [1, 2, 3, 4, 5];
/**
 * Goes finger by finger, with the number put last: `each('Show', 'Joy')` begins with Show1, Joy1,
 * Show2, Joy2.
 */
const each = (...names: string[]) => FINGERS.flatMap((finger) => names.map((name) => name + finger));

/** Names by which the game finds nodes and moves in its models. Some are counted instead. */
export const names: Names = {
  [SALON_FILE]: {
    nodes: [
      ...['Main Camera', 'changjing', 'shop/Camera', 'shop/GameObject'].map((name) => `zhucaidan/${name}`),
      ...['DrawEnd/Camera', 'Light/Directional Light', 'Plane'].map((name) => `Game/${name}`),
      ...['Main Camera', 'Particle', 'Praise', 'Lead/Slide001'].map((name) => `CameraAll/${name}`),
      'Game/Hand',
    ],
    clips: ['idle', 'ShowAll', 'Show', 'ShowBack', 'mozhijia', 'mozhijiaBack'],
  },
  [HAND_MOVES_FILE]: { clips: ['idle', 'ShowAll', 'Finish', 'Admired', ...each('Show', 'ShowBack', 'Joy')] },
  [stepFile(1)]: {
    nodes: [...DRILLS.map((_, nth) => `Polisher/Polisher00${nth + 1}/drill/zhuantou`), 'NailPart/piece20'],
    clips: ['Out'],
  },
  [stepFile(2)]: {
    nodes: [
      ...['Container001', 'Container002', 'Brush', 'NailBall'].map((name) => `Container/${name}`),
      'Ruler',
      'Brush/led/Brush001',
      'GameObject/Nail0',
      'GameObject/Nail90',
      'NailShow',
    ],
  },
  [stepFile(3)]: {
    nodes: [...SHAPES.map((shape) => `Nail_${shape}/Knife001/Knife002`), 'NailShow'],
  },
  [stepFile(4)]: {
    nodes: [
      'Pen/Pen001',
      'Bottle',
      'Sticker',
      ...SHAPES.flatMap((shape) => each('Twinkle').map((name) => `NailAll_${shape}/${name}`)),
    ],
  },
  [ORNAMENT_FILE]: { nodes: ['HandPoint', 'zhuangshiAll'], clips: ['idle', 'Move'] },
  [CUSTOMER_FILE]: {
    nodes: [...CUSTOMERS.flatMap((_, nth) => [`Woman00${nth + 1}`, `Clothes00${nth + 1}`]), 'Nails'],
    clips: ['In', 'idle'],
  },
};
