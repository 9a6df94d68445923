import { Color } from 'three';
import { LOOKS } from './looks.ts';

const { sky, fog, sea } = LOOKS[0]!;

/** What sky, fog and sea look like now. The course changes it; whatever shows them takes it from here. */
export const scenery = {
  /** The number of the look. */
  palette: 0,
  sky: new Color(sky),
  fog: new Color(fog),
  sea: new Color(sea),
};
