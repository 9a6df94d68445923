import type { PointData } from 'pixi.js';
import { type Object3D, type PerspectiveCamera, Vector3 } from 'three';
import { getScript } from '../../../engine/script/life.ts';
import { stage } from '../../../engine/stage/stage.ts';
import { Animator } from '../../../engine/world/Animator.ts';
import { toStagePoint } from '../../../engine/world/view.ts';
import type { World } from '../../../engine/world/World.ts';
import { CLOTH_Z } from '../paint/rules.ts';
import type { Ware } from '../save/wares.ts';
import type { Bench, BenchPlace } from './Bench.ts';
import { CameraMan } from './CameraMan.ts';
import { playCelebrate, playParticle } from './effects.ts';
import { Figure } from './Figure.ts';
import { fitLens } from './lens.ts';
import { PersonAniManager } from './PersonAniManager.ts';
import { Poser } from './Poser.ts';
import { partOf } from './parts.ts';
import { ScreenshotManager } from './ScreenshotManager.ts';
import { Stand } from './Stand.ts';
import { castShadows } from './shadows.ts';
import { HOME } from './views.ts';

/** The room: the customer on one side, and the stand with the tools on the other. */
export class Room {
  /** Sets up the place where garments are painted. Whoever starts the game says how. */
  static makeBench: (place: BenchPlace) => Bench;

  readonly camera: CameraMan;
  readonly figure: Figure;
  readonly poser: Poser;
  readonly stand: Stand;
  readonly bench: Bench;
  /** What rains on a success; pinyin for ribbons. */
  readonly caidai: Object3D;

  constructor(readonly world: World) {
    const [camera, mm] = [partOf(world, 'Main Camera 1') as PerspectiveCamera, partOf(world, 'MM2')];
    // Photos are taken from where the file has put the camera.
    ScreenshotManager.getIns().init(world, camera.clone());
    PersonAniManager.getIns().init(getScript(mm, Animator));
    world.camera = camera;
    const fitCamera = () => fitLens(camera, stage.height);
    stage.events.on('resize', camera, fitCamera);
    fitCamera();
    castShadows(world);
    this.camera = new CameraMan(camera, HOME);
    this.figure = new Figure(mm);
    this.poser = new Poser(this.figure);
    this.stand = new Stand(partOf(world, 'yijia'));
    this.bench = Room.makeBench({ world, hanger: this.stand.yijia });
    this.caidai = partOf(world, 'caidai');
    playCelebrate(this.caidai, false);
  }

  /** Clears the stand and its tools, and looks at the customer, who wears no jewellery yet. */
  reset(): void {
    this.bench.release();
    this.bench.putAway();
    this.stand.clear();
    this.figure.jewelryCloth(0);
    playCelebrate(this.caidai, false);
    this.camera.cutTo(HOME);
    this.figure.show('calm');
  }

  /** Where on the stage a height of the stand is seen, from the top down. */
  stageY(height: number): number {
    const point = this.stand.yijia.getWorldPosition(new Vector3()).setY(height);
    return this.camera.shareAbove(point) * stage.height;
  }

  /** Where on the stage a place on the front of the garment is seen, which hangs so far to the right of its axis. */
  onCloth(height: number, aside: number): PointData {
    return toStagePoint(this.world.camera!, new Vector3(aside, height, CLOTH_Z));
  }

  /** Where on the stage the cloth on the stand begins and ends, from the top down. */
  clothEnds(): [upper: number, lower: number] {
    const [upper, lower] = this.bench.clothEnds;
    return [this.stageY(upper), this.stageY(lower)];
  }

  /** Puts on what was chosen: garments, colours and patterns at the stand, jewellery on her. */
  take(ware: Ware, id: number): void {
    if (ware === 'special') this.bench.begin(this.stand.dressCloth(id), id);
    else if (ware === 'color') this.bench.colorCloth(id);
    else if (ware === 'pattern') this.bench.brushCloth(id);
    else this.figure.jewelryCloth(id);
    if (ware === 'special' || ware === 'jewelry') playParticle(this.world);
  }
}
