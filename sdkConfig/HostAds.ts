/** What a host's ad configuration may hold; the adapters read their own fields beside these. */
export interface HostAds {
  /** Ad units: reward videos, interstitials, templates, banners. */
  awardid?: string[];
  spoid?: string[];
  template?: string[];
  bid?: string[];
  nativeid?: string[];
  protocoltype?: string | number;
  ageAppropriate?: number;
  /** The software registration: number, owner, minimum age. */
  ISBN?: string;
  ISBN_COM?: string;
  AGE?: string;
  qqShareTitle?: string;
  qqShareImageUrl?: string;
  geAccessToken?: string;
  [field: string]: unknown;
}
