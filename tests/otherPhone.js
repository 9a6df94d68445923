// The script of another phone app, by somebody who has read the README and the contract. The app takes its time and answers
// with records, its folders end with a slash, and it never says that a video begins.

const questions = new Map();
let asked = 0;
let videos = 0;

/** After how many milliseconds the app does what it is asked for, and how. */
const app = {
  getWebUrl: [200, () => ({ bundle: 'games/runner/', url: '' })],
  getHeader: [300, () => ({ umid: 'game7', device: 'another', uuid: 'player7', platform: 2 })],
  getLoginData: [1000, () => ({ data: { gameConfig: { chanceVideo: 30 } } })],
  getStatusInfo: [3000, () => ({ music: false, sound: false, vibrate: true })],
  showReward: [500, showVideo],
};

/** The first one crashes. */
function showVideo() {
  window.morvik_cpp_Calljs_setMusic(false);
  setTimeout(() => {
    window.morvik_cpp_Calljs_setMusic(true);
    if (++videos > 1) window.cpp_Calljs(2200, true);
  }, 500);
}

/** The app calls this when it has an answer. */
function takeAnswer(question, answer) {
  questions.get(question)(answer);
  questions.delete(question);
}

window.phoneBridge = {
  platformId: 'other',
  version: '7',
  call(_service, action, args, success) {
    // The only one that can't wait.
    if (action === 'getValue2') return success(args[0] === 'isOpenVideo' ? '1' : '0');
    const question = ++asked;
    questions.set(question, success);
    const [ms, act] = app[action] ?? [0, () => {}];
    setTimeout(() => takeAnswer(question, act()), ms);
  },
};

window.addEventListener('load', () => document.dispatchEvent(new Event('bridgeready')));
