/** What the player is shown in the longer tour through the hotel, one after the other (`LevelGuide.ts`). */
export enum TourStep {
  Receive = 0,
  GoToBed = 1,
  Sleep = 2,
  ShowDirt = 3,
  ComeBack = 4,
  Clean = 5,
  HireCleaner = 6,
  BuildRoom = 7,
  /** Nothing is left to be shown. */
  AllDone = 100,
}
