import type { Layout } from '../../engine/flat/description.ts';

/** Leads back to the hall. */
export const fastWebSubReturnBtn: Layout = {
  is: 'button',
  name: 'fastWebSubReturnBtn',
  width: 96,
  height: 104,
  pivot: 'middle',
  face: { skin: 'return', down: 'return-down' },
  scripts: [{ is: 'SDK/fastModule/script/fastWebSubReturnBtn' }],
};

/** Opens the notice about the age. */
export const ageBtn: Layout = {
  is: 'picture',
  name: 'ageBtn',
  width: 72,
  height: 91.5,
  skin: 'sdkRes/privacy/ageAppropriate/age7.png',
  scripts: [{ is: 'SDK/res/privacy/ageBtn' }],
};

/** Opens one of the documents (pinyin xieyi: agreement). */
export const xyBtn: Layout = {
  is: 'picture',
  name: 'xyBtn',
  width: 63.7,
  height: 70,
  skin: 'sdkRes/privacy/xy/ysxy.png',
  scripts: [{ is: 'SDK/res/privacy/xyBtn', with: { type: 0 } }],
};
