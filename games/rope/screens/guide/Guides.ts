import type { Object3D } from 'three';
import type { Node2D } from '../../../../engine/flat/Node2D.ts';
import { getScript } from '../../../../engine/script/life.ts';
import { stage } from '../../../../engine/stage/stage.ts';
import { ESceneEvent, EUIEvent } from '../../bus/events.ts';
import { MesManager } from '../../bus/MesManager.ts';
import { Copter } from '../../play/air/Copter.ts';
import { Player } from '../../play/hand/Player.ts';
import { WeaponManager } from '../../play/hook/WeaponManager.ts';
import { GameManager } from '../../play/level/GameManager.ts';
import { Spotlight } from './Spotlight.ts';
import { SwipeHand } from './SwipeHand.ts';

interface Lesson {
  target(): Object3D | undefined;
  /** Afterwards a hand shows how to fling what was hooked. */
  swipe: boolean;
  /** How far above the target's middle the light stands, design units. */
  raised?: number;
}

/** What the first levels teach without a word, by the level's index. */
const LESSONS: readonly Lesson[] = [
  { target: () => GameManager.instance.getEnemyList()[0]?.owner, swipe: true },
  { target: () => GameManager.instance.getExplosiveList()[0]?.owner, swipe: false },
  {
    target: () => GameManager.instance.getEnemyList().find((enemy) => enemy instanceof Copter)?.owner,
    swipe: true,
    // The pilot looks out of the upper half.
    raised: 20,
  },
];

const isHandFull = () => getScript(Player.instance.owner, WeaponManager)?.isFull ?? false;

/** The guides of one level. They end with the in-level screen, however far the player has come. */
export class Guides {
  private light?: Node2D;
  /** What the player hasn't done yet. */
  private lesson?: Lesson;

  begin(level: number, screen: Node2D): void {
    this.lesson = LESSONS[level];
    this.goOn(screen);
  }

  /** Teaches what is still to be learnt; also after a revive. */
  goOn(screen: Node2D): void {
    const { lesson } = this;
    if (!lesson) return;
    MesManager.once(EUIEvent.HideGuide, this, () => this.hooked(lesson));
    const target = lesson.target();
    if (target) this.light = screen.addChild(new Spotlight(target, lesson.target, isHandFull, lesson.raised));
  }

  end(): void {
    MesManager.offAllCaller(this);
    this.light?.destroy();
    stage.events.emit('closeHandAi_MoveDown');
  }

  private hooked({ swipe }: Lesson): void {
    this.light?.destroy();
    if (!swipe) {
      this.lesson = undefined;
      return;
    }
    new SwipeHand();
    // A swipe that came before the bite has flung somebody, too.
    MesManager.once(ESceneEvent.DragWeapons, this, this.swiped);
    MesManager.once(ESceneEvent.NPC_ApplyImpulse, this, this.swiped);
  }

  private swiped(): void {
    this.lesson = undefined;
    stage.events.emit('closeHandAi_MoveDown');
  }
}
