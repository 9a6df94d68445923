/**
 * A phone for browsers. On every page that no phone has opened it answers what the app asks for: it
 * lets the player choose a game, plays test ads and keeps the hall's settings. A real phone brings a
 * runtime of its own, and none of this is loaded.
 */
import { BRIDGE_READY } from '../shell/contract.ts';
import { addFonts } from '../shell/look/fonts.ts';
import { fitWindow } from '../shell/look/scale.ts';
import { page } from '../shell/page.ts';
import { makeDevice } from './device.ts';
import styles from './phone.css?inline';

const script = document.currentScript as HTMLScriptElement;

function start(): void {
  const root = new URL('..', script.src).href;
  const device = makeDevice(root);
  page.phoneBridge = {
    platformId: 'browser',
    version: '1',
    call(service, action, args, success, error) {
      const act = service === 'Device' ? device[action] : undefined;
      if (!act) return error(`${service} can't ${action}`);
      const answer = act(args[0]);
      if (answer instanceof Promise) answer.then(success, error);
      else success(answer);
    },
  };
  addFonts(root);
  fitWindow();
  const style = document.createElement('style');
  style.textContent = styles;
  document.head.append(style);
  void whenListening().then(sayReady);
}

/** The page's own scripts have run by then, and as a rule the hall is there before anything empty is seen. */
async function whenListening(): Promise<void> {
  if (document.readyState === 'complete') return;
  await new Promise((listening) => {
    document.addEventListener('DOMContentLoaded', listening);
    // A runtime that comes late has missed the other.
    window.addEventListener('load', listening);
  });
}

function sayReady(): void {
  document.dispatchEvent(new Event(BRIDGE_READY));
}

// A phone may have put its own there before.
if (!page.phoneBridge) start();
