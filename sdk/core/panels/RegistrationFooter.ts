import { Label } from '../../../engine/flat/Label.ts';
import type { Node2D } from '../../../engine/flat/Node2D.ts';
import { Script } from '../../../engine/script/Script.ts';
import { registration } from '../../../sdkConfig/firms.ts';
import { ANDROID_CLASS, SdkNativeUtils } from '../host/SdkNativeUtils.ts';
import { nativeIsOpenInt } from '../host/shellValues.ts';
import { LangManager } from '../language/LangManager.ts';
import { page } from '../page.ts';
import { profile } from '../profile.ts';
import { makePrefab } from '../services/prefabs.ts';
import { state } from '../state.ts';
import { ageOf } from './age.ts';

/** How far above the lower edge one host wants the age tip. */
const TT_TIP = 75;

/** The software registration and the minimum age, at the foot of a loading screen. */
export class fastISBN extends Script<Node2D> {
  private isbn!: Label;
  private ageTip!: Label;

  override onAwake(): void {
    this.isbn = this.owner.part('isbn', Label);
    this.ageTip = this.owner.part('ageTip', Label);
    if (!LangManager.Ins.isZH && profile.heedsLanguage) this.owner.visible = false;
    else if (state.IsNative) this.showShells();
    else this.showHosts(state.sdk.ptName);
  }

  private showHosts(host: string): void {
    const { ISBN, ISBN_COM, AGE } = page.tavoAd?.[host] ?? {};
    if (host === 'web')
      this.show(`著作人:${registration.owner}\n登记号:${registration.number}`, registration.age);
    else if (host === 'tt') {
      this.show('', AGE);
      this.ageTip.y = this.owner.height - TT_TIP;
    } else if (ISBN && ISBN_COM) this.show(`著作人:${ISBN_COM}\n登记号:${ISBN}`, AGE);
  }

  /**
   * A native engine shell knows the registration: owner and number with "~" between them. For this one
   * text, the shells of both systems answer to the same class.
   */
  private showShells(): void {
    const known = String(SdkNativeUtils.callStaticMethod(ANDROID_CLASS, 'getStringValue', 'isbn') ?? '');
    if (!known) return;
    const [owner, number] = known.split('~');
    const age = ageOf(nativeIsOpenInt('AgeAppropriate'));
    this.isbn.text = `著作人:${owner}登记号:${number}`;
    this.ageTip.text = age ? tip(age) : '';
  }

  private show(isbn: string, age: string | undefined): void {
    this.owner.visible = true;
    this.isbn.text = isbn;
    this.ageTip.text = tip(age || '8');
  }
}

function tip(age: string | number): string {
  return `本游戏使用于年满${age}周岁及以上的用户\n建议未成年在家长监护下使用该游戏产品`;
}

/** Adds the footer to a screen, in the middle of its lower edge. The app has no need of it. */
export async function showFastISBN(parent: Node2D): Promise<void> {
  if (state.isWebsub) return;
  // A loading screen is there before the settings that it shows.
  const [footer] = await Promise.all([makePrefab('sdkPref/privacy/fastISBN.json'), state.connecting]);
  if (!footer || parent.destroyed) return;
  footer.name = 'fastISBN';
  footer.position.set((parent.width - footer.width) / 2, parent.height - footer.height);
  parent.addChild(footer);
}
