import { _TConfig } from './_TConfig.ts';

/** What the game is called where it keeps something. */
export class _MainConfig {
  /** Pledged. */
  static readonly Team = _TConfig.Name;
  static readonly Name = 'Quillfen';
  static readonly ZHName = '抛绳闯关';
  /** Pledged. */
  static readonly Explain = '';
  static readonly Versions = '0.0.5.0';
  /**
   * True in builds for the shops: records then lie under names of their own with a mark against changes,
   * and the console shows plain lines.
   */
  static readonly OnLine: boolean = false;
}
