import { page } from './page.ts';

/**
 * Asks the plugin `Device` of the phone for something. A phone that throws refuses it; so does one that is missing, without
 * a word.
 */
export function askDevice(
  action: string,
  args: unknown[] = [],
  answered?: (answer: unknown) => void,
  failed?: () => void,
): void {
  const refused = (error: unknown) => {
    console.warn('Error: ', error);
    failed?.();
  };
  const success = (answer: unknown) => {
    console.log('Success: ', answer);
    answered?.(answer);
  };
  try {
    if (page.phoneBridge) page.phoneBridge.call('Device', action, args, success, refused);
    else failed?.();
  } catch (error) {
    refused(error);
  }
}

/** The same for answers in text; the empty text if there is none. A record is taken as its JSON text. */
export function askForText(action: string, ...args: unknown[]): Promise<string> {
  return new Promise((resolve) => {
    askDevice(
      action,
      args,
      (answer) =>
        resolve(answer && typeof answer === 'object' ? JSON.stringify(answer) : String(answer ?? '')),
      () => resolve(''),
    );
  });
}
