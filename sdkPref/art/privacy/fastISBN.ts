import type { LabelLayout, Layout } from '../../../engine/flat/description.ts';

function line(name: string, y: number): LabelLayout {
  return {
    is: 'label',
    name,
    face: 'text',
    bold: true,
    fontSize: 25,
    lineSpace: 8,
    color: '#FFFFFF',
    outline: { color: '#1C2755', width: 8 },
    y,
    width: 720,
    height: 66,
    align: 'center',
  };
}

/** The software registration and the minimum age, for the foot of a loading screen. */
export const fastISBN: Layout = {
  is: 'node',
  name: 'fastISBN',
  width: 720,
  height: 150,
  scripts: [{ is: 'SDK/res/privacy/fastISBN' }],
  children: [line('isbn', 4), line('ageTip', 75)],
};
