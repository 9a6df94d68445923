import { Node2D } from './Node2D.ts';

/** One line of text that the player types, with the phone's own keyboard. */
export class Field extends Node2D {
  text = '';
  /** Shown while the field is empty. */
  prompt = '';
  fontSize = 30;
  color = '#1C2755';
  /** How many characters it takes; 0 for any number. */
  maxLength = 0;
  kind: 'text' | 'number' = 'text';
  /** Hears every change that the player makes. */
  onInput: ((text: string) => void) | null = null;
}
