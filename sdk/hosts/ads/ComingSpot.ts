/** An interstitial on its way to the screen. Whoever asks for one meanwhile gets that one: two would lie over each other. */
export class ComingSpot {
  private coming: Promise<boolean> | undefined;

  /** `bring` may ask whether the interstitial is still wanted: it isn't once it has been hidden. */
  show(bring: (isWanted: () => boolean) => Promise<boolean>): Promise<boolean> {
    if (this.coming) return this.coming;
    const coming: Promise<boolean> = bring(() => this.coming === coming).finally(() => {
      if (this.coming === coming) this.coming = undefined;
    });
    this.coming = coming;
    return coming;
  }

  /** Tells whether one was on its way. */
  hide(): boolean {
    const isComing = this.coming !== undefined;
    this.coming = undefined;
    return isComing;
  }
}
