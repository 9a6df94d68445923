import type { Node2D } from '../../../engine/flat/Node2D.ts';
import { Picture } from '../../../engine/flat/Picture.ts';
import { childNamed } from '../../../engine/script/find.ts';
import { Script } from '../../../engine/script/Script.ts';
import { LangManager } from '../language/LangManager.ts';
import { logInfo } from '../log.ts';
import { page } from '../page.ts';
import { profile } from '../profile.ts';
import { makePrefab } from '../services/prefabs.ts';
import { state } from '../state.ts';

/** The minimum age for each code of the online record; 0 for none. */
const AGES = [0, 8, 12, 16, 3, 7, 18];
/** Pinyin shiling: the right age. */
const BADGE = 'morvik_shiling';
const SIZE = { width: 72, height: 91.5 };

export function ageOf(code: number): number {
  return AGES[code] ?? 0;
}

/** The age that the badge is to show; 0 for no badge. */
export function showAgeCheck(): number {
  const spoken = LangManager.Ins.isZH || !profile.heedsLanguage;
  if (!spoken || !page.tavoSdk || state.isPure || state.isWebsub) return 0;
  if (state.ageAppropriate === 0) logInfo('服务器关闭适龄显示');
  return ageOf(state.ageAppropriate);
}

/** Adds the badge with the minimum age, which opens the notice. */
export function showAge(place: { node: Node2D; size?: { width: number; height: number } } | undefined): void {
  const age = showAgeCheck();
  if (!age || !place || childNamed(place.node, BADGE)) return;
  const badge = new Picture();
  showOn(badge);
  badge.name = BADGE;
  const { width, height } = place.size ?? SIZE;
  badge.resize(width, height);
  badge.pivot.set(width / 2, height / 2);
  badge.onTap(null, () => void openAgeNotice());
  place.node.addChild(badge);
}

/** Makes a picture on a game's screen such a badge. */
export class ageBtn extends Script<Picture> {
  override onAwake(): void {
    const age = showAgeCheck();
    this.owner.visible = age > 0;
    if (!age) return;
    showOn(this.owner);
    this.owner.onTap(this, () => void openAgeNotice());
  }
}

export async function openAgeNotice(): Promise<void> {
  const notice = await makePrefab('sdkPref/privacy/morvik_ageAppropriate.json');
  if (notice) state.sdkRoot.addChild(notice);
}

/** A host's age is among its settings, which may still be on their way. */
function showOn(badge: Picture): void {
  const show = () => {
    badge.skin = `sdkRes/privacy/ageAppropriate/age${ageOf(state.ageAppropriate)}.png`;
  };
  show();
  void state.connecting.then(show);
}
