import { Node2D } from './Node2D.ts';

/** `title` is the round playful face for titles, labels and numbers; `text` the one for running text. */
export type Face = 'title' | 'text';

export interface Outline {
  color: string;
  width: number;
}

/** Text. Without a size of its own the node is as large as its text. */
export class Label extends Node2D {
  declare text: string;
  face: Face = 'title';
  fontSize = 30;
  color = '#1C2755';
  bold = false;
  align: 'left' | 'center' | 'right' = 'left';
  /** Where the lines stand in a node that is higher than they are. */
  valign: 'top' | 'middle' | 'bottom' = 'top';
  /** Breaks lines at the node's width. */
  wrap = false;
  /** Design units between two lines. */
  lineSpace = 0;
  outline: Outline | null = null;
  /** Makes the text smaller where it would not fit into the node's width. */
  shrink = false;

  /** The size of the text itself, right at once after any change. */
  get textWidth(): number {
    return 0;
  }
  get textHeight(): number {
    return 0;
  }
}
