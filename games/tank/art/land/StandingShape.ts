import { type EndOptions, Shape } from '../../../../tools/art/shape/Shape.ts';

/** A shape that remembers its solids: each throws a shadow on the ground. */
export class StandingShape extends Shape {
  /** First point of each solid, and the one behind its last. */
  readonly solids: [from: number, to: number][] = [];
  private begun = 0;

  override begin(): void {
    super.begin();
    this.begun = this.points;
  }

  override end(options?: EndOptions): this {
    super.end(options);
    this.solids.push([this.begun, this.points]);
    return this;
  }
}
