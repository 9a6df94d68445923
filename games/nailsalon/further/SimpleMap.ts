/** Values by texts, in a plain object that can be kept as JSON. Pledged. */
export class SimpleMap<Value> {
  items: Record<string, Value> = {};

  has(key: string): boolean {
    return Object.hasOwn(this.items, key);
  }
  get(key: string): Value | undefined {
    return this.has(key) ? this.items[key] : undefined;
  }
  set(key: string, value: Value): void {
    this.items[key] = value;
  }
  /** Always answers `false`: whoever wants to know whether it was there asks before. */
  delete(key: string): false {
    delete this.items[key];
    return false;
  }
  values(): Value[] {
    return Object.values(this.items);
  }
}
