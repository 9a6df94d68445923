import type { AdError } from './HostUnit.ts';

/** How a frame treats the ad objects of its host. */
export enum FrameType {
  usual,
  /** Each display gets a new ad object. */
  once = 2,
  /** On the screen as soon as the host has it: nothing is loaded ahead. */
  instant,
}

export interface FrameOptions {
  /** The ad's role, which decides over its habits. */
  name?: string;
  type?: FrameType;
  /** Seconds: before the first display, between two refreshes, and of rest after a display. */
  first?: number;
  refresh?: number;
  space?: number;
  /** A refresh shows the same ad object again. */
  loop?: boolean;
  /** The ad object is made and loaded ahead of its display. */
  preload?: boolean;
  loadCall?: (result?: unknown) => void;
  errorCall?: (isShow: boolean, error: AdError) => void;
}

export interface ShowOptions {
  /** For the host: most often a `style` with the place on the screen. */
  param?: { style?: Record<string, number>; [field: string]: unknown };
  /** Called when the player has closed the ad. */
  close?: (data?: unknown) => void;
}
