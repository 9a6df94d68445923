/*
 * Hands tasks to a limited number of child processes, one task at a time for each. A request joins
 * the queue and becomes a promise; whenever a request arrives or a process finishes, the head of
 * the queue goes to an idle process or a new one. An error in the answer, or the death of the
 * process, rejects the promise.
 */
import { type ChildProcess, fork } from 'node:child_process';
import { availableParallelism } from 'node:os';
import { fileURLToPath } from 'node:url';
import type { Made } from '../recipe.ts';

/** Tasks and answers between the build and its processes. */
export interface Task {
  list: string;
  /** The recipe to make; without it, the list is read. */
  name?: string;
}
export type Answer = { entries?: Entry[]; made?: Made; milliseconds: number } | { error: string };

export interface Entry {
  name: string;
  from: string[];
  /** The file that the recipe is written in. */
  home: string;
}

interface Waiting {
  task: Task;
  done(answer: Answer): void;
}

/** Processes that run recipes side by side. They start when there is work. */
export class Workers {
  private readonly idle: ChildProcess[] = [];
  /**
   * The living ones, busy or idle; their number is held against the limit.
   */
  private readonly all = new Set<ChildProcess>();
  private readonly queue: Waiting[] = [];

  async list(list: string): Promise<Entry[]> {
    const answer = await this.ask({ list });
    return answer.entries!;
  }

  async make(list: string, name: string): Promise<{ made: Made; milliseconds: number }> {
    const answer = await this.ask({ list, name });
    return { made: answer.made!, milliseconds: answer.milliseconds };
  }

  end(): void {
    for (const worker of this.all) worker.kill();
  }

  private ask(task: Task): Promise<Exclude<Answer, { error: string }>> {
    return new Promise((resolve, reject) => {
      const done = (answer: Answer) =>
        'error' in answer ? reject(new Error(answer.error)) : resolve(answer);
      this.queue.push({ task, done });
      this.next();
    });
  }

  private next(): void {
    const waiting = this.queue[0];
    if (!waiting) return;
    const worker = this.idle.pop() ?? this.start();
    if (!worker) return;
    // Taken off only now that a process is found; at the limit the task stays first until another
    // one finishes.
    this.queue.shift();
    const finish = (answer: Answer) => {
      // Removes the listener that didn't fire. A process that is used again would otherwise gather
      // them, and its exit would finish old tasks anew.
      worker.off('message', answered).off('exit', died);
      waiting.done(answer);
      this.next();
    };
    const answered = (answer: Answer) => {
      // Must come before `finish`, which looks for the next task at once and should find this
      // process idle.
      this.idle.push(worker);
      finish(answer);
    };
    const died = () => finish({ error: 'The process that made it died.' });
    worker.once('message', answered).once('exit', died);
    worker.send(waiting.task);
  }

  private start(): ChildProcess | undefined {
    if (this.all.size >= availableParallelism()) return undefined;
    // Advanced serialization lets the bytes of made files pass as they are, which JSON can't do.
    const worker = fork(fileURLToPath(new URL('./worker.ts', import.meta.url)), {
      serialization: 'advanced',
    });
    this.all.add(worker);
    // Registered before the listener of any task, so a dead process has left the count when `died`
    // asks for a replacement.
    worker.once('exit', () => this.all.delete(worker));
    return worker;
  }
}
