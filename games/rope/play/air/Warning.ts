import { Mesh, type Object3D, Vector3 } from 'three';
import { addScript, setActive } from '../../../../engine/script/life.ts';
import { EngineUtils } from '../../tool/EngineUtils.ts';
import { FaceCamera } from '../effect/FaceCamera.ts';
import { ExpCircleMaterial } from './ExpCircleMaterial.ts';

const RED = new Vector3(1, 0, 0);

/** The mark over somebody who is about to shoot. It fills until the shot goes. */
export class Warning {
  isOn = false;
  /** Seconds since it began. */
  private time = 0;
  private readonly material = new ExpCircleMaterial();

  /** `mark` is the node of the mark; without one nothing is seen, and the shot comes all the same. */
  constructor(
    private readonly mark: Object3D | undefined,
    private readonly seconds: number,
  ) {
    if (!mark) return;
    this.material.Color = RED;
    mark.traverse((node) => {
      if (node instanceof Mesh && node.name !== 'rim') node.material = this.material;
    });
    addScript(mark, FaceCamera);
    setActive(mark, false);
  }

  /** One that fills already goes on. */
  start(): void {
    if (this.isOn) return;
    this.isOn = true;
    this.paint(0);
    this.show(true);
  }

  stop(): void {
    this.isOn = false;
    this.time = 0;
    this.show(false);
  }

  /** True when it is full, which ends it. */
  fill(): boolean {
    if (!this.isOn) return false;
    this.time += EngineUtils.deltaTimeSec;
    this.paint(this.time / this.seconds);
    if (this.time < this.seconds) return false;
    this.stop();
    return true;
  }

  private paint(share: number): void {
    if (this.mark) this.material.Value = share;
    else console.log('没有shader材质');
  }

  private show(on: boolean): void {
    if (this.mark) setActive(this.mark, on);
    else console.log('没有ExclamatoryMark物体');
  }
}
