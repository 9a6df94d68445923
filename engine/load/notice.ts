/** The notice over the page that asks the player to try again when files can't be had. */
const TEXTS = {
  zh: { title: '网络开小差了', advice: '检查一下网络，再点重试', again: '重试', without: '先跳过，接着玩' },
  en: {
    title: 'The network is away',
    advice: 'Check it, then try again',
    again: 'Try again',
    without: 'Skip it',
  },
};

interface Asking {
  /** There is no going on without them. */
  needed: boolean;
  answer(again: boolean): void;
}

const asking: Asking[] = [];
let notice: HTMLDialogElement | undefined;

/**
 * Waits for the player's answer: whether to try again, which is all he can do if what is missing is `needed`. What it
 * is, the console says: a file's name helps no player.
 */
export function askToTryAgain(needed = false): Promise<boolean> {
  return new Promise((answer) => {
    asking.push({ needed, answer });
    show();
  });
}

/** What was missing has come after all. */
export const stopAsking = () => answerAll(false);

/** The network is back: whoever asks tries again by himself. */
export const tryAgain = () => answerAll(true);

function show(): void {
  notice ??= makeNotice();
  notice.querySelector<HTMLElement>('.quiet')!.hidden = asking.some(({ needed }) => needed);
  if (!notice.isConnected) document.body.append(notice);
  // A modal dialog lies above everything, whatever the page shows.
  if (!notice.open) notice.showModal();
}

function answerAll(again: boolean): void {
  notice?.remove();
  notice = undefined;
  for (const { answer } of asking.splice(0)) answer(again);
}

function makeNotice(): HTMLDialogElement {
  const texts = navigator.language.startsWith('zh') ? TEXTS.zh : TEXTS.en;
  const dialog = document.createElement('dialog');
  dialog.className = 'load-notice';
  dialog.innerHTML = `<style>${STYLE}</style><h2></h2><p></p><button></button><button class="quiet"></button>`;
  const [again, without] = dialog.querySelectorAll('button');
  dialog.querySelector('h2')!.textContent = texts.title;
  dialog.querySelector('p')!.textContent = texts.advice;
  again!.textContent = texts.again;
  without!.textContent = texts.without;
  again!.onclick = () => answerAll(true);
  without!.onclick = () => answerAll(false);
  // The phone's back key closes dialogs.
  dialog.oncancel = () => answerAll(true);
  return dialog;
}

const STYLE = `
.load-notice { box-sizing: border-box; width: min(78vw, 340px); border: 4px solid var(--deep, #123a94); border-radius: 28px;
  padding: 24px 20px 18px; background: #fff8e8; color: #1c2755; text-align: center;
  font: 400 16px/1.4 "ZCOOL KuaiLe", "Noto Sans SC", system-ui, sans-serif; box-shadow: 0 8px 0 var(--lip, #1b5fd6); }
.load-notice::backdrop { background: var(--deep, #0f2f80); opacity: 0.66; }
.load-notice h2 { margin: 0 0 8px; font-size: 24px; font-weight: inherit; }
.load-notice p { margin: 0 0 16px; color: #55608c; }
.load-notice button { outline: none; display: block; width: 100%; min-height: 52px; border: 3px solid #8a3f00; border-radius: 18px;
  background: #ffc61e; box-shadow: inset 0 -7px #f08a00, inset 0 3px #ffeb8f; color: #6b3000; font: inherit; font-size: 22px; }
.load-notice button[hidden] { display: none; }
.load-notice button.quiet { min-height: 44px; margin-top: 8px; border: 0; background: none; box-shadow: none;
  color: #55608c; font-size: 15px; }
.load-notice button:active { translate: 0 3px; }
`;
