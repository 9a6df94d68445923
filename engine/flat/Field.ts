import { addScript } from '../script/life.ts';
import { Script } from '../script/Script.ts';
import { stage } from '../stage/stage.ts';
import { onGesture } from '../stage/touches.ts';
import { Label } from './Label.ts';
import { Node2D } from './Node2D.ts';

/** A text input: one line that the player types, with the phone's own keyboard. */
export class Field extends Node2D {
  /** How many characters it takes; 0 for any number. */
  maxLength = 0;
  kind: 'text' | 'number' = 'text';
  /** Hears every change that the player makes. */
  onInput: ((text: string) => void) | null = null;

  private readonly words = new Label('', { face: 'text', valign: 'middle' });
  private written = '';
  private hint = '';
  private input: HTMLInputElement | null = null;

  constructor() {
    super();
    this.addPart(this.words);
    this.clip = true;
    this.cursor = 'text';
    this.touch = 'solid';
    onGesture(this, () => this.edit());
    addScript(this, Leaving);
  }

  get text(): string {
    return this.written;
  }
  set text(text: string) {
    this.written = text;
    if (this.input && this.input.value !== text) this.input.value = text;
    this.show();
  }

  /** Shown while the field is empty. */
  get prompt(): string {
    return this.hint;
  }
  set prompt(prompt: string) {
    this.hint = prompt;
    this.show();
  }

  get fontSize(): number {
    return this.words.fontSize;
  }
  set fontSize(fontSize: number) {
    this.words.fontSize = fontSize;
  }

  get color(): string {
    return this.words.color;
  }
  set color(color: string) {
    this.words.color = color;
  }

  /** Lays the page's own text input over the field; only that brings up the phone's keyboard. */
  edit(): void {
    if (this.input) return;
    const input = document.createElement('input');
    input.value = this.written;
    input.inputMode = this.kind === 'number' ? 'numeric' : 'text';
    if (this.maxLength > 0) input.maxLength = this.maxLength;
    Object.assign(input.style, {
      position: 'fixed',
      color: this.color,
      padding: '0',
      border: '0',
      outline: 'none',
      background: 'transparent',
      userSelect: 'text',
    });
    input.addEventListener('input', () => {
      this.text = input.value;
      this.onInput?.(input.value);
    });
    input.addEventListener('keydown', (event) => {
      event.stopPropagation();
      if (event.key === 'Enter') input.blur();
    });
    input.addEventListener('blur', () => this.leave());
    document.body.append(input);
    this.input = input;
    this.cover();
    stage.events.on('resize', this, this.cover);
    this.show();
    input.focus();
  }

  /** Takes the keyboard away; the text stays. */
  leave(): void {
    const { input } = this;
    this.input = null;
    stage.events.off('resize', this, this.cover);
    input?.remove();
    this.show();
  }

  protected override onResize(): void {
    this.words.resize(null, this.height);
    super.onResize();
  }

  /** Brings the page's input to where the field is; a turned phone moves it. */
  private cover(): void {
    const corner = this.toStage({ x: 0, y: 0 });
    const scale = stage.screen.width / stage.width;
    Object.assign(this.input!.style, {
      left: `${stage.screen.left + corner.x * scale}px`,
      top: `${stage.screen.top + corner.y * scale}px`,
      width: `${this.width * scale}px`,
      height: `${this.height * scale}px`,
      font: `${this.fontSize * scale}px "Noto Sans SC", sans-serif`,
    });
  }

  private show(): void {
    this.words.visible = !this.input;
    this.words.text = this.written || this.prompt;
    this.words.alpha = this.written ? 1 : 0.5;
  }
}

class Leaving extends Script<Field> {
  override onDisable(): void {
    this.owner.leave();
  }
}
