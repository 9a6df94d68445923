import { Box3, MathUtils, type Mesh, Object3D, Plane, Vector3 } from 'three';
import { Dispatcher } from '../../../engine/Dispatcher.ts';
import { loader } from '../../../engine/load/loader.ts';
import { childNamed } from '../../../engine/script/find.ts';
import { addScript, setActive } from '../../../engine/script/life.ts';
import { TICK } from '../../../engine/time/Clock.ts';
import { tweens } from '../../../engine/time/Tweens.ts';
import { Coverage } from '../../../engine/world/paint/Coverage.ts';
import { PaintedPicture } from '../../../engine/world/paint/PaintedPicture.ts';
import { pixelsOf } from '../../../engine/world/paint/pixels.ts';
import { sweepDisc, sweepSquare, type Way } from '../../../engine/world/paint/sweep.ts';
import { touchSurface } from '../../../engine/world/paint/touchSurface.ts';
import { textureOf } from '../../../engine/world/textures.ts';
import { turn } from '../../../engine/world/turns.ts';
import { stageRay } from '../../../engine/world/view.ts';
import type { Bench, BenchEvents, BenchPlace } from '../room/Bench.ts';
import { dress } from '../room/dress.ts';
import { partOf } from '../room/parts.ts';
import { ModelData } from '../tables/ModelData.ts';
import { Brush } from './Brush.ts';
import { Guide } from './Guide.ts';
import { rollPixel, sprayPixel } from './mix.ts';
import {
  CLOTH_Z,
  COMES,
  ENOUGH,
  FOLLOWS,
  GAP,
  IN_FRONT,
  LEAN,
  LOOKS_EVERY,
  REACH,
  READY,
  ROLLS_DEGREES,
  ROOM,
  type ToolName,
  TURN,
  TURNS_BACK_MS,
} from './rules.ts';
import { type Place, Sheet } from './Sheet.ts';
import { Spray } from './Spray.ts';
import type { Tool } from './Tool.ts';

const { clamp, degToRad, euclideanModulo, radToDeg } = MathUtils;

/** How far before a tool its ray begins, and the depth of the world at which it ends. */
const RAY = { before: 0.2, to: 0 };

const FRONT = new Plane(new Vector3(0, 0, 1), -CLOTH_Z);

/** No garment comes nearer to the player than this depth of the world. */
const NEAREST = 1;
/** Where it is looked for cloth at one height, beside the axis in the world: between and outside all straps. */
const LOOKS_AT = [-0.08, -0.04, 0, 0.04, 0.08];

/** The place where a garment is painted: first sprayed with one colour, then rolled over with a pattern. */
export class Workbench extends Dispatcher<BenchEvents> implements Bench {
  private readonly spray: Spray;
  private readonly brush: Brush;
  /** What the garment on the stand wears, and what it is to become. */
  private readonly current = new PaintedPicture();
  private goal = new Uint8Array();
  /** The finished picture; another is kept for the garment that the customer still wears. */
  private look = new PaintedPicture();
  private other = new PaintedPicture();
  private readonly coverage = new Coverage();
  private readonly guide = new Guide(this.coverage, {
    turnTo: (direction) => this.turnTo(-direction),
    hasCloth: (height) => this.hasCloth(height),
    show: (height, direction = 0) =>
      this.emit('bare', height, CLOTH_Z * Math.sin(degToRad(direction + this.yaw))),
  });

  clothEnds: Bench['clothEnds'] = [0, 0];
  private tool: ToolName = 'spray';
  /** The garment on the stand, and what tools feel of it: a sheet without folds or gaps, where it has one. */
  private cloth: Mesh | null = null;
  private surface: Mesh | null = null;
  private sheet = new Sheet(ModelData[0]!);
  private isHeld = false;
  private finger = { x: 0, y: 0 };
  /** Where the finger wants the tool, in the world; null beside the garment. */
  private aim: Vector3 | null = null;
  /** Moves of the finger while painting. */
  private completeCount = 0;
  /** How far the stand is turned, in degrees. */
  private yaw = 0;
  /** Which way it turns: 1 or -1. */
  private way = 1;
  /** How far it has still to turn that way until the barest side is in front. */
  private toBare = 0;
  /** Where the tool touched the garment in the last tick. */
  private last: Place | undefined;
  /** Degrees that the drum has still to turn. */
  private drumSpeed = 0;

  constructor(private readonly place: BenchPlace) {
    super();
    this.spray = this.bring(Spray);
    this.brush = this.bring(Brush);
  }

  private bring<Kind extends Tool>(kind: new () => Kind): Kind {
    const node = new Object3D();
    this.place.world.add(node);
    const tool = addScript(node, kind);
    setActive(node, false);
    return tool;
  }

  putAway(): void {
    for (const tool of [this.spray, this.brush]) {
      setActive(tool.owner, false);
      tool.putAway();
    }
  }

  begin(cloth: Object3D, modelId: number): void {
    this.putAway();
    this.yaw = 0;
    this.last = undefined;
    this.sheet = new Sheet(ModelData[modelId - 1]!);
    this.cloth = partOf(cloth, 'yifu') as Mesh;
    this.surface = (childNamed(cloth, 'touch') as Mesh | undefined) ?? this.cloth;
    this.current.cover(skin('colour_0'));
    dress(this.cloth, this.current.texture);
  }

