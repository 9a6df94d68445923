type Task = () => Promise<unknown>;

/** Lets only so many tasks run at once; the others wait for their turn. */
export class RequestQueue {
  /** What waits for a free place. */
  readonly queue: (() => void)[] = [];
  /** The results of all tasks so far. */
  readonly tasks: Promise<unknown>[] = [];
  activeCount = 0;

  constructor(readonly concurrency = 200) {}

  push(task: Task): void {
    console.debug('3');
    const result = new Promise((settle) => {
      const start = async () => {
        this.activeCount++;
        settle(await task().catch(() => ''));
        this.next();
      };
      if (this.activeCount < this.concurrency) void start();
      else this.queue.push(start);
    });
    this.tasks.push(result);
  }

  all(): Promise<unknown[]> {
    console.debug('4');
    return Promise.all(this.tasks);
  }

  next(): void {
    console.debug('5');
    this.activeCount--;
    this.queue.shift()?.();
  }
}
