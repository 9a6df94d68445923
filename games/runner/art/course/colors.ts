import type { Ink } from '../shape/colors.ts';

/** One colour for each job: orange is fast, blue bounces, green is climbed, violet is run along. */
export const COURSE = {
  floor: '#f9e1b8',
  otherFloor: '#f5d6a2',
  joint: '#e0ab78',
  margin: '#f5b98a',
  side: '#ff9a5c',
  underside: '#e8663f',
  red: '#ff5a5f',
  white: '#ffffff',
  pad: '#2fb5f5',
  boost: '#ffcf2e',
  boostTray: '#ff8a1f',
  wall: '#7ed957',
  wallFoot: '#45b649',
  wallRun: '#a77bff',
  wallRunFrame: '#7d52e0',
  slide: '#3cc8ff',
  pillar: '#fff4e2',
  pillarBand: '#ff9a5c',
  water: '#2b86b8',
} satisfies Record<string, Ink>;

export const PARTY: Ink[] = ['#ff5a5f', '#ffcf2e', '#2fb5f5', '#7ddc5a', '#ff7ac0'];
