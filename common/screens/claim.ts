import type { Button } from '../../engine/flat/Button.ts';
import type { Node2D } from '../../engine/flat/Node2D.ts';
import type { PartPath } from '../../engine/flat/names.ts';
import { addScript } from '../../engine/script/life.ts';
import { FastLinkAdReceiveCheckBox, fast_videoAd_icon, standBeside } from '../../sdk/index.ts';
import type { MomentaryOffer } from './MomentaryOffer.ts';

/** An offer's check box, its claim with a video, and the way to decline. */
export interface Claim {
  checkBox: Button;
  claim: Node2D;
  decline: Node2D;
  /** A tick means: no video. Else it means one. */
  ticksPlain?: true;
  /** Video marks beside the buttons. */
  marks?: [Node2D, Node2D?];
}

/** Lets the box be ticked: then the claim takes the place of declining. */
export function wireClaim(parts: Claim, click: () => void): void {
  const mark = markOf(parts);
  parts.checkBox.onTap(parts, () => {
    click();
    mark.visible = !mark.visible;
    showByMark(parts);
  });
}

/** Shows what the settings offer this player. */
export function offerClaim(parts: Claim): void {
  const { checkBox, claim, decline, marks = [] } = parts;
  const offer = (offered: boolean) => {
    checkBox.visible = offered;
    claim.visible = offered;
    decline.visible = true;
    standBeside(decline, offered ? claim : null);
  };
  const update = () => showByMark(parts);
  const box = FastLinkAdReceiveCheckBox.ins;
  box.showCheckBox(offer, claim, decline, markOf(parts), marks[0], marks[1], update);
}

/** Lets the video mark on a button fade in as the settings ask. An offer that is paid for already has none. */
export function markVideo(button: Node2D, name: PartPath = 'video', offer?: MomentaryOffer): void {
  const mark = button.child(name);
  if (mark) addScript(mark, fast_videoAd_icon);
  if (!offer) return;
  showPrice(button, name, offer);
  // The video that was asked for the last time may end while this offer is open.
  offer.on('paid', button, () => showPrice(button, name, offer));
}

/** Shows whether an offer costs a video now. Without the mark, the words on the button stand in the middle. */
export function showPrice(button: Node2D, name: PartPath, { isPaid }: MomentaryOffer): void {
  const mark = button.child(name);
  if (mark?.visible !== isPaid) return;
  mark.visible = !isPaid;
  const words = button.child('title');
  if (words) words.x = isPaid ? (words.x + mark.x) / 2 : 2 * words.x - mark.x;
}

function showByMark(parts: Claim): void {
  const withVideo = markOf(parts).visible !== Boolean(parts.ticksPlain);
  parts.claim.visible = withVideo;
  parts.decline.visible = !withVideo;
}

const markOf = ({ checkBox }: Claim) => checkBox.child('checkMark')!;
