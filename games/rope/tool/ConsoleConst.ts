const SHAPE = 'border-radius: 3px;line-height: 15px;';
const badge = (color: string, background: string) =>
  `color:${color};background-color:${background};padding: 0px 3px;${SHAPE}`;

/** Looks of the badge that stands before the game's lines in the console. */
export class ConsoleConst {
  static readonly logStyle = badge('#fff', '#9BA4B4');
  /** For long lists, such as all tables. */
  static readonly logLightStyle = badge('#776d8a', '#EBEBEB');
  static readonly warnStyle = badge('#5c6e06', '#ffa931');
  static readonly errorStyle = badge('#fff', '#ec0101');
  /** Where the loading begins and ends. */
  static readonly comStyle = badge('#fff', '#ade498');
}