  colorCloth(id: number): void {
    const pixels = skin(`colour_${id}`);
    this.goal = pixels.slice();
    this.look.cover(pixels);
    this.take('spray');
    this.spray.setTexture(textureOf(picture(`colour_${id}`)), pixels);
  }

  brushCloth(id: number): void {
    const pattern = skin(`huawen_${id}`);
    this.goal = this.current.pixels.slice();
    for (let at = 0; at < pattern.length; at += 4)
      if (pattern[at + 3] !== 0) this.goal.set(pattern.subarray(at, at + 4), at);
    this.look.cover(this.goal);
    this.take('brush');
    this.brush.setTexture(this.look.texture);
  }

  private take(tool: ToolName): void {
    this.tool = tool;
    this.coverage.clear();
    this.guide.begin();
    this.toBare = 0;
    this.clothEnds = this.sheet.clothEnds((height) => this.hasCloth(height));
    setActive(this[tool].owner, true);
    // It comes to hand at rest.
    this.spray.playParticle(false);
    this[tool].comeNear(this.sheet.middle);
  }

  touched(x: number, y: number): boolean {
    const { camera } = this.place.world;
    const point = this.pointAt(x, y);
    const tool = new Box3().setFromObject(this[this.tool].owner, true);
    return Boolean(
      (point && this.sheet.hangsAt(point)) || (camera && stageRay(camera, x, y).intersectsBox(tool)),
    );
  }

  press(x: number, y: number): void {
    this.isHeld = true;
    this.finger = { x, y };
    this.last = undefined;
    this.aim = this.aimAt(x, y);
    this.lean(LEAN.degrees);
    if (this.tool === 'brush') this.brush.playAni('stand');
    this.emit('works', this.tool);
  }

  move(x: number, y: number, touches: number): void {
    if (touches > 1) return;
    if (!this.isHeld) this.press(x, y);
    const [dx, dy] = [x - this.finger.x, y - this.finger.y];
    this.finger = { x, y };
    this.carry(dx * FOLLOWS, -dy * FOLLOWS);
    this.aim = this.aimAt(x, y);
    this.drumSpeed = dy * ROLLS_DEGREES;
    if (++this.completeCount % LOOKS_EVERY === 0) this.onCompleteCheck();
  }

  private carry(x: number, y: number): void {
    const { position } = this[this.tool].owner;
    position.x = clamp(position.x + x, -ROOM.aside, ROOM.aside);
    position.y = clamp(position.y + y, ROOM.low, ROOM.high);
  }

  /** Further aside a finger takes up the tool that waits there, also before a wide garment. */
  private pointAt(x: number, y: number): Vector3 | null {
    const { camera } = this.place.world;
    const point = camera && stageRay(camera, x, y).intersectPlane(FRONT, new Vector3());
    return point && Math.abs(point.x) < READY.x ? point : null;
  }

  /** Whoever rubs beyond the upper or the lower end of the cloth means that end. */
  private aimAt(x: number, y: number): Vector3 | null {
    const point = this.pointAt(x, y);
    const [upper, lower] = this.clothEnds;
    point?.setY(clamp(point.y, lower, upper));
    return point && this.sheet.hangsAt(point) ? point : null;
  }

  /**
   * A tool goes as far as the finger does, from wherever it was left. On the garment it also comes to the finger: so
   * players paint what they touch, however often they begin anew.
   */
  private comeTo(aim: Vector3, tip: Object3D): void {
    const { x, y } = this.seenAt(tip);
    this.carry((aim.x - x) * COMES, (aim.y - y) * COMES);
  }

  /** Where players see a tool's tip on the cloth, which is further away: there it paints. Its depth stays. */
  private seenAt(tip: Object3D): Vector3 {
    const at = tip.getWorldPosition(new Vector3());
    const { camera } = this.place.world;
    if (!camera) return at;
    const eye = camera.getWorldPosition(new Vector3());
    const further = (eye.z - CLOTH_Z) / (eye.z - at.z);
    return at.set(eye.x + (at.x - eye.x) * further, eye.y + (at.y - eye.y) * further, at.z);
  }

  release(): void {
    if (!this.isHeld) return;
    this.isHeld = false;
    this.lean(0);
    this.spray.playParticle(false);
    if (this.tool === 'brush') this.brush.playAni('shake');
    this.emit('works', null);
    // Whoever dabs or holds the tool still moves too little to be told before.
    this.onCompleteCheck();
  }

  private lean(degrees: number): void {
    const { rotation } = this[this.tool].owner;
    const angle = degToRad(degrees);
    tweens.to(rotation, this.tool === 'spray' ? { z: angle } : { y: angle, z: angle }, LEAN.ms);
  }

