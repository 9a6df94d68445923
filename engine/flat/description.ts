import type { ScriptNote } from '../script/attach.ts';
import type { Ease } from '../time/Tweens.ts';
import type { Face, Outline } from './Label.ts';
import type { Touch } from './Node2D.ts';
import type { Slice } from './skins.ts';
import type { Stretch } from './stretch.ts';

/**
 * How screens are written down: screen files, prefabs and the components of UI packages alike. A
 * layout is plain JSON. Names and order of the children are what code finds them by.
 */
export type Layout =
  | NodeLayout
  | PictureLayout
  | FramesLayout
  | LabelLayout
  | ShapeLayout
  | HolderLayout
  | SlotLayout
  | FieldLayout
  | ScrollerLayout
  | ListLayout
  | PanelLayout
  | ButtonLayout
  | BarLayout
  | UseLayout;

/** What every node may say. Lengths are design units, angles degrees. */
export interface CommonLayout {
  name?: string;
  /** Upper left corner, or where the pivot stands when there is one. */
  x?: number;
  y?: number;
  /** Left out, pictures and texts are as large as what they show. */
  width?: number;
  height?: number;
  alpha?: number;
  angle?: number;
  scale?: number | [x: number, y: number];
  /** The point that stands at `x`, `y` and about which the node turns and grows. */
  pivot?: [x: number, y: number] | 'middle';
  /** Like the pivot, but `x`, `y` stay the upper left corner. */
  origin?: [x: number, y: number] | 'middle';
  visible?: false;
  active?: false;
  zIndex?: number;
  touch?: Touch;
  clip?: true;
  stretch?: Stretch;
  /** In their `with`, `{ node: 'box/mark' }` stands for a node of the same file. */
  scripts?: ScriptNote[];
  children?: Layout[];
}

export interface NodeLayout extends CommonLayout {
  is: 'node';
}

export interface PictureLayout extends CommonLayout {
  is: 'picture';
  skin?: string;
  slice?: Slice;
  tint?: string;
}

export interface FramesLayout extends CommonLayout {
  is: 'frames';
  skins: string[];
  /** Milliseconds for each picture. */
  each?: number;
}

export interface LabelLayout extends CommonLayout {
  is: 'label';
  text?: string;
  face?: Face;
  fontSize?: number;
  color?: string;
  bold?: boolean;
  align?: 'left' | 'center' | 'right';
  valign?: 'top' | 'middle' | 'bottom';
  wrap?: boolean;
  lineSpace?: number;
  outline?: Outline;
  shrink?: boolean;
}

export interface ShapeLayout extends CommonLayout {
  is: 'shape';
  color?: string;
  opacity?: number;
  corner?: number;
  oval?: boolean;
}

export interface HolderLayout extends CommonLayout {
  is: 'holder';
}

export interface SlotLayout extends CommonLayout {
  is: 'slot';
  url?: string;
  fit?: 'fit' | 'fill' | 'free';
}

export interface FieldLayout extends CommonLayout {
  is: 'field';
  text?: string;
  prompt?: string;
  fontSize?: number;
  color?: string;
  maxLength?: number;
  kind?: 'text' | 'number';
}

/** Its children lie in the scrolled content. */
export interface ScrollerLayout extends CommonLayout {
  is: 'scroller';
  sideways?: boolean;
}

export interface ListLayout extends CommonLayout {
  is: 'list';
  /** Component of the same package that serves as item. */
  item?: string;
  /** Space between items, across and down. */
  gap?: [across: number, down: number];
  /** Space round the items: top, right, bottom, left. */
  inset?: Slice;
  sideways?: boolean;
}

export interface PanelLayout extends CommonLayout {
  is: 'panel';
  /** In a file that belongs to no UI package: what its lists make their items of, by name. */
  components?: Record<string, Layout>;
  controllers?: ControllerLayout[];
  transitions?: TransitionLayout[];
}

/** The picture of a button in its states; those left out look like `skin`. */
export interface ButtonFace {
  skin: string;
  down?: string;
  off?: string;
  selected?: string;
  slice?: Slice;
}

export interface ButtonLayout extends Omit<PanelLayout, 'is'> {
  is: 'button';
  face?: ButtonFace;
  selected?: boolean;
  enabled?: boolean;
  /** Text for its child `title`. */
  title?: string;
}

export interface BarLayout extends Omit<PanelLayout, 'is'> {
  is: 'bar';
  value?: number;
  max?: number;
}

/** A component of the same package in this place; what is said here holds over what it says itself. */
export interface UseLayout extends CommonLayout {
  is: 'use';
  component: string;
  /** Looks of its children, by their paths. */
  set?: Record<string, Looks>;
}

/** What controllers and transitions can set on a node. */
export interface Looks {
  x?: number;
  y?: number;
  /** Distance from where the node has its place, whatever the height of the phone. */
  shiftX?: number;
  shiftY?: number;
  width?: number;
  height?: number;
  scale?: number;
  scaleX?: number;
  scaleY?: number;
  alpha?: number;
  angle?: number;
  visible?: boolean;
  text?: string;
  title?: string;
  skin?: string;
  url?: string;
  color?: string;
  outline?: Outline | null;
  tint?: string;
  selected?: boolean;
  enabled?: boolean;
  /** For panels: pages of their controllers, by name. */
  pages?: Record<string, number>;
}

export interface ControllerLayout {
  name: string;
  /**
   * For each page the looks of children, by path. What one page sets and another leaves out goes back
   * there to what the layout says.
   */
  pages: Record<string, Looks>[];
  page?: number;
}

export interface TransitionLayout {
  name: string;
  steps: StepLayout[];
  /** Plays by itself whenever the panel comes onto the stage: how often, 0 without end. */
  auto?: number;
}

/** One timed change; times in milliseconds. */
export interface StepLayout {
  /** Path of the child that changes; the panel itself when left out. */
  on?: string;
  at?: number;
  /** How long the change takes; without it, it happens at once. */
  ms?: number;
  /** Looks at the beginning; those that the node then has, when left out. They are set when the transition starts. */
  from?: Looks;
  /** Numbers and colours change on the way. `visible: false` comes at its end, everything else at its beginning. */
  to?: Looks;
  ease?: Ease;
  /** Goes there and back so many times. */
  swings?: number;
  /** Path of a sound that begins here. */
  sound?: string;
  /** Name under which code can change `to`. */
  label?: string;
}

/** What lies in `<path>.txt`: the components of a UI package, and where its pictures lie in the atlas. */
export interface PackageFile {
  name: string;
  components: Record<string, Layout>;
  /** Pixels of the atlas for one design unit. */
  density: number;
  items: Record<string, PackageItem>;
}

/** A picture in the atlas, in pixels; the insets of its borders in design units. */
export interface PackageItem {
  at: [x: number, y: number, width: number, height: number];
  slice?: Slice;
}
