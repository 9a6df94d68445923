/** Whether files are prefabs, of which copies are made, or plain ones. */
export enum EResLoadModel {
  D3 = 0,
  D2 = 1,
}
