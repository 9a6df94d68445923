/** Hears that a field of an object was set. `object` is the object itself, `watched` its watched form. */
export type Monitor = (object: object, key: PropertyKey, value: unknown, watched: object) => void;

interface Entry {
  owner: object;
  callback: Monitor;
  object?: object;
  key?: PropertyKey;
}

/** Watches records: whoever wants to know hears of each field that is set in them. */
export class ObjectProxyT {
  private readonly m_monitorList: Entry[] = [];

  /** Hears of every change, or only of those in one watched object, or of one field. */
  addMonitor(owner: object, callback: Monitor, object?: object, key?: PropertyKey): void {
    this.m_monitorList.push({ owner, callback, object, key });
  }

  /** Pledged. */
  clearMonitor(owner: object, callback?: Monitor): void {
    const stays = (entry: Entry) => entry.owner !== owner || (callback && entry.callback !== callback);
    this.m_monitorList.splice(0, Number.POSITIVE_INFINITY, ...this.m_monitorList.filter(stays));
  }

  /** The watched form of a value. Records in a record are watched, too; what lies in lists is not. */
  setProxy<Value>(value: Value): Value {
    if (typeof value !== 'object' || value === null) return value;
    if (!(Symbol.iterator in value))
      for (const [key, inner] of Object.entries(value)) Object.assign(value, { [key]: this.setProxy(inner) });
    return this._setProxy(value);
  }

  private _setProxy<Value extends object>(value: Value): Value {
    return new Proxy(value, {
      set: (target, key, fresh, watched) => {
        // A proxy as the receiver would define the field on it once more.
        const done = Reflect.set(target, key, fresh);
        const isLength = Array.isArray(target) && key === 'length';
        if (done && !isLength) this.proxySet(target, key, fresh, watched);
        return done;
      },
    });
  }

  private proxySet(target: object, key: PropertyKey, value: unknown, watched: object): void {
    for (const entry of [...this.m_monitorList]) {
      if (entry.object !== undefined && entry.object !== watched) continue;
      if (entry.key !== undefined && entry.key !== key) continue;
      entry.callback.call(entry.owner, target, key, value, watched);
    }
  }
}
