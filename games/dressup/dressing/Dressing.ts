import { answerOnce } from '../../../common/screens/answers.ts';
import { Dispatcher } from '../../../engine/Dispatcher.ts';
import { timers } from '../../../engine/time/Timers.ts';
import { GameManager, type Wish } from '../save/GameManager.ts';
import { keepWin } from '../save/mystery.ts';
import { acquire, owns, type Ware } from '../save/wares.ts';
import { gState } from '../tables/gState.ts';
import { LevelData } from '../tables/LevelData.ts';
import { CHOICES, WARES, wareOf } from './choices.ts';
import { deal } from './deal.ts';
import { CHANGE_MS, FREE_SLOTS, TURN_MS, WAY_MS, WEAR_MS } from './rules.ts';

interface Events {
  /** A level is set up: she stands there, and waits for its start. */
  set: [];
  /** A run has begun: the way leads to the stand. */
  begin: [];
  state: [state: gState];
  /** Something is to be chosen; these are the ids, slot by slot. */
  deal: [ware: Ware, items: readonly number[]];
  /** Something was chosen, or is given by the level. */
  choose: [ware: Ware, id: number];
  /** The step is done as far as it must be: the player may go on. */
  ready: [];
  /** The player goes on from a step. */
  leave: [state: gState];
  /** She wears the look, and the way leads back to her. */
  finish: [];
}

const NOTHING = { modelId: -1, colorId: -1, patternId: -1, jewelryId: -1 };

/** A level from its target to its points, without a single screen: whoever shows it listens. */
export class Dressing extends Dispatcher<Events> {
  gameState = gState.START;
  /** What the player has chosen, by ids; -1 for nothing yet. */
  look = { ...NOTHING };
  /** What lies in the slots of the open panel. */
  chooseArr: readonly number[] = [];
  /** Where the player was before a level on trial. */
  originInfo = { level: 0, specialLevel: 0 };

  private readonly game = GameManager.getIns();
  /** The run is on its way to the next step; what is asked meanwhile comes too late. */
  private isMoving = false;
  private isReady = false;
  /** What has brought its point in this run. */
  private readonly earned = new Set<Ware>();
  /** Counts the steps: what was asked for in one must not come into another. */
  private step = 0;

  /** Sets up a level, by its number from 1 on; without one, the first that is not done. */
  gameInit(level?: number): void {
    const { game } = this;
    if (level) game.toLevel(level - 1);
    else game.getLevel();
    this.enter(gState.LOADING);
    game.levelInfo = { ...LevelData[game.level]! };
    this.beginAnew();
    if (!game.isTrail) this.originInfo = { level: game.realLevel, specialLevel: game.specialLevel };
    this.emit('set');
    this.enter(gState.START);
  }

  /** She stands there, and no run has begun. */
  get isAtHome(): boolean {
    return this.gameState === gState.START && !this.isMoving;
  }

  /** Starts the level that is set up. */
  gameStart(): void {
    if (!this.isAtHome) return;
    this.isMoving = true;
    this.emit('begin');
    timers.once(WAY_MS, this, this.reachStand);
  }

  /** Sets up a level and starts it at once. */
  skipToLevel(level: number): void {
    this.game.specialLevel = 0;
    this.gameInit(level);
    this.gameStart();
  }

  /** Starts a garment's custom level at once. */
  skipToSpecial(garment: number): void {
    this.game.specialLevel = garment;
    this.beginAnew();
    this.enter(gState.START);
    this.gameStart();
  }

  /** Begins anew. After a level on trial the player is back at his own. */
  restartGame2(): void {
    const { game, originInfo } = this;
    if (game.isTrail) game.specialLevel = originInfo.specialLevel;
    const level = game.isTrail ? originInfo.level : game.realLevel;
    game.isTrail = false;
    this.gameInit(level + 1);
  }

  /** An answer that counts once, and only while the run is in the step that it has now. */
  onlyNow(answer: () => unknown): () => boolean {
    const { step } = this;
    return answerOnce(() => this.step === step && !this.isMoving, answer);
  }

  /** Whether what lies in a slot must be paid for with a video. */
  needsVideo(slot: number): boolean {
    const ware = wareOf(this.gameState);
    return ware !== undefined && slot >= FREE_SLOTS && !owns(ware, this.chooseArr[slot]!);
  }

  /** Gives what lies in a slot to the player for good, and chooses it. */
  unlock(slot: number): void {
    const ware = wareOf(this.gameState);
    if (!ware) return;
    acquire(ware, this.chooseArr[slot]!);
    const isPaint = ware === 'color' || ware === 'pattern';
    if (isPaint && !this.game.specialLevel) this.earn(ware);
    this.choose(slot);
  }

