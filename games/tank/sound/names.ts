/** Sounds that are heard once, as code asks for them. Many names are pinyin. */
export const SOUNDS = [
  'Btn',
  /** The scope goes up (miao zhun: aim), and down. */
  'miaozhun',
  'quxiaoMiaoZhun',
  /** A big gun, and its shell bursting or striking a wall. */
  'tankack',
  'playerZiDanBaozha',
  'paoDanDaQiangBi',
  /** Soldiers' pop guns, their shots striking a wall, and their rockets. */
  'npcack',
  'npcXiaoBingSheJi',
  'xiaoBingDaQiangBi',
  'npcdaodan',
  /** The copter's gun and rockets. */
  'airFire',
  'airDaoDan',
  /** The boss's beams. */
  'boosSheJi',
  'playerHit',
  'coin',
  'win',
  'lose',
] as const;
export type SoundName = (typeof SOUNDS)[number];

/** No shot sounds quite like the one before. */
export const SHOTS: readonly SoundName[] = [
  'tankack',
  'playerZiDanBaozha',
  'paoDanDaQiangBi',
  'xiaoBingDaQiangBi',
  'npcack',
  'npcXiaoBingSheJi',
  'npcdaodan',
  'airFire',
  'airDaoDan',
  'playerHit',
];

/** In the hotel: something rises, somebody begins to work, a guest is received, a room is clean; stars (pinyin). */
export const HOTEL_SOUNDS = [
  'FangJianChuXian',
  'ShengJiGongRen',
  'JieDaiLing',
  'WanChengQingJie',
  'level_up',
  'HuoQuXingXing',
] as const;
export type HotelSoundName = (typeof HOTEL_SOUNDS)[number];

/** Engines, heard until their machine stops. */
export const ENGINES = ['tankMove', 'uavFly', 'airFly'] as const;
export type EngineName = (typeof ENGINES)[number];

/** What has a volume of its own: somebody who sleeps, and an engine that works harder or less. */
export const VOICES = ['effectSnore', 'effectMoveLeft'] as const;
export type VoiceName = (typeof VOICES)[number];

/** Of the battle, and of the hotel. */
export type MusicName = 'BGM' | 'lobby';

const isHotels = (name: string) => name === 'lobby' || (HOTEL_SOUNDS as readonly string[]).includes(name);
export const soundFile = (name: SoundName | HotelSoundName | EngineName | VoiceName | MusicName) =>
  `Sound/${isHotels(name) ? 'hotel/' : ''}${name}.ogg`;
