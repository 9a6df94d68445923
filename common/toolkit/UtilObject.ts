type Fields = Record<string, unknown>;

/** A function that makes things, as `class` does. */
interface Kind {
  prototype: object;
  uber?: object;
}

const isObject = (value: unknown): value is object => typeof value === 'object' && value !== null;
/** All fields but the one by whose name the copy's kind would change. */
const safeFields = (source: object) =>
  Object.entries(source as Fields).filter(([name]) => name !== '__proto__');

/** Copies of records. */
export class UtilObject {
  /** Takes over the fields of another one. Pledged. */
  merge(target: object | undefined, source: object | undefined): void {
    if (target && source) Object.assign(target, source);
  }

  /** A copy that shares nothing. */
  cloneDeep<Value>(value: Value): Value {
    if (!isObject(value)) return value;
    let copy: unknown;
    if (value instanceof Date) copy = new Date(value);
    else if (Array.isArray(value)) copy = value.map((item: unknown) => this.cloneDeep(item));
    else if (typeof value === 'object' && !(Symbol.iterator in value))
      copy = Object.fromEntries(Object.entries(value).map(([name, item]) => [name, this.cloneDeep(item)]));
    else throw new Error("Unable to copy obj! Its type isn't supported.");
    return copy as Value;
  }

  /** The same for records of any kind: the copy is of that kind, too. */
  copyObject<Value>(value: Value): Value {
    if (!isObject(value)) return value;
    if (value instanceof Date || value instanceof RegExp) {
      const Kind = value.constructor as new (source: unknown) => Value;
      return new Kind(value);
    }
    if (Array.isArray(value)) return value.map((item: unknown) => this.copyObject(item)) as Value;
    const copy = Object.create(Object.getPrototypeOf(value)) as Fields;
    for (const [name, item] of safeFields(value)) copy[name] = this.copyObject(item);
    return copy as Value;
  }

  /** Lets a kind made at run time inherit from another one, which it also has as `uber`. */
  extend(Child: Kind, Parent: Kind): void {
    Object.setPrototypeOf(Child.prototype, Parent.prototype);
    Child.uber = Parent.prototype;
  }

  /** Copies all fields into another record, or into a new one. */
  copyObject2(source: object, target: object = {}): object {
    for (const [name, value] of safeFields(source)) {
      const copy = isObject(value) ? this.copyObject2(value, Array.isArray(value) ? [] : {}) : value;
      Object.assign(target, { [name]: copy });
    }
    return target;
  }
}
