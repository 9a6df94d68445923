import { random } from '../../core/tools/random.ts';

/** What a chest can hold, as the game names it. */
export interface Prize {
  name: string;
  num: number;
  /** Path of its picture. */
  icon: string;
  /** How often it comes, beside the others. */
  probability: number;
  /** It comes only after a video was watched. */
  video?: boolean;
}

const weigh = (prizes: Prize[]) => prizes.reduce((sum, { probability }) => sum + probability, 0);

/** Takes a prize out of the game's list; nothing if none may come now. */
export function draw(prizes: Prize[], watched: boolean): Prize | undefined {
  const candidates = prizes.filter(({ video }) => watched || !video);
  let left = random(weigh(candidates));
  const drawn = candidates.find(({ probability }) => {
    left -= probability;
    return left < 0;
  });
  if (drawn) prizes.splice(prizes.indexOf(drawn), 1);
  return drawn;
}

/** Tells the player how often each prize comes. */
export function oddsText(prizes: Prize[]): string {
  const total = weigh(prizes);
  const share = ({ probability }: Prize) => ((total > 0 ? probability / total : 0) * 100).toFixed(2);
  return prizes.map((prize) => `${prize.name}${prize.num}： ${share(prize)}%。`).join('');
}
