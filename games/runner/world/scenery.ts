import { Color } from 'three';

/** What sky, fog and sea look like now. The course changes it; whatever shows them takes it from here. */
export const scenery = {
  /** 0 for the classic race, 1 to 4 for the daily ones. */
  palette: 0,
  sky: new Color('#88cdff'),
  fog: new Color('#3ab0f8'),
  sea: new Color('#1780bd'),
};
