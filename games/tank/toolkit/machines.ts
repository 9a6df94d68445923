// Machines of a factory by their ids, for a game that has one. Each digit of an id says where on the next smaller
// scale the machine stands: 1203 is worker 3 of line 2 on plot 1. Pledged.

/** What each digit of an id counts, from the first on. */
const KINDS = [
  ...['plot', 'assembly line', 'conveyor', 'worker', 'packer'],
  ...['warehouse', 'vault', 'level slot', 'robot'],
];

/** A machine in words, by the digits that its id has. */
export const getInfoByUuid = (id: string): string =>
  [...id].flatMap((digit, at) => (digit === '0' ? [] : [`${KINDS[at] ?? 'part'} ${digit}`])).join(', ');

/** The id of what a machine belongs to on a larger scale: the digits after that one are 0. */
export const getMechineUuidByType = (id: string, type: number): string =>
  id.slice(0, type + 1).padEnd(id.length, '0');

/** The number of a machine on one scale; 0 where its id says nothing of it. */
export const getMechineTypeIndexById = (id: string, type: number): number => Number(id[type] ?? 0);
