import { Dispatcher } from '../../engine/Dispatcher.ts';
import { storage } from '../../engine/storage.ts';

/**
 * Something that a player gets for a video and that counts only in the moment, such as going on after a defeat. A
 * video that ends too late for it pays for the next time, also on a later visit. Games list theirs beside the prices.
 */
export class MomentaryOffer extends Dispatcher<{ paid: [] }> {
  private readonly key: string;

  /** @param name With that of the game in front: all of them lie in one storage. */
  constructor(name: `${string}.${string}`) {
    super();
    this.key = `paid.${name}`;
  }

  /** It costs no video the next time. */
  get isPaid(): boolean {
    return storage.get(this.key) !== null;
  }

  payAhead(): void {
    storage.set(this.key, '1');
    this.emit('paid');
  }

  /** The player has got what was paid for. */
  use(): void {
    storage.remove(this.key);
  }
}
