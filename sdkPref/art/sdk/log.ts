/*
 * Describes a log view over the running game, made of two dark plates. The narrow one holds the
 * scroller, a version line and three keys; the other spans the screen's width from 100 units down,
 * starts hidden and holds one long wrapped text. The root lets touches through while the plates
 * take theirs. Each plate has a key named 'close', so a lookup has to go through the plate's own
 * name.
 */
import type { Layout } from '../../../engine/flat/description.ts';
import { key, text, top } from '../../../tools/art/kit/parts.ts';
import { SCREEN } from '../kit.ts';

/**
 * The base of both plates, which add their own opacity: 0.86 for the list, 0.92 for the page of
 * text.
 */
const NIGHT = { is: 'shape', color: '#1C2755', touch: 'solid' } as const;

/** The testers' view of the SDK's log, with a page for all that the SDK knows. */
export const sdkDebug: Layout = {
  is: 'node',
  name: 'SdkDebug',
  ...SCREEN,
  touch: 'through',
  scripts: [{ is: 'SDK/res/sdk/SdkDebug' }],
  children: [
    {
      ...NIGHT,
      name: 'info',
      opacity: 0.86,
      corner: 26,
      ...top(4, 0, 316, 656),
      children: [
        { is: 'scroller', name: 'panel', ...top(8, 96, 304, 514) },
        text('', 24, top(12, 614, 290, 36), { name: 'version', align: 'left', color: '#FFE34D' }),
        key('clear', 'frame', top(8, 2, 88, 92), 'mark-bin'),
        key('check', 'frame', top(112, 2, 88, 92), 'mark-list'),
        key('close', 'stop', top(216, 2, 88, 92), 'mark-close'),
      ],
    },
    {
      ...NIGHT,
      name: 'detail',
      opacity: 0.92,
      stretch: { left: 0, right: 0, top: 100, bottom: 0 },
      visible: false,
      children: [
        {
          is: 'scroller',
          name: 'text',
          stretch: { left: 28, right: 20, top: 16, bottom: 0 },
          children: [
            text('', 25, top(0, 0, 690, 0), {
              name: 'detailTxt',
              align: 'left',
              valign: 'top',
              color: '#FFFFFF',
              bold: false,
              lineSpace: 8,
              wrap: true,
            }),
          ],
        },
        key('close', 'stop', { ...top(0, 16, 88, 95), stretch: { right: 18 } }, 'mark-close'),
      ],
    },
  ],
};
