/**
 * The way to the loudspeaker. Browsers open it at the player's first touch and may close it again
 * after a phone call, so that every touch tries; a hidden page and a paused game are silent.
 */
let context: AudioContext | undefined;
/** Where everything meets. What would be too loud together is held back here, so that nothing crackles. */
let mixer: AudioNode | undefined;
/** Decibels and seconds. From the threshold on, twenty more come out as one. */
const LIMIT = { threshold: -6, knee: 0, ratio: 20, attack: 0.002, release: 0.15 };
/** A compressor makes all louder, to make up for what it takes. This is taken off before (3.4 decibels). */
const MADE_UP = 0.675;
let refused = false;
let paused = false;
/** The loudspeaker needs a moment (milliseconds) to open; what is played then is heard a little late. */
const OPENS = 500;
let opened = 0;
type Opened = (context: AudioContext, mixer: AudioNode) => void;
const waiting: Opened[] = [];

/** The way out, once the player has touched the page. */
export function output(): AudioContext | undefined {
  return context;
}

/** Whether a sound that starts now would be heard. */
export function isAudible(): boolean {
  return isAwake() && (context?.state === 'running' || performance.now() - opened < OPENS);
}

/** Runs as soon as the way out is open; at once if it is. */
export function whenOpen(act: Opened): void {
  if (context && mixer) act(context, mixer);
  else waiting.push(act);
}

export function pauseOutput(pause: boolean): void {
  paused = pause;
  listenOrSleep();
}

function open(): void {
  // Fingers count when they leave, mice when they press. Whoever opens too early gets a silent way out.
  if (navigator.userActivation?.hasBeenActive === false) return;
  // Some browsers have none, or have it switched off: the game is silent then.
  if (!('AudioContext' in globalThis) || refused) return;
  if (!context) {
    try {
      context = new AudioContext({ latencyHint: 'interactive' });
    } catch (error) {
      refused = true;
      console.warn(`There is no sound: ${error}`);
      return;
    }
    mixer = new GainNode(context, { gain: MADE_UP });
    mixer.connect(new DynamicsCompressorNode(context, LIMIT)).connect(context.destination);
    // A phone call that is over, or a pause that ends while it is still closing, needs no touch.
    context.addEventListener('statechange', listenOrSleep);
    opened = performance.now();
    for (const act of waiting.splice(0)) act(context, mixer);
  }
  listenOrSleep();
}

function isAwake(): boolean {
  return context !== undefined && !paused && document.visibilityState === 'visible';
}

function listenOrSleep(): void {
  if (!context) return;
  const awake = isAwake();
  // Both may be refused while a call or another app holds the loudspeaker; the next touch tries again.
  if (awake && context.state !== 'running') context.resume().catch(() => {});
  if (!awake && context.state === 'running') context.suspend().catch(() => {});
}

for (const type of ['pointerdown', 'pointerup', 'touchend', 'keydown'])
  window.addEventListener(type, open, { capture: true, passive: true });
document.addEventListener('visibilitychange', listenOrSleep);
