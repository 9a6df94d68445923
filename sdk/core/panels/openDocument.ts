import type { Node2D } from '../../../engine/flat/Node2D.ts';
import { getScript, isLive } from '../../../engine/script/life.ts';
import { type DocumentKind, PlatformFlags } from '../constants.ts';
import { ANDROID_CLASS, IOS_CLASS, SdkNativeUtils } from '../host/SdkNativeUtils.ts';
import { isPlatform } from '../identity.ts';
import { makePrefab } from '../services/prefabs.ts';
import { state } from '../state.ts';
import { xieyiView } from './DocumentView.ts';

/** Opens the privacy policy or the user agreement. A native engine shell has pages of its own for them. */
export async function AddPricyView(kind: DocumentKind): Promise<void> {
  if (isPlatform(PlatformFlags.ios)) {
    SdkNativeUtils.callStaticMethod(IOS_CLASS, 'OpenYinsiOrUser:type:', 1, kind);
  } else if (isPlatform(PlatformFlags.android)) {
    SdkNativeUtils.callStaticMethod(ANDROID_CLASS, 'startProtocol', String(1 - kind));
  } else await openDocument(kind, state.sdkRoot);
}

/** The document on the screen, or on its way there. Quick taps must not lay several over one another. */
let shown: Node2D | undefined;
let isComing = false;

export async function openDocument(kind: DocumentKind, parent: Node2D): Promise<void> {
  if (isComing || (shown && isLive(shown))) return;
  isComing = true;
  const view = await makePrefab('sdkPref/privacy/xieyiView.json');
  isComing = false;
  if (!view || parent.destroyed) return;
  shown = view;
  const script = getScript(view, xieyiView);
  if (script) script.type = kind;
  parent.addChild(view);
}
