/** Closer than this (squared) two places count as one. */
const SAME = 0.1;

/**
 * A direction or place with the game's own arithmetic. Whoever works with nodes takes the 3D library's.
 * Operations change the vector they are called on; the static ones answer a new one. What is not a number
 * becomes 0 when a vector is made. Pledged.
 */
export class Vector3 {
  x: number;
  y: number;
  z: number;

  constructor(x?: number, y?: number, z?: number) {
    this.x = x || 0;
    this.y = y || 0;
    this.z = z || 0;
  }

  static get one(): Vector3 {
    return new Vector3(1, 1, 1);
  }
  static get zero(): Vector3 {
    return new Vector3();
  }
  static get up(): Vector3 {
    return new Vector3(0, 1, 0);
  }
  static get down(): Vector3 {
    return new Vector3(0, -1, 0);
  }
  static get left(): Vector3 {
    return new Vector3(-1, 0, 0);
  }
  static get right(): Vector3 {
    return new Vector3(1, 0, 0);
  }
  static get forward(): Vector3 {
    return new Vector3(0, 0, -1);
  }
  static get back(): Vector3 {
    return new Vector3(0, 0, 1);
  }

  get SqrMagnitude(): number {
    return Vector3.Dot(this, this);
  }
  get magnitude(): number {
    return Math.sqrt(this.SqrMagnitude);
  }
  get normalized(): Vector3 {
    const unit = this.clone();
    Vector3.Normalize(unit);
    return unit;
  }

  Multiply(s: number): this {
    return this.setValue(this.x * s, this.y * s, this.z * s);
  }
  Divide(s: number): this {
    return this.setValue(this.x / s, this.y / s, this.z / s);
  }
  Add({ x, y, z }: Vector3): this {
    return this.setValue(this.x + x, this.y + y, this.z + z);
  }
  Subtract({ x, y, z }: Vector3): this {
    return this.setValue(this.x - x, this.y - y, this.z - z);
  }

  setValue(x: number, y: number, z: number): this {
    this.x = x;
    this.y = y;
    this.z = z;
    return this;
  }
  Copy({ x, y, z }: Vector3): void {
    this.setValue(x, y, z);
  }
  cloneTo(target: Vector3): void {
    target.Copy(this);
  }
  clone(): Vector3 {
    return new Vector3(this.x, this.y, this.z);
  }
  toDefault(): void {
    this.setValue(0, 0, 0);
  }

  /** Whether both are about the same place. */
  Equal(other?: Vector3): boolean {
    return other ? Vector3.SqrDistance(this, other) < SAME : false;
  }
  ToString(): string {
    return `Vector3:(${this.x},${this.y},${this.z})`;
  }

  fromArray(): never {
    throw new Error('Not Implement');
  }
  get forNativeElement(): never {
    throw new Error('forNativeElement方法未实现!');
  }

  static Add(a: Vector3, b: Vector3): Vector3 {
    return Vector3.Copy(a).Add(b);
  }
  static Subtract(a: Vector3, b: Vector3): Vector3 {
    return new Vector3(a.x - b.x, a.y - b.y, a.z - b.z);
  }
  static Multiply(a: Vector3, s: number): Vector3 {
    return new Vector3(a.x * s, a.y * s, a.z * s);
  }
  static Divide(a: Vector3, s: number): Vector3 {
    return new Vector3(a.x / s, a.y / s, a.z / s);
  }
  static Copy({ x, y, z }: Vector3): Vector3 {
    return new Vector3().setValue(x, y, z);
  }
  static Scale(a: Vector3, b: Vector3): Vector3 {
    return new Vector3(a.x * b.x, a.y * b.y, a.z * b.z);
  }
  static Max(a: Vector3, b: Vector3): Vector3 {
    return new Vector3(Math.max(a.x, b.x), Math.max(a.y, b.y), Math.max(a.z, b.z));
  }
  static Min(a: Vector3, b: Vector3): Vector3 {
    return new Vector3(Math.min(a.x, b.x), Math.min(a.y, b.y), Math.min(a.z, b.z));
  }

  static Dot(a: Vector3, b: Vector3): number {
    return a.x * b.x + a.y * b.y + a.z * b.z;
  }
  static Cross(a: Vector3, b: Vector3): Vector3 {
    return new Vector3(a.y * b.z - b.y * a.z, a.z * b.x - a.x * b.z, a.x * b.y - b.x * a.y);
  }
  static Distance(a: Vector3, b: Vector3): number {
    return Math.sqrt(Vector3.SqrDistance(a, b));
  }
  static SqrDistance(a: Vector3, b: Vector3): number {
    return (a.x - b.x) ** 2 + (a.y - b.y) ** 2 + (a.z - b.z) ** 2;
  }

  /** The part of `v` that lies along `n`. */
  static Project(v: Vector3, n: Vector3): Vector3 {
    return Vector3.Multiply(n, Vector3.Dot(v, n) / n.magnitude / n.magnitude);
  }
  /** The part of `v` that lies across `n`. */
  static ProjectOnPlane(v: Vector3, n: Vector3): Vector3 {
    return Vector3.Project(v, Vector3.Cross(Vector3.Cross(n, v), n));
  }

  /** In degrees, from 0 to 180. */
  static Angle(a: Vector3, b: Vector3): number {
    if (a.SqrMagnitude === 0 || b.SqrMagnitude === 0) throw new Error('无法求零向量的夹角!');
    const cosine = Vector3.Dot(a, b) / a.magnitude / b.magnitude;
    // Rounding may carry it past the ends.
    return (Math.acos(Math.min(Math.max(cosine, -1), 1)) * 180) / Math.PI;
  }
  /** The angle as seen along the axis; negative when `b` lies counter-clockwise from `a`. */
  static SignedAngle(a: Vector3, b: Vector3, axis: Vector3): number {
    const [p, q] = [Vector3.ProjectOnPlane(a, axis), Vector3.ProjectOnPlane(b, axis)];
    const angle = Vector3.Angle(p, q);
    return Vector3.Dot(Vector3.Cross(p, q), axis) > 0 ? -angle : angle;
  }

  static ClampMagnitude(v: Vector3, max: number): Vector3 {
    return v.magnitude <= max ? Vector3.Copy(v) : Vector3.Multiply(v, max / v.magnitude);
  }
  static Lerp(a: Vector3, b: Vector3, t: number): Vector3 {
    if (t <= 0) return Vector3.Copy(a);
    return t >= 1 ? Vector3.Copy(b) : Vector3.LerpUnclamped(a, b, t);
  }
  static LerpUnclamped(a: Vector3, b: Vector3, t: number): Vector3 {
    return new Vector3((b.x - a.x) * t + a.x, (b.y - a.y) * t + a.y, (b.z - a.z) * t + a.z);
  }
  /** Makes the vector itself one long. */
  static Normalize(v: Vector3): void {
    if (v.magnitude !== 0) v.Divide(v.magnitude);
  }
  MoveTowards(current: Vector3, target: Vector3, maxDistanceDelta: number): Vector3 {
    const way = Vector3.Subtract(target, current);
    if (way.magnitude <= maxDistanceDelta) return Vector3.Copy(target);
    return Vector3.Add(current, Vector3.ClampMagnitude(way, maxDistanceDelta));
  }
  static Reflect(dir: Vector3, normal: Vector3): Vector3 {
    return Vector3.Subtract(dir, Vector3.Multiply(normal, 2 * Vector3.Dot(dir, normal)));
  }
}
