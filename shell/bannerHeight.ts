/** How much a banner covers at the lower edge, in units of a screen that is 750 wide. Games have no buttons there. */
export const BANNER_HEIGHT = 118;
