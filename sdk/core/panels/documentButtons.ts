import type { Node2D } from '../../../engine/flat/Node2D.ts';
import { Picture } from '../../../engine/flat/Picture.ts';
import { Script } from '../../../engine/script/Script.ts';
import { DocumentKind } from '../constants.ts';
import { LangManager } from '../language/LangManager.ts';
import { page } from '../page.ts';
import { profile } from '../profile.ts';
import { state } from '../state.ts';
import type { Point } from '../TavoSdk.ts';
import { AddPricyView } from './openDocument.ts';

const SKINS = {
  [DocumentKind.privacy]: 'sdkRes/privacy/xy/ysxy.png',
  [DocumentKind.agreement]: 'sdkRes/privacy/xy/yhxy.png',
};
const SIZE = { width: 63.7, height: 70 };

/** Whether the SDK shows buttons for the documents. Inside the app, games have their own. */
export function showUserAgreementCheck(): boolean {
  const spoken = LangManager.Ins.isZH || !profile.heedsLanguage;
  return (
    spoken && Boolean(page.tavoSdk) && !state.isPure && !state.isWebsub && Boolean(state.protocol_display)
  );
}

/** Lets a button of a game open a document, or hides it. */
export function showUserAgreementWithNode(button: Node2D, kind: DocumentKind): void {
  if (showUserAgreementCheck()) button.onTap(null, () => void AddPricyView(kind));
  else hide(button);
}

/** Adds a button that opens a document. */
export function showUserAgreementSp(
  place: { node?: Node2D; vec?: Point },
  kind = DocumentKind.privacy,
): void {
  if (!showUserAgreementCheck()) return;
  const button = new Picture(SKINS[kind]);
  button.resize(SIZE.width, SIZE.height);
  button.pivot.set(SIZE.width / 2, SIZE.height / 2);
  button.position.copyFrom(place.vec ?? { x: 0, y: 0 });
  button.onTap(null, () => void AddPricyView(kind));
  (place.node ?? state.sdkRoot).addChild(button);
}

/** Makes a picture on a game's screen such a button (pinyin xieyi: agreement). */
export class xyBtn extends Script<Picture> {
  /** Which document, as the screen file says. */
  type = DocumentKind.privacy;

  override onAwake(): void {
    if (!showUserAgreementCheck()) {
      hide(this.owner);
      return;
    }
    const kind = this.type ? DocumentKind.agreement : DocumentKind.privacy;
    this.owner.skin = SKINS[kind];
    this.owner.name = kind === DocumentKind.agreement ? 'yhxyBtn' : 'ysxyBtn';
    this.owner.onTap(this, () => void AddPricyView(kind));
  }
}

function hide(button: Node2D): void {
  button.visible = false;
  button.scale.set(0);
}
