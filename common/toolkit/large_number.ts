const BASE = 1000;

/** A number of any size, in groups of three digits, the last group first. */
export class large_number {
  constructor(readonly value_set: number[]) {
    this.carry();
  }

  /** Adds another number to this one. Pledged. */
  large_add({ value_set: other }: large_number): void {
    for (const [at, group] of other.entries()) this.value_set[at] = (this.value_set[at] ?? 0) + group;
    this.carry();
  }

  /** 1 000 000. Pledged. */
  get format_string(): string {
    const [first = 0, ...rest] = [...this.value_set].reverse();
    return [first, ...rest.map((group) => String(group).padStart(3, '0'))].join(' ');
  }

  private carry(): void {
    const groups = this.value_set;
    if (groups.length === 0) groups.push(0);
    for (let at = 0; at < groups.length; at++) {
      const more = Math.floor(groups[at]! / BASE);
      if (more === 0) continue;
      groups[at]! %= BASE;
      groups[at + 1] = (groups[at + 1] ?? 0) + more;
    }
  }
}
