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

/** Numbers in a volume's name, such as "CollisionJumpScript_0.02_5"; what is no number counts as 0. */
function numbersOf(name: string): [kind: string, ...numbers: number[]] {
  const [kind = '', ...rest] = name.split('_');
  return [kind, ...rest.map((text) => Number(text) || 0)];
}

/** What a volume's name says that it is. */
export function kindOf(name: string): Kind | undefined {
  const [kind, ...numbers] = numbersOf(name);
  const [addSpeed = 0, JumpH = 0, JumpW = 0] = numbers;
  const boost = { addSpeed: numbers.length === 1 ? addSpeed : 0 };
  const plain = (script: Kind['script'], fields = {}): Kind | undefined =>
    numbers.length === 0 ? { script, fields } : undefined;
  switch (kind) {
    case 'CollisionJumpScript':
      return {
        script: CollisionJumpScript,
        fields: numbers.length <= 3 ? { addSpeed, JumpH, JumpW } : { addSpeed: 0, JumpH: 0, JumpW: 0 },
      };
    case 'CollisionAddSpeedScript':
      return { script: CollisionAddSpeedScript, fields: boost };
    case 'CollisionSlideScript':
      return { script: CollisionSlideScript, fields: boost };
    case 'CollisionFlipScript':
      return { script: CollisionFlipScript, fields: boost };
    case 'CollisionTouchdownScript':
      return plain(CollisionTouchdownScript);
    case 'CollisionClimbScript':
      return plain(CollisionClimbScript);
    case 'CollisionPropUpScript':
      return plain(CollisionPropUpScript);
    case 'CollisionPropUpLimitScript':
      return plain(CollisionPropUpLimitScript);
    case 'CollisionSideslipRightScript':
      return plain(CollisionSideslipScript, { m_type: 1 });
    case 'CollisionSideslipLeftScript':
      return plain(CollisionSideslipScript, { m_type: 0 });
    case 'CollisionEndScript':
      return plain(CollisionEndScript);
    case 'CollisionSlowDownScript':
      return plain(CollisionSlowDownScript);
    default:
      return undefined;
  }
}

/** Gives a volume the script that its name asks for. A copied volume has it already. */
export function bringToLife(volume: Object3D, onStart: boolean): void {
  const kind = kindOf(volume.name);
  if (!kind) return;
  const fields = kind.script === CollisionTouchdownScript ? { isStart: onStart } : kind.fields;
  const script = getScript(volume, kind.script) ?? addScript(volume, kind.script);
  Object.assign(script, fields);
}
