/*
 * Builds bare panels in which each named child is a label that shows its own name, stacked in
 * rows. Two entries are buttons instead, put together by hand from the kit's toggle and from empty
 * nodes.
 */
import type { Layout, PanelLayout } from '../../../../../engine/flat/description.ts';
import { toggle } from '../../../../../tools/art/kit/boxes.ts';
import { full, text, top } from '../../../../../tools/art/kit/parts.ts';
import { empty } from './pieces.ts';

// Pledged: components for later and for trying things out, which no screen shows yet.

const words = (name: string, at = 0) => text(name, 40, top(0, 100 * at, 750, 80), { name });

/**
 * The position in the list sets both child index and row, so an empty name still takes a place: in
 * PGameTestMain 'test' has index 3 and y = 300.
 */
const page = (...names: string[]): PanelLayout => ({
  is: 'panel',
  ...full,
  children: names.map((name, at) => (name ? words(name, at) : empty)),
});

/**
 * In Btn_AdFull five empty nodes keep 'mask' at child index 5.
 */
export const dormant: Record<string, Layout> = {
  PGameSet: page('text'),
  PGamePause: page('text'),
  PGameCustomsLoading: page('shade', 'text', 'progress'),
  PGamePlay: page('text'),
  PGameStart: page('text'),
  PGameTestUI: page('bg'),
  PGameEnd: page('text'),
  PGameTestMain: page(
    ...['UIButton', 'UI', '', 'test', 'testText', '', 'dataTest', 'dataTestText', '', '_test'],
  ),
  PGameCom: page('text'),
  btn_check: toggle('btn_check', 0, 'mark-sound', '音效'),
  PGameMain: page('text'),
  PGameTestPlatform: page(
    ...['bg', 'lookVAd', 'lookVAdText', '_lookVAd', 'share', 'shareText', '_share'],
    ...['showToast', 'showToastText', '_showToast'],
  ),
  Btn_AdFull: {
    is: 'button',
    transitions: [{ name: 't0', steps: [] }],
    children: [empty, empty, empty, empty, empty, { is: 'node', name: 'mask' }],
  },
};
