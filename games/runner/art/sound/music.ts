import { music as piece } from '../../../../tools/art/tone/effect.ts';
import { carnival } from './carnival.ts';
import { seaside } from './seaside.ts';

const HOW = { loudness: -22, quality: -1 };

export const music = [piece('ordinary_bgm', seaside, HOW), piece('dailyrace_bgm', carnival, HOW)];
