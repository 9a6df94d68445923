import { Vector3 } from 'three';
import { stage } from '../../../engine/stage/stage.ts';
import { startEngine } from '../../../engine/stage/start.ts';
import { showKeys } from '../../../engine/testing/keys.ts';
import { clock } from '../../../engine/time/Clock.ts';
import { ESceneEvent, EUIEvent } from '../bus/events.ts';
import { MesManager } from '../bus/MesManager.ts';
import { LevelDataProxy } from '../tables/LevelDataProxy.ts';
import { beginLevel, openPlay } from '../testing/play.ts';

// For developers: any level at once, without its screens. What is tuned in `play/rules.ts` is felt here.

/** A finger that has gone further than this has swiped, in stage units. */
const SWIPE = 70;
const HOOKS = 3;
/** Milliseconds until the level begins again after its end. */
const AGAIN = 1500;

let level = 0;
let hooks = 1;
const down = { x: 0, y: 0 };

async function begin(next = level): Promise<string> {
  const levels = LevelDataProxy.instance.dataList.length;
  level = (next + levels) % levels;
  await beginLevel(level, hooks);
  return `level ${level + 1}, ${hooks} hooks`;
}

// Files lie in the game's folder, as for its own page.
document.head.append(Object.assign(document.createElement('base'), { href: '../' }));
await startEngine({ width: 750, height: 1334, background: '#80a2d9' });
await openPlay();
const { report } = showKeys({
  next: () => begin(level + 1),
  back: () => begin(level - 1),
  again: () => begin(),
  hooks: () => {
    hooks = (hooks % HOOKS) + 1;
    return begin();
  },
  magnet: () => MesManager.event(EUIEvent.ChangeHook, 'Magnet'),
  'slow motion': () => {
    clock.scale = clock.scale === 1 ? 0.25 : 1;
    return clock.scale;
  },
});
stage.on('pointerdown', () => Object.assign(down, { x: stage.pointer.x, y: stage.pointer.y }));
stage.on('pointerup', () => {
  const { x, y } = stage.pointer;
  const pull = new Vector3(down.x - x, down.y - y, 10);
  if (Math.hypot(pull.x, pull.y) > SWIPE) MesManager.event(ESceneEvent.DragWeapons, pull);
  else MesManager.event(ESceneEvent.FiringWeapons, { x, y });
});
for (const [end, event] of [
  ['won', EUIEvent.ShowUICom],
  ['lost', EUIEvent.ShowUIFail],
] as const) {
  MesManager.on(event, report, () => {
    report.textContent = end;
    setTimeout(() => void begin(), AGAIN);
  });
}
report.textContent = await begin();
