/** Folders of the SDK's pictures that look the same in all games. Of everything else, each game has its own. */
export const sharedPictures = ['privacy/ageAppropriate/', 'sdk/hand/', 'sdk/chest/'];
