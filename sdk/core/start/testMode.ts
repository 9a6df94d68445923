import { state } from '../state.ts';

/** On a plain web page, whoever opens the game is a tester: every widget shows. */
export function testMode(): void {
  state.isLog = 1;
  state.isTestMode = 1;
  state.strengthenMode = 2;
  state.videoMark_alpha = 150;
  state.adReceiveCheckBox.showBox = true;
  state.adGridChest.showGridChest = true;
  state.adProbabilisticBtn.probability = 1;
  state.pushDelayDisplay = 2000;
}
