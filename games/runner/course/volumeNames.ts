import type { Object3D } from 'three';
import { addScript, getScript } from '../../../engine/script/life.ts';
import type { Volume } from './Volume.ts';
import {
  CollisionAddSpeedScript,
  CollisionClimbScript,
  CollisionEndScript,
  CollisionFlipScript,
  CollisionJumpScript,
  CollisionPropUpLimitScript,
  CollisionPropUpScript,
  CollisionSideslipScript,
  CollisionSlideScript,
  CollisionSlowDownScript,
  CollisionTouchdownScript,
} from './volumes.ts';

interface Kind {
  script: new () => Volume;
  fields: Record<string, number | boolean>;
}

/** What a kind of volume makes of the numbers in its name: its fields, or nothing if it has no such name. */
type Reader = (...numbers: number[]) => Kind['fields'] | undefined;

const jump: Reader = (...numbers) => {
  const [addSpeed = 0, JumpH = 0, JumpW = 0] = numbers.length <= 3 ? numbers : [];
  return { addSpeed, JumpH, JumpW };
};
const boost: Reader = (...numbers) => ({ addSpeed: numbers.length === 1 ? numbers[0]! : 0 });
const plain =
  (fields = {}): Reader =>
  (...numbers) =>
    numbers.length === 0 ? fields : undefined;

/** The kinds of volumes, by the names with which pieces call them. */
const KINDS = {
  CollisionJumpScript: [CollisionJumpScript, jump],
  CollisionAddSpeedScript: [CollisionAddSpeedScript, boost],
  CollisionSlideScript: [CollisionSlideScript, boost],
  CollisionFlipScript: [CollisionFlipScript, boost],
  CollisionTouchdownScript: [CollisionTouchdownScript, plain()],
  CollisionClimbScript: [CollisionClimbScript, plain()],
  CollisionPropUpScript: [CollisionPropUpScript, plain()],
  CollisionPropUpLimitScript: [CollisionPropUpLimitScript, plain()],
  CollisionSideslipRightScript: [CollisionSideslipScript, plain({ m_type: 1 })],
  CollisionSideslipLeftScript: [CollisionSideslipScript, plain({ m_type: 0 })],
  CollisionEndScript: [CollisionEndScript, plain()],
  CollisionSlowDownScript: [CollisionSlowDownScript, plain()],
} satisfies Record<string, [Kind['script'], Reader]>;

type KindName = keyof typeof KINDS;
/** A name that can be read, such as "CollisionJumpScript_0.02_5". */
export type VolumeName = KindName | `${KindName}_${string}`;

/** What a volume's name says that it is; what is no number in it counts as 0. */
export function kindOf(name: string): Kind | undefined {
  const [kind = '', ...numbers] = name.split('_');
  if (!Object.hasOwn(KINDS, kind)) return undefined;
  const [script, read] = KINDS[kind as KindName];
  const fields = read(...numbers.map((text) => Number(text) || 0));
  return fields && { script, fields };
}

/** Gives a volume the script that its name asks for. A copied volume has it already. */
export function bringToLife(volume: Object3D, onStart: boolean): void {
  const kind = kindOf(volume.name);
  if (!kind) return;
  const fields = kind.script === CollisionTouchdownScript ? { isStart: onStart } : kind.fields;
  const script = getScript(volume, kind.script) ?? addScript(volume, kind.script);
  Object.assign(script, fields);
}
