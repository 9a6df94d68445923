import { Button } from '../../../../engine/flat/Button.ts';
import { Label } from '../../../../engine/flat/Label.ts';
import { Node2D } from '../../../../engine/flat/Node2D.ts';

/** The parts of the display over the battle that code reads or sets. */
export const GameRunUI = {
  /** All touches that no button takes. */
  touchRoot: Node2D,
  /** Where a shot goes while the scope is down. */
  zhunXing: Node2D,
  fireBut: Button,
  reloadRoot: Node2D,
  reload: Node2D,

  goldRoot: Node2D,
  goldPill: Node2D,
  goldLabel: Label,
  lvLabel: Label,
  /** The whole filling of the bar of stars, and what cuts it off. */
  starFg: Node2D,
  starMask: Node2D,
  starLabel: Label,
  levelLabel: Label,
  setBtn: Button,

  readyRoot: Node2D,
  readyTips: Node2D,
  logo: Node2D,
  hall: Node2D,
  shopButton: Button,
  goldButton: Button,
  video_gold: Node2D,

  gameRoot: Node2D,
  xtRoot: Node2D,
  xtMask: Node2D,
  lost: Node2D,
  danger: Node2D,
  heart: Node2D,
  /** The red rim round the picture. */
  hurt: Node2D,
  npcNum: Label,
  /** The enemy's face beside it. */
  foe: Node2D,
  /** Holds the enemies' health bars. */
  xuTiaoRoot: Node2D,
  /** The player's health over his head: all of it, what is left, and its number. */
  playerHealthRoot: Node2D,
  playerHealthFg: Node2D,
  playerHealthMask: Node2D,
  playerHealthLabel: Label,

  /** The scope with all that belongs to it: its shade, the aiming cross in its middle, the ring. */
  miaoRoot: Node2D,
  miaobg: Node2D,
  miaoZhunJing: Node2D,
  ring: Node2D,
  /** The way out of the scope, round its button. */
  wayOut: Node2D,
  fanHuiBut: Button,
  /** Marks that say where a hit came from: upper right, lower right, lower left, upper left. */
  yuJing1: Node2D,
  yuJing2: Node2D,
  yuJing3: Node2D,
  yuJing4: Node2D,

  /** Hands for the first levels: on the fire button, on dragging, and a ring that pulses. */
  zhiyin1: Node2D,
  zhiyin2: Node2D,
  zhiyin3: Node2D,
  /** For who is hit hard: the way out of the scope leads into cover. */
  coverHint: Node2D,

  loadPanel: Node2D,
  cover_logo: Node2D,
};
