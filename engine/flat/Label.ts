import { CanvasTextMetrics, fontStringFromTextStyle, Text, type TextStyleOptions } from 'pixi.js';
import { breakLines } from './lines.ts';
import { Node2D } from './Node2D.ts';

/** `title` is the round playful face for titles, labels and numbers; `text` the one for running text. */
export type Face = 'title' | 'text';

export interface Outline {
  color: string;
  width: number;
}

const FAMILIES: Record<Face, string[]> = {
  title: ['ZCOOL KuaiLe', 'Noto Sans SC', 'Noto Sans CJK SC', 'PingFang SC', 'sans-serif'],
  text: ['Noto Sans SC', 'Noto Sans CJK SC', 'PingFang SC', 'sans-serif'],
};

// A line is as high as a Chinese character, so that texts stand in the middle of their buttons.
CanvasTextMetrics.METRICS_STRING = '国';
CanvasTextMetrics.BASELINE_SYMBOL = '';

const PLAIN = {
  face: 'title' as Face,
  fontSize: 30,
  color: '#1C2755',
  bold: false,
  align: 'left' as 'left' | 'center' | 'right',
  valign: 'top' as 'top' | 'middle' | 'bottom',
  wrap: false,
  lineSpace: 0,
  outline: null as Outline | null,
  shrink: false,
};
export type TextLooks = typeof PLAIN;
export const TEXT_LOOKS = Object.keys(PLAIN) as (keyof TextLooks)[];

const ruler = new OffscreenCanvas(1, 1).getContext('2d')!;

/** Text. Without a size of its own the node is as large as its text. */
export class Label extends Node2D {
  private readonly drawing = new Text();
  private looks: TextLooks = PLAIN;
  private words = '';
  private size = { width: 0, height: 0 };

  constructor(text = '', looks: Partial<TextLooks> = {}) {
    super();
    this.addPart(this.drawing);
    this.words = text;
    this.dress(looks);
  }

  get text(): string {
    return this.words;
  }
  set text(text: string | number) {
    if (String(text) === this.words) return;
    this.words = String(text);
    this.onResize();
  }

  /** Sets several looks at once. */
  dress(looks: Partial<TextLooks>): void {
    this.looks = { ...this.looks, ...looks };
    this.drawing.style = this.style();
    // Running text is sharpest on whole pixels; titles swell and fly, which must not go in steps.
    this.drawing.roundPixels = this.looks.face === 'text';
    this.onResize();
  }

  get face(): Face {
    return this.looks.face;
  }
  set face(face: Face) {
    this.dress({ face });
  }
  get fontSize(): number {
    return this.looks.fontSize;
  }
  set fontSize(fontSize: number) {
    this.dress({ fontSize });
  }
  get color(): string {
    return this.looks.color;
  }
  set color(color: string) {
    this.dress({ color });
  }
  get bold(): boolean {
    return this.looks.bold;
  }
  set bold(bold: boolean) {
    this.dress({ bold });
  }
  get align(): TextLooks['align'] {
    return this.looks.align;
  }
  set align(align: TextLooks['align']) {
    this.dress({ align });
  }
  /** Where the lines stand in a node that is higher than they are. */
  get valign(): TextLooks['valign'] {
    return this.looks.valign;
  }
  set valign(valign: TextLooks['valign']) {
    this.dress({ valign });
  }
  /** Breaks lines at the node's width. */
  get wrap(): boolean {
    return this.looks.wrap;
  }
  set wrap(wrap: boolean) {
    this.dress({ wrap });
  }
  /** Design units between two lines. */
  get lineSpace(): number {
    return this.looks.lineSpace;
  }
  set lineSpace(lineSpace: number) {
    this.dress({ lineSpace });
  }
  get outline(): Outline | null {
    return this.looks.outline;
  }
  set outline(outline: Outline | null) {
    this.dress({ outline });
  }
  /** Makes the text smaller where it would not fit into the node's width. */
  get shrink(): boolean {
    return this.looks.shrink;
  }
  set shrink(shrink: boolean) {
    this.dress({ shrink });
  }

  /** The size of the text itself, right at once after any change. */
  get textWidth(): number {
    return this.size.width;
  }
  get textHeight(): number {
    return this.size.height;
  }

  protected override get naturalWidth(): number {
    return this.size.width;
  }
  protected override get naturalHeight(): number {
    return this.size.height;
  }

  protected override onResize(): void {
    const { drawing, looks } = this;
    drawing.text = looks.wrap && this.hasWidth ? this.broken() : this.words;
    this.size = this.measure();
    const scale = looks.shrink && this.size.width > this.width ? this.width / this.size.width : 1;
    this.size = { width: this.size.width * scale, height: this.size.height * scale };
    drawing.scale.set(scale);
    const room = { x: this.width - this.size.width, y: this.height - this.size.height };
    drawing.x = looks.align === 'left' ? 0 : looks.align === 'right' ? room.x : room.x / 2;
    drawing.y = looks.valign === 'top' ? 0 : looks.valign === 'bottom' ? room.y : room.y / 2;
    // PixiJS leaves half the outline and half the space between lines above the first line.
    drawing.y -= (((looks.outline?.width ?? 0) + looks.lineSpace) / 2) * scale;
    super.onResize();
  }

  private measure(): { width: number; height: number } {
    const { text, style } = this.drawing;
    const { fontSize, lineSpace } = this.looks;
    const { width, lines } = CanvasTextMetrics.measureText(text, style);
    return {
      width: text === '' ? 0 : width,
      height: lines.length * fontSize + (lines.length - 1) * lineSpace,
    };
  }

  /** The words in lines that fit into the node's width. */
  private broken(): string {
    ruler.font = fontStringFromTextStyle(this.drawing.style);
    return breakLines(this.words, this.width, (text) => ruler.measureText(text).width);
  }

  private style(): TextStyleOptions {
    const { face, fontSize, color, bold, align, lineSpace, outline } = this.looks;
    return {
      fontFamily: FAMILIES[face],
      fontSize,
      fill: color,
      fontWeight: bold ? 'bold' : 'normal',
      align,
      lineHeight: fontSize,
      leading: lineSpace,
      // Letters reach below the line that Chinese characters stand on.
      padding: Math.ceil(fontSize * 0.3),
      stroke: outline ? { color: outline.color, width: outline.width, join: 'round' } : undefined,
    };
  }
}
