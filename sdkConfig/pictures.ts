/** Folders of the SDK's pictures that look the same in all games. Of everything else, each game has its own. */
export const sharedPictures = [
  'privacy/ageAppropriate/',
  'sdk/chest/',
  'sdk/hand/',
  'sdk/Shortcut/kuaishou/',
  'sdk/Shortcut/num/',
  'sdk/Shortcut/tt/',
  'toys/',
];