  updateGame(): void {
    if (this.tool === 'spray') this.spray.playParticle(this.isHeld);
    if (this.isHeld || this.coverage.done) this.guide.follow(this.sheet, -this.yaw);
    if (!this.isHeld) return;
    const tip = this.tool === 'spray' ? this.spray.paint : this.brush.drum;
    if (this.aim) this.comeTo(this.aim, tip);
    const point = this.seenAt(tip);
    this.turnUnder(point.x);
    this.onCollideCheck(point);
  }

  /**
   * From now on it turns one way, the shorter one, until it stands so. If it does already, it goes once round: whoever
   * is stuck there may have left out another side, too.
   */
  private turnTo(yaw: number): void {
    if (this.toBare > 0) return;
    const ahead = euclideanModulo(this.way * (yaw - this.yaw), 360);
    if (ahead > 180) this.way *= -1;
    const toGo = Math.min(ahead, 360 - ahead);
    this.toBare = toGo < IN_FRONT ? 360 : toGo;
  }

  /** Whether most of what the player sees of the garment at this height is cloth. */
  private hasCloth(height: number): boolean {
    const { cloth } = this;
    if (!cloth) return false;
    const meets = (x: number) =>
      touchSurface(cloth, new Vector3(x, height, NEAREST), new Vector3(x, height, RAY.to));
    return LOOKS_AT.filter(meets).length > LOOKS_AT.length / 2;
  }

  /**
   * Turns the garment away under the tool, so that all sides come by. Under a tool that wanders about the axis it
   * would only turn to and fro: once the player is stuck, it goes one way until the barest side has come.
   */
  private turnUnder(x: number): void {
    const { least, most, fullAt, for: ms } = TURN;
    const speed = Math.min(Math.max((Math.abs(x) / fullAt) * most, least), most) * (TICK / ms);
    if (this.toBare > 0) this.toBare -= speed;
    else this.way = x < 0 ? 1 : -1;
    this.yaw = (this.yaw + this.way * speed) % 360;
    this.showTurn();
  }

  private showTurn(): void {
    turn(this.place.hanger, 0, this.yaw, 0);
  }

  private onCollideCheck({ x, y, z }: Vector3): void {
    const touch =
      this.surface &&
      touchSurface(this.surface, new Vector3(x, y, z + RAY.before), new Vector3(x, y, RAY.to));
    const before = this.last;
    this.last = undefined;
    // Straight up or down there is no direction.
    if (!touch || Math.hypot(touch.normal.x, touch.normal.z) < 1e-6) return;
    const { normal, point } = touch;
    const angle = normal.z === 0 ? 90 * Math.sign(normal.x) : radToDeg(Math.atan(normal.x / normal.z));
    const at = this.sheet.placeOf(point.y, angle - this.yaw);
    if (!at) return;
    this.last = at;
    const reach = REACH[this.tool];
    for (const way of this.waysTo(at, before ?? at, reach)) this.paintAlong(way, reach);
    if (this.tool === 'brush') this.roll();
  }

  private waysTo(at: Place, before: Place, reach: number): Way[] {
    const { sheet, guide } = this;
    if (guide.breadth > 0) return sheet.broadWay(before, at, guide.breadth);
    return sheet.distance(before, at) > reach * GAP ? sheet.way(before, at) : sheet.stay(at);
  }

  private paintAlong(way: Way, reach: number): void {
    const work = { pixels: this.current.pixels, goal: this.goal, coverage: this.coverage };
    const { area } = this.sheet;
    const painted =
      this.tool === 'spray'
        ? sweepDisc(way, reach, area, (pixel, distance2) => sprayPixel(work, pixel, distance2))
        : sweepSquare(way, reach, area, (pixel) => rollPixel(work, pixel));
    this.current.touch(painted);
  }

  private roll(): void {
    this.brush.drum.rotation.x += degToRad(this.drumSpeed);
    this.drumSpeed = 0;
  }

  /** Looks how much is covered. */
  private onCompleteCheck(): void {
    const share = this.coverage.done / this.sheet.pixels;
    if (this.tool === 'brush') this.emit('progress', share / ENOUGH);
    if (share > ENOUGH) this.emit('covered');
  }

  onSPRAYComplete(): Promise<void> {
    this.current.cover(this.goal);
    return this.turnBack();
  }

  onBRUSHComplete(): Promise<void> {
    this.current.cover(this.look.pixels);
    return this.turnBack();
  }

  /** Puts the tool down and turns the front to the player. */
  private turnBack(): Promise<void> {
    this.release();
    if (this.yaw > 180) this.yaw -= 360;
    if (this.yaw < -180) this.yaw += 360;
    const stand = { yaw: this.yaw };
    return new Promise((resolve) => {
      const done = () => {
        this.yaw = 0;
        setActive(this[this.tool].owner, false);
        resolve();
      };
      const step = () => {
        this.yaw = stand.yaw;
        this.showTurn();
      };
      tweens.to(stand, { yaw: 0 }, TURNS_BACK_MS, { step, done });
    });
  }

  takeLook(): PaintedPicture['texture'] {
    const { look } = this;
    [this.look, this.other] = [this.other, look];
    return look.texture;
  }
}

const picture = (name: string) => loader.get<Parameters<typeof pixelsOf>[0]>(`res/skin/${name}.png`)!;
const skin = (name: string) => pixelsOf(picture(name));
