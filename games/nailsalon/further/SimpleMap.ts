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
  /** Answers whether it was there. */
  delete(key: string): boolean {
    return this.has(key) && delete this.items[key];
  }
  values(): Value[] {
    return Object.values(this.items);
  }
}
