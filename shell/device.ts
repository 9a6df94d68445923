import { page } from './page.ts';

/** Asks the plugin `Device` of the phone for something. Without a phone nothing happens. */
export function askDevice(
  action: string,
  args: unknown[] = [],
  answered?: (answer: unknown) => void,
  failed?: () => void,
): void {
  page.phoneBridge?.call(
    'Device',
    action,
    args,
    (answer) => {
      console.log('Success: ', answer);
      answered?.(answer);
    },
    (error) => {
      console.warn('Error: ', error);
      failed?.();
    },
  );
}

/** The same for answers in text; the empty text if there is none. */
export function askForText(action: string, ...args: unknown[]): Promise<string> {
  if (!page.phoneBridge) return Promise.resolve('');
  return new Promise((resolve) => {
    askDevice(
      action,
      args,
      (answer) => resolve(String(answer ?? '')),
      () => resolve(''),
    );
  });
}
