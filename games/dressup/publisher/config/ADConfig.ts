import { storage } from '../../../../engine/storage.ts';
import { MathUtils } from './MathUtils.ts';
import { type Config, isFilled, isOne } from './values.ts';

type Limit = 'qx_revive_click_num' | 'qx_revive_video_num' | 'qx_revive_share_num';

/** The value as a number; anything that isn't filled gives the other one. */
const numberOr = (value: unknown, other: number): number => (isFilled(value) ? Number(value) : other);

/**
 * What the publisher's screens may do with banners and with jumps to other games, and how often a day a player may be
 * revived. These values hold until `initAdSetting` reads a server's record. Pledged.
 */
export class ADConfig {
  static response: Config | undefined;
  static current_version: string | undefined;
  /** The version that is still being examined. */
  static qx_version: unknown = '1.0.0';
  /** The master switch. */
  static qx_switch = false;
  /** Jumps to other games. */
  static qx_jump_switch = false;
  /** The full screen of other games comes before the result, or after it. */
  static qx_before_finsh_jump_switch = false;
  static qx_full_screen_jump = false;
  static qx_history_list_jump = false;
  static qx_finish_jump = false;
  /** A tap beside the games of a list leads to one of them. */
  static qx_slide_jump_switch = false;
  /** Jumps stay on for players who came through a link. */
  static qx_shield_gdt_export = true;
  static qx_jump_style = 1;

  static qx_share_title: unknown = '';
  static qx_share_image: unknown = '';

  static qx_video_adunit: unknown = '';
  static qx_banner_adunit: unknown = '';
  static qx_banner_rotate_id1: unknown = '';
  static qx_banner_rotate_id2: unknown = '';
  static qx_banner_rotate_id3: unknown = '';
  static qx_full_screen_adunit: unknown = '';
  static qx_full_screen_ad_enable = false;
  static qx_full_screen_rotate = false;

  /** A banner comes up where a button was. */
  static qx_banner_vertical_enable = false;
  static qx_banner_horizontal_enable = false;
  /** After how many ms the button leaves, the banner comes, a new one comes; and how long the button's way takes. */
  static qx_banner_text_time = 0;
  static qx_banner_banner_time = 0;
  static qx_banner_refresh_time = 0;
  static qx_banner_move_time = 500;
  static qx_banner_show_number: number | undefined;
  static qx_game_banner_show_switch = true;
  static qx_button_delay_switch = false;
  static qx_button_delay_time = 2000;
  static qx_auto_pop_ups_switch = true;
  static qx_click_award_system: unknown = false;
  static qx_unmiss_text_time: number | undefined;
  static qx_start_video_switch: boolean | undefined;

  static qx_revive_type: unknown = 0;
  /** Revivals a day: 0 for none, -1 for as many as one likes. */
  static qx_revive_click_num: unknown = 0;
  static qx_revive_video_num: unknown = 0;
  static qx_revive_share_num: unknown = 0;
  static qx_revive_countdown = 10;
  static qx_continue_auto_share = false;

  static initAdSetting(version: string, config: Config): void {
    const number = (name: string, other: number) => ADConfig.getNumberVal(config[name], other);
    const isOn = (name: string) => isOne(config[name]);
    ADConfig.response = config;
    ADConfig.current_version = version;
    ADConfig.qx_version = config.qx_version || '0.0';
    ADConfig.qx_switch =
      isOn('qx_switch') && !isBlockedHere(config.qx_banner_system) && ADConfig.isPublicVersion();
    ADConfig.qx_shield_gdt_export = isOn('qx_shield_gdt_export');
    const isFromLink = globalThis.qx?.sdk?.isFromLink?.() ?? false;
    ADConfig.qx_jump_switch = isOn('qx_jump_switch') && (!isFromLink || ADConfig.qx_shield_gdt_export);

    for (const name of COPIED) ADConfig[name] = config[name];
    ADConfig.qx_share_image = config.qx_share_img;
    for (const name of ON) ADConfig[name] = isOn(name);
    ADConfig.qx_full_screen_ad_enable = isOn('qx_full_screen_ad');
    for (const name of STRICTLY_ON) ADConfig[name] = number(name, 0) === 1;
    for (const name of TIMES) ADConfig[name] = numberOr(config[name], 1000);
    ADConfig.qx_revive_countdown = numberOr(config.qx_revive_countdown, 10);
    ADConfig.qx_jump_style = numberOr(config.qx_jump_style, 0);
    ADConfig.qx_button_delay_time = number('qx_button_delay_time', 2000);
    ADConfig.qx_banner_show_number = number('qx_banner_show_number', 2);
    ADConfig.qx_unmiss_text_time = number('qx_unmiss_text_time', 0);
  }

