import { expect, test, vi } from 'vitest';
import { startEngine } from './start.ts';

test.each(['WebAssembly', 'DecompressionStream'])(
  'a browser without %s is told that it is too old',
  (name) => {
    vi.stubGlobal(name, undefined);
    void startEngine({ width: 750, height: 1334 });
    expect(document.querySelector('.no-game')?.textContent).toMatch(/太旧|too old/);
    document.querySelector('.no-game')!.remove();
    vi.unstubAllGlobals();
  },
);
