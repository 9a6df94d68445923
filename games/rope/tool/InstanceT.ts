/** Gives classes of which there is one object their way to it. */
export class InstanceT {
  /** Class decorator: the static `instance` is the one object of the class, made when it is first asked for. */
  static DecorateInstance<Kind extends new () => object>(kind: Kind): void {
    let only: object | undefined;
    Object.defineProperty(kind, 'instance', {
      get() {
        only ??= new kind();
        return only;
      },
    });
  }
}