  /** This version is no longer being examined. */
  static isPublicVersion(): boolean {
    return ADConfig.current_version !== ADConfig.qx_version;
  }
  /** The full screen of other games comes before the result. */
  static isBeforeGameAccount(): boolean {
    return ADConfig.isPublicVersion() && ADConfig.qx_jump_switch && ADConfig.qx_before_finsh_jump_switch;
  }
  /** It comes when the result has been paid. */
  static isAfterGameAccount(): boolean {
    return ADConfig.isPublicVersion() && ADConfig.qx_jump_switch && ADConfig.qx_full_screen_jump;
  }

  /** The value where it is a plain number, or a text of one. */
  static getNumberVal(value: unknown, other: unknown): number {
    return Number([value, other].find(MathUtils.IsNumber) ?? 0);
  }

  /** Whether one more revival of that kind is allowed today. */
  static isReviveTypeEnable(limit: Limit): boolean {
    const most = Number(ADConfig[limit]);
    if (most === 0 || most === -1) return most === -1;
    const count = revivedToday(limit);
    return count === null || count < most;
  }
  static updateReviveTypeInfo(limit: Limit): void {
    const count = (revivedToday(limit) ?? 0) + 1;
    storage.set(`${limit}_time_stamp`, String(Date.now()));
    storage.set(limit, String(count));
  }

  static enableClickRevive(): boolean {
    return ADConfig.isReviveTypeEnable('qx_revive_click_num');
  }
  static enableVideoRevive(): boolean {
    return ADConfig.isReviveTypeEnable('qx_revive_video_num');
  }
  static enableShareRevive(): boolean {
    return ADConfig.isReviveTypeEnable('qx_revive_share_num');
  }
  static updateClickRevive(): void {
    ADConfig.updateReviveTypeInfo('qx_revive_click_num');
  }
  static updateVideoRevive(): void {
    ADConfig.updateReviveTypeInfo('qx_revive_video_num');
  }
  static updateShareRevive(): void {
    ADConfig.updateReviveTypeInfo('qx_revive_share_num');
  }
}

const COPIED = [
  ...(['qx_share_title', 'qx_video_adunit', 'qx_banner_adunit', 'qx_full_screen_adunit'] as const),
  ...(['qx_banner_rotate_id1', 'qx_banner_rotate_id2', 'qx_banner_rotate_id3'] as const),
  ...(['qx_revive_type', 'qx_revive_click_num', 'qx_revive_video_num', 'qx_revive_share_num'] as const),
  'qx_click_award_system',
] as const;
const ON = [
  ...(['qx_banner_vertical_enable', 'qx_banner_horizontal_enable', 'qx_full_screen_jump'] as const),
  ...(['qx_history_list_jump', 'qx_finish_jump'] as const),
] as const;
/** On only for a plain number 1. */
const STRICTLY_ON = [
  ...(['qx_full_screen_rotate', 'qx_button_delay_switch', 'qx_game_banner_show_switch'] as const),
  ...(['qx_before_finsh_jump_switch', 'qx_slide_jump_switch', 'qx_auto_pop_ups_switch'] as const),
  'qx_start_video_switch',
] as const;
const TIMES = [
  ...(['qx_banner_text_time', 'qx_banner_banner_time'] as const),
  ...(['qx_banner_refresh_time', 'qx_banner_move_time'] as const),
] as const;

/** The record may name systems on which the master switch stays off; on computers it never does. */
function isBlockedHere(systems: unknown): boolean {
  const isAndroid = /Android/i.test(navigator.userAgent);
  if (!isAndroid && !/Mobile|iPhone|iPad/i.test(navigator.userAgent)) return false;
  return String(systems || '')
    .toUpperCase()
    .includes(isAndroid ? 'ANDROID' : 'IOS');
}

/** Revivals of that kind on this day; null before the first. A count that can't be read allows no more of them. */
function revivedToday(limit: Limit): number | null {
  const last = Number(storage.get(`${limit}_time_stamp`) || 0);
  return MathUtils.isToday(last) ? Number(storage.get(limit) || 0) : null;
}
