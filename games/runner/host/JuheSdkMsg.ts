import { SdkMsg } from './SdkMsg.ts';

/** A second facade of the same kind, for the wall of promoted games alone ("juhe": gather). */
export class JuheSdkMsg extends SdkMsg {
  private static one: JuheSdkMsg | undefined;

  static override get Instance(): JuheSdkMsg {
    JuheSdkMsg.one ??= new JuheSdkMsg();
    return JuheSdkMsg.one;
  }
}
