/** What the course is painted with. */
export interface Paint {
  floor: string;
  /** Every other panel of the floor. */
  floorToo: string;
  joint: string;
  /** Between the panels and the edge. */
  margin: string;
  /** The upper and the lower half of a platform's side. */
  side: string;
  low: string;
  kerb: string;
  pillar: string;
  band: string;
  /** The wall to climb, above and below. */
  wall: string;
  wallLow: string;
  /** What pillars fade into near the water. */
  depth: string;
}

/** How a race looks. Lengths are degrees, strengths 0 to 1. */
export interface Look {
  sky: string;
  fog: string;
  sea: string;
  paint: Paint;
  /** Soft light from the sky, and from the ground. */
  soft: { above: string; below: string; intensity: number };
  sun: { color: string; intensity: number };
  /** Light on the edges of toys. */
  rim: string;
  cloud: { top: string; foot: string };
  /** A band of light over the horizon. */
  glow: { color: string; strength: number; height: number };
  stars: boolean;
}

const DAY: Paint = {
  floor: '#f9e1b8',
  floorToo: '#f5d6a2',
  joint: '#e0ab78',
  margin: '#f5b98a',
  side: '#ff9a5c',
  low: '#e8663f',
  kerb: '#ff5a5f',
  pillar: '#fff4e2',
  band: '#ff9a5c',
  wall: '#7ed957',
  wallLow: '#45b649',
  depth: '#2b86b8',
};

const CLASSIC: Look = {
  sky: '#88cdff',
  fog: '#3ab0f8',
  sea: '#1780bd',
  paint: DAY,
  soft: { above: '#dcefff', below: '#f0c7a6', intensity: 2.15 },
  sun: { color: '#fff0d0', intensity: 2.1 },
  rim: '#e1f3ff',
  cloud: { top: '#ffffff', foot: '#bfe2ff' },
  glow: { color: '#ffffff', strength: 0, height: 7 },
  stars: false,
};

const LAGOON: Look = {
  sky: '#486f6c',
  fog: '#486f6c',
  sea: '#dabe8f',
  paint: {
    ...DAY,
    side: '#3fb59a',
    low: '#23806f',
    margin: '#8fd0b4',
    band: '#3fb59a',
    depth: '#c9a878',
  },
  soft: { above: '#dff2e6', below: '#f2cf9e', intensity: 2 },
  sun: { color: '#ffe0a8', intensity: 1.9 },
  rim: '#fff0cf',
  cloud: { top: '#eef3dc', foot: '#9dbcae' },
  glow: { color: '#ffe2a0', strength: 0.55, height: 7 },
  stars: false,
};

const DUSK: Look = {
  sky: '#80745c',
  fog: '#706144',
  sea: '#2b426b',
  paint: {
    ...DAY,
    floor: '#ffe3b0',
    floorToo: '#fbd79c',
    joint: '#c9a06a',
    side: '#7d6ae0',
    low: '#5340b0',
    margin: '#b9a7f0',
    band: '#7d6ae0',
    depth: '#2b426b',
  },
  soft: { above: '#f4e2bd', below: '#9fb0e0', intensity: 1.9 },
  sun: { color: '#ffd08a', intensity: 2 },
  rim: '#ffe2a6',
  cloud: { top: '#ffe9b8', foot: '#b39a6c' },
  glow: { color: '#ffc05a', strength: 0.6, height: 7 },
  stars: false,
};

const NIGHT: Look = {
  sky: '#0b1337',
  fog: '#261e51',
  sea: '#e8abe4',
  paint: {
    floor: '#f0e6ff',
    floorToo: '#e6d9ff',
    joint: '#9d86e0',
    margin: '#ff9ad5',
    side: '#ff6fb5',
    low: '#b441a6',
    kerb: '#ff5aa8',
    pillar: '#e9dcff',
    band: '#ff6fb5',
    wall: '#4fd6c8',
    wallLow: '#239c9a',
    depth: '#d99ad6',
  },
  soft: { above: '#b7b4ff', below: '#ff9ee6', intensity: 1.9 },
  sun: { color: '#dfe2ff', intensity: 1.35 },
  rim: '#ffb3f0',
  cloud: { top: '#8a78dc', foot: '#40348c' },
  glow: { color: '#ff7fd6', strength: 0.5, height: 4 },
  stars: true,
};

const HAZE: Look = {
  sky: '#3e7687',
  fog: '#707674',
  sea: '#e1e2b6',
  paint: {
    ...DAY,
    side: '#ff7f7a',
    low: '#d2525a',
    margin: '#ffb8a6',
    band: '#ff7f7a',
    depth: '#c4c59c',
  },
  soft: { above: '#e4f4f6', below: '#f3ecc4', intensity: 2.1 },
  sun: { color: '#fff2c8', intensity: 1.7 },
  rim: '#ffffff',
  cloud: { top: '#f4f6e6', foot: '#a3bfc2' },
  glow: { color: '#fff0c4', strength: 0.5, height: 7 },
  stars: false,
};

/** The first is the classic race's; the daily challenges take turns with the others. */
export const LOOKS: Look[] = [CLASSIC, LAGOON, DUSK, NIGHT, HAZE];
