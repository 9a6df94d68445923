import type { Object3D, Vector3 } from 'three';

/** What can be had for gold. Events, hints and the record keep these numbers. */
export const BUILD = 1;
export const UPGRADE = 2;
export const EMPLOY = 3;
export type OfferType = typeof BUILD | typeof UPGRADE | typeof EMPLOY;
export const OFFER_TYPES = [BUILD, UPGRADE, EMPLOY] as const;

/** How many looks each better level of a room offers. */
export const STYLES = 3;

/** A reward: kind 1 is gold, kind 2 is stars. */
export type Reward = readonly [kind: number, amount: number];

/** Whoever can be offered something, as level events call it. `atFront` puts its hint before all others. */
export interface Offering {
  buildEvent?(atFront: boolean): void;
  buildEventShow?(): void;
  getBuildCamera?(): Object3D | undefined;
  upgradeEvent?(atFront: boolean): void;
  upgradeEventShow?(): void;
  getUpgradeCamera?(): Object3D | undefined;
  employEvent?(atFront: boolean): void;
  employEventShow?(): void;
  getEmployCamera?(): Object3D | undefined;
}

/** Whoever takes gold at signs. */
export interface Paid {
  getBuildExpecteCast(): number;
  buildPayValue(amount: number): void;
  getBuildThrowTargetPos(): Vector3;
  getExpecteCast(): number;
  upgradePayValue(amount: number): void;
  getUpgradeThrowTargetPos(): Vector3;
  getEmployExpecteCast(): number;
  employPayValue(amount: number): void;
  getEmployThrowTargetPos(): Vector3;
}

/** The names that each kind of offer has: on facilities, in the scene and in the record. */
export const NAMES = {
  [BUILD]: {
    /** Root of its sign (sic), and the trigger that the player stands on. */
    sign: 'buildeRoot',
    trigger: 'buildTrigger',
    state: 'buildState',
    value: 'buildValue',
    offer: 'buildEvent',
    show: 'buildEventShow',
    camera: 'getBuildCamera',
    expected: 'getBuildExpecteCast',
    pay: 'buildPayValue',
    target: 'getBuildThrowTargetPos',
  },
  [UPGRADE]: {
    sign: 'upgradeRoot',
    trigger: 'upgradeTrigger',
    state: 'upgradeState',
    value: 'upgradeValue',
    offer: 'upgradeEvent',
    show: 'upgradeEventShow',
    camera: 'getUpgradeCamera',
    expected: 'getExpecteCast',
    pay: 'upgradePayValue',
    target: 'getUpgradeThrowTargetPos',
  },
  [EMPLOY]: {
    sign: 'buyRoot',
    trigger: 'employTrigger',
    state: 'employState',
    value: 'employValue',
    offer: 'employEvent',
    show: 'employEventShow',
    camera: 'getEmployCamera',
    expected: 'getEmployExpecteCast',
    pay: 'employPayValue',
    target: 'getEmployThrowTargetPos',
  },
} as const;
