import { MathUtils, type Object3D } from 'three';
import { loader } from '../../../engine/load/loader.ts';
import { getScript, setActive } from '../../../engine/script/life.ts';
import { Script } from '../../../engine/script/Script.ts';
import { tweens } from '../../../engine/time/Tweens.ts';
import { turn } from '../../../engine/world/turns.ts';
import { CameraController } from '../camera/CameraController.ts';
import { FIRST_VIEW, FOLLOWS } from '../camera/views.ts';
import { DAILY, type LevelKind, LevelState } from '../race/LevelState.ts';
import { ObjectPool } from '../race/ObjectPool.ts';
import { race } from '../race/Race.ts';
import { lineUp } from '../runner/lineUp.ts';
import { risesWithCourse } from '../runner/places.ts';
import { onLoadShiyong } from '../save/chooseTryOut.ts';
import { Global } from '../save/Global.ts';
import { GameData } from '../tables/GameData.ts';
import { SkinType } from '../tables/kinds.ts';
import type { LevelData } from '../tables/rows.ts';
import { Vector3 } from '../tool/Vector3.ts';
import { paletteOf, showPalette } from './palettes.ts';
import { bringLate, RISE_DEPTH, rise } from './rise.ts';
import { type Course, classicCourses, courseAt, courseOf, rowOf } from './rows.ts';
import { Stage } from './Stage.ts';
import { prefetchShores } from './shores.ts';
import { bringSoon, prefetchPieces, takePieces } from './templates.ts';

/** Pieces of every course, beside those of its row. */
const PIECE = /^(Stage|End|Start|Airwall)/;
/** Shares of the way after which the late pieces come into view. */
const SHOW_THIRD_LAST = 0.05;
const SHOW_SECOND_LAST = 0.4;
/** They also come for a rival who is so near. */
const TAKE_OFF = 10;

/** Builds courses and lets them rise out of the sea. */
export class LevelController extends Script<Object3D> {
  static instance: LevelController;
  /** Pledged. */
  static get MaxLevel(): number {
    return classicCourses();
  }

  /** Pledged. */
  readonly m_LevelAniY = RISE_DEPTH;
  AiDataId = 'AI1';
  EndStage: Stage | undefined;
  EndPos = new Vector3();

  /** Counts the courses that were asked for: only the newest is built. */
  private asked = 0;
  /** The row of the course that stands. The next race is held on it, too, when the next course doesn't come. */
  private row: LevelData | undefined;

  get mlevelType(): LevelKind {
    return race.kind;
  }
  set mlevelType(kind: LevelKind) {
    race.kind = kind;
  }
  get playerRanking(): number {
    return race.place;
  }
  set playerRanking(place: number) {
    race.place = place;
  }

  override onAwake(): void {
    LevelController.instance = this;
    onLoadShiyong();
  }

  /** Builds a classic course (type 0, `level` from 0) or a daily one (type 1, 100 to 111). */
  newloadLevel(level: number, levelType: LevelKind): void {
    race.kind = levelType;
    const asked = ++this.asked;
    // The race before ends here, also while pieces are still on their way.
    race.state = LevelState.Waiting;
    for (const runner of Global.runners) runner.callOff();
    const row = GameData.LevelDataList[rowOf(level, levelType)]!;
    const { pieces } = courseOf(row);
    const missing = takePieces(pieces);
    if (missing.length === 0) {
      this.loadLevel(row);
      return;
    }
    // Only the first course of a visit can't be done without.
    const come = this.row ? bringSoon(missing) : loader.need(missing);
    come.then(() => {
      const isWhole = takePieces(pieces).length === 0;
      if (asked === this.asked) this.loadLevel(isWhole ? row : this.row!);
    });
  }

  /** Builds the course of a row of the table, whose pieces have come. */
  loadLevel(row: LevelData): void {
    this.row = row;
    const course = courseOf(row);
    race.place = 1;
    race.way = 0;
    this.clear();
    this.AiDataId = course.rivals;
    this.instantiateObj('Airwall');
    const start = getScript(this.instantiateObj('Start', new Vector3()), Stage)!;
    start.initPos();
    Global.EnemyPosList.push(...start.EnemyPosList);
    course.pieces.forEach((piece, index) => {
      this.place(piece, index, course);
    });
    this.EndPos = course.places.at(-1)!;
    this.EndStage = getScript(this.instantiateObj('End', this.EndPos), Stage);
    lineUp();
    this.PlayerAni();
    race.emit('built');
    this.nextloadLevel();
    this.newloadSpecialLevel();
    this.InitLevelStageAni();
  }

