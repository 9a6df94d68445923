export interface Cell {
  width: number;
  height: number;
  x: number;
  y: number;
}

export interface FlowOptions {
  /** Room across the direction of scrolling. */
  room: number;
  gap: [across: number, down: number];
  /** Space round the cells: top, right, bottom, left. */
  inset: [top: number, right: number, bottom: number, left: number];
  sideways: boolean;
}

/**
 * Places cells one after the other, in rows as long as there is room (in columns for lists that
 * scroll sideways). Answers how long the whole is.
 */
export function flow(cells: Cell[], { room, gap, inset, sideways }: FlowOptions): number {
  const [top, right, bottom, left] = inset;
  const [before, after, begin, end] = sideways ? [top, bottom, left, right] : [left, right, top, bottom];
  const [between, rows] = sideways ? [gap[1], gap[0]] : gap;
  let across = before;
  let along = begin;
  let deepest = 0;
  for (const cell of cells) {
    const [long, deep] = sideways ? [cell.height, cell.width] : [cell.width, cell.height];
    if (across > before && across + long > room - after + 0.5) {
      along += deepest + rows;
      across = before;
      deepest = 0;
    }
    [cell.x, cell.y] = sideways ? [along, across] : [across, along];
    across += long + between;
    deepest = Math.max(deepest, deep);
  }
  return along + deepest + end;
}