  /** Chooses what lies in a slot. */
  choose(slot: number): void {
    const ware = wareOf(this.gameState);
    const id = this.chooseArr[slot];
    if (!ware || !id || this.isMoving || this.look[CHOICES[ware].id] === id) return;
    this.look[CHOICES[ware].id] = id;
    this.emit('choose', ware, id);
    this.beReady();
  }

  /** Enough is painted, or something is chosen. */
  beReady(): void {
    if (this.isReady || this.isMoving) return;
    this.isReady = true;
    this.emit('ready');
  }

  /** What paints with the chosen colour or pattern hangs beside the garment. */
  get hasTool(): boolean {
    return this.isReady && (this.gameState === gState.SPRAY_CHOOSE || this.gameState === gState.BRUSH_CHOOSE);
  }

  /** Goes on from the step that is done. */
  nextStep(): void {
    if (!this.isReady || this.isMoving) return;
    const { gameState, game } = this;
    this.emit('leave', gameState);
    const ware = wareOf(gameState);
    if (ware && this.isRight(ware)) this.earn(ware);
    switch (gameState) {
      case gState.CLOTH_CHOOSE:
        this.enter(gState.SPRAY_CHOOSE);
        this.moveOn(CHANGE_MS, 'color');
        break;
      case gState.SPRAY_CHOOSE:
        this.enter(gState.SPRAY);
        break;
      case gState.SPRAY:
        this.moveOn(TURN_MS, game.specialLevel || game.levelInfo.patternId ? 'pattern' : 'jewelry');
        break;
      case gState.BRUSH_CHOOSE:
        this.enter(gState.BRUSH);
        break;
      case gState.BRUSH:
        this.moveOn(TURN_MS, 'jewelry');
        break;
      default:
        game.wishes = this.wishes;
        if (game.isWon) keepWin();
        this.enter(gState.RESULT);
        timers.once(WEAR_MS, this, () => this.emit('finish'));
    }
  }

  /** Whether the level asks for such a thing, and the player has gone on without its point. */
  hasMissed(ware: Ware): boolean {
    return this.wishes.some((wish) => wish.ware === ware && !wish.isMet);
  }

  /** Whether the target shows what it is to be: never on a custom level. */
  asksFor(ware: Ware): boolean {
    const { specialLevel, levelInfo } = this.game;
    return !specialLevel && levelInfo[CHOICES[ware].id] > 0;
  }

  private get wishes(): Wish[] {
    return WARES.filter((ware) => this.asksFor(ware)).map((ware) => ({ ware, isMet: this.earned.has(ware) }));
  }

  private earn(ware: Ware): void {
    this.earned.add(ware);
    this.game.score++;
  }

  /** On a custom level whatever is chosen is right. */
  private isRight(ware: Ware): boolean {
    const { specialLevel, levelInfo } = this.game;
    const { id } = CHOICES[ware];
    return specialLevel > 0 || this.look[id] === levelInfo[id];
  }

  private reachStand(): void {
    const { specialLevel } = this.game;
    if (specialLevel) {
      this.look.modelId = specialLevel;
      this.emit('choose', 'special', specialLevel);
    }
    this.offer(specialLevel ? 'color' : 'special');
  }

  private moveOn(ms: number, ware: Ware): void {
    this.isMoving = true;
    timers.once(ms, this, this.offer, ware);
  }

  /** Deals a panel. What the level asks for lies in it, if it asks for anything. */
  private offer(ware: Ware): void {
    const { specialLevel, levelInfo, score } = this.game;
    const { state, count, id } = CHOICES[ware];
    // A level without a pattern gives that point to whoever has one already.
    if (ware === 'jewelry' && this.gameState === gState.SPRAY && score > 0) this.game.score++;
    const isFree = specialLevel > 0 || ware === 'jewelry';
    this.chooseArr = deal(count, isFree ? 1 : levelInfo[id]);
    this.enter(state);
    this.emit('deal', ware, this.chooseArr);
  }

  private enter(state: gState): void {
    this.gameState = state;
    this.step++;
    this.isMoving = false;
    this.isReady = false;
    this.emit('state', state);
  }

  private beginAnew(): void {
    timers.clearAll(this);
    Object.assign(this.game, { score: 0, mystery: null });
    this.earned.clear();
    this.look = { ...NOTHING };
    this.chooseArr = [];
  }
}