  /** Lets the course and the rivals on it rise into place; then the race may start. */
  PlayerAni(): void {
    CameraController.instance.begin();
    CameraController.instance.SetCameraAngle(FIRST_VIEW.back, FIRST_VIEW.up, 0, FOLLOWS);
    Global.player._Zoffset = FIRST_VIEW.ahead;
    const ahead = new Vector3(0, 0, FIRST_VIEW.ahead);
    Global.player.offesetPos = Vector3.of(Global.player.owner.position).add(ahead);
    const { asked } = this;
    const risen = () => {
      // Another course may be on its way already.
      if (race.isOn || asked !== this.asked) return;
      race.state = LevelState.WaitPlay;
      CameraController.instance.show('faces');
    };
    for (const piece of Global.stageArray) rise(piece.owner, piece.pos.y, risen);
    for (const rival of Global.playerEnemyList.filter(risesWithCourse)) rise(rival.owner, rival.m_pos.y);
  }

  /** Brings the pieces of the next classic course, and the shore along which it leads. */
  nextloadLevel(): void {
    prefetchPieces(courseAt((Global.level + 1) % classicCourses()).pieces);
    prefetchShores(Global.level);
  }

  /** Brings the pieces of today's daily course. */
  newloadSpecialLevel(): void {
    prefetchPieces(courseAt(rowOf(Global.specialLevel, DAILY)).pieces);
  }

  InitLevelStageAni(): void {
    this.InitFogColor(paletteOf(race.kind, Global.specialLevel));
  }

  InitFogColor(index: number): void {
    showPalette(index);
  }

  /** Brings the pieces before the last into view while the race is on. */
  showLatePieces(): void {
    race.way = MathUtils.clamp(Global.player.owner.position.z / this.EndPos.z, 0, 1);
    const first = Math.max(...Global.runners.map(({ owner }) => owner.position.z));
    const show = (piece: Stage | undefined, from: number) => {
      if (piece && (race.way > from || first > piece.pos.z - TAKE_OFF)) bringLate(piece);
    };
    show(Global.stageArray.at(-3), SHOW_THIRD_LAST);
    show(Global.stageArray.at(-2), SHOW_SECOND_LAST);
  }

  throwConfetti(): void {
    const confetti = this.EndStage?.EndPassParticle;
    if (!confetti) return;
    setActive(confetti, false);
    setActive(confetti, true);
  }

  /** The body that a number means. Pledged. */
  isSkinType(skinType: number): SkinType {
    return skinType in SkinType ? skinType : SkinType.Man;
  }

  /** Takes a piece and puts it into the scene; without a place it keeps its own. */
  instantiateObj(name: string, at?: Vector3): Object3D {
    const key = name.startsWith('Stage') ? (GameData.RoadDataDic.get(name)?.RoadRes ?? name) : name;
    const node = ObjectPool.getPool(key);
    if (at) node.position.copy(at);
    Global.sceneRoot.add(node);
    return node;
  }

  /** Returns the course before to the pool. */
  private clear(): void {
    for (const node of [...Global.sceneRoot.children]) {
      if (!PIECE.test(node.name)) continue;
      tweens.stop(node.position);
      ObjectPool.setPool(node.name, node);
    }
    for (const rival of Global.playerEnemyList) tweens.stop(rival.owner.position);
    Global.stageArray = [];
    Global.EnemyPosList = [];
  }

  private place(name: string, index: number, { pieces, places, cameraSpeeds }: Course): void {
    const at = places[index]!;
    const node = this.instantiateObj(name, at);
    const piece = getScript(node, Stage)!;
    const fromEnd = pieces.length - index;
    turn(node, 0, 0, 0);
    piece.initPos();
    if (piece.m_EndMoBu) setActive(piece.m_EndMoBu, fromEnd === 1);
    if (index === 2 && piece.EnemyAutoPosList.length === 0) console.warn('警告。没有发现第3个stage的AI点');
    piece.CameraSpeed = cameraSpeeds[index] ?? 1;
    Global.stageArray.push(piece);
    Global.EnemyPosList.push(...piece.EnemyPosList);
    node.position.y = at.y - RISE_DEPTH;
    // The pieces before the last come into view during the race.
    if (fromEnd === 2 || fromEnd === 3) setActive(node, false);
  }
}
