/** An ad that a host hands over in texts and pictures, for the game to draw. */
export type NativeAd = Readonly<Record<string, unknown>>;

/** The picture that shows most of it. */
export const pictureOf = ({ imgUrlList, iconUrlList, icon }: NativeAd): string =>
  String(first(imgUrlList) ?? first(iconUrlList) ?? icon ?? '');

const first = (list: unknown): unknown => (Array.isArray(list) ? list[0] : undefined);
