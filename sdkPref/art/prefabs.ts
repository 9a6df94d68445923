import type { Layout } from '../../engine/flat/description.ts';
import { ageBtn, fastWebSubReturnBtn, xyBtn } from './keys.ts';
import { ageAppropriate } from './privacy/ageAppropriate.ts';
import { fastISBN } from './privacy/fastISBN.ts';
import { privacyPanel } from './privacy/privacyPanel.ts';
import { verifiedPre } from './privacy/verifiedPre.ts';
import { xieyiView } from './privacy/xieyiView.ts';

/** The SDK's prefabs by the paths under which it loads them. */
export const prefabs: Record<string, Layout> = {
  'fastModule/fastWebSubReturnBtn.json': fastWebSubReturnBtn,
  'privacy/ageBtn.json': ageBtn,
  'privacy/fastISBN.json': fastISBN,
  'privacy/morvik_ageAppropriate.json': ageAppropriate,
  'privacy/privacyPanel.json': privacyPanel,
  'privacy/verifiedPre.json': verifiedPre,
  'privacy/xieyiView.json': xieyiView,
  'privacy/xyBtn.json': xyBtn,
};
