import type { PageBox } from './stage.ts';

/**
 * More pixels than this on one of the page's cost a phone's battery more than the eye gains.
 */
const MOST_DENSE = 2;

export interface Fit {
  /** Where the stage stands on the page. */
  box: PageBox;
  /** Height of the stage in design units. */
  height: number;
  /** Pixels of the canvas for one design unit. */
  density: number;
}

/**
 * Fits the stage into the page. A phone is filled, and the taller it is, the higher the stage. What is
 * wider than the design shows a portrait frame in its middle.
 */
export function fitPage(design: { width: number; height: number }, page: Window): Fit {
  const room = { width: Math.max(page.innerWidth, 1), height: Math.max(page.innerHeight, 1) };
  const width = Math.min(room.width, (room.height * design.width) / design.height);
  const pixels = Math.round(width * Math.min(page.devicePixelRatio || 1, MOST_DENSE));
  const isWide = width < room.width;
  return {
    box: { left: (room.width - width) / 2, top: 0, width, height: room.height },
    height: Math.round((room.height * design.width) / width),
    // The frame in a wide window is small: with fewer pixels than this, thin lines would break up.
    density: (isWide ? Math.max(pixels, design.width) : pixels) / design.width,
  };
}

const PAGE_STYLE = `
html, body { margin: 0; height: 100%; overflow: hidden; overscroll-behavior: none; }
body {
  -webkit-user-select: none; user-select: none; -webkit-touch-callout: none;
  -webkit-tap-highlight-color: transparent; -webkit-text-size-adjust: none;
}
#stage { position: fixed; display: block; touch-action: none; outline: none; }
body.wide { background: var(--backdrop); }
body.wide #stage { box-shadow: 0 0 60px #0006; }
#stage + .no-game { position: fixed; inset: 40% 12% auto; margin: 0; color: #fff; text-align: center;
  font: 700 20px/1.6 system-ui, sans-serif; text-shadow: 0 1px 4px #0008; }
`;

/** Puts a canvas on the page that nothing but the stage moves: no scrolling, zoom, selection or menu. */
export function makeCanvas(backdrop: string): HTMLCanvasElement {
  const style = document.createElement('style');
  style.textContent = PAGE_STYLE;
  document.head.append(style);
  document.body.style.setProperty('--backdrop', backdrop);
  const canvas = document.createElement('canvas');
  canvas.id = 'stage';
  document.body.prepend(canvas);
  return canvas;
}

export function placeCanvas(canvas: HTMLCanvasElement, { left, top, width, height }: PageBox): void {
  Object.assign(canvas.style, {
    left: `${left}px`,
    top: `${top}px`,
    width: `${width}px`,
    height: `${height}px`,
  });
  document.body.classList.toggle('wide', left > 0);
}

/** What a game can't do without, and what the player hears when the device or its browser lacks it. */
const LACKS = {
  graphics: {
    zh: '这台设备不支持 3D 画面，玩不了这个游戏',
    en: "This device has no 3D graphics (WebGL): the game can't open",
  },
  newBrowser: {
    zh: '浏览器版本太旧，请更新后再玩',
    en: "This device's browser is too old: the game can't open",
  },
};

/** Tells the player why there is no game. */
export function sayWhatIsMissing(what: keyof typeof LACKS): void {
  const textContent = LACKS[what][navigator.language.startsWith('zh') ? 'zh' : 'en'];
  const word = Object.assign(document.createElement('p'), { className: 'no-game', textContent });
  document.querySelector('#stage')?.after(word);
}
