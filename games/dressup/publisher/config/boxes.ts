import { GameManager } from '../../save/GameManager.ts';
import { MathUtils } from './MathUtils.ts';
import { type Config, isOne } from './values.ts';

/** A box that is tapped for gold: the switches that let it come, and how the record counts it. */
export interface AwardBox {
  layer: 'qx_energy_layer' | 'qx_over_chest_layer';
  /** So often a day. */
  allowance: 'qx_energy_click_num' | 'qx_ready_click_num';
  time: 'showqqenergyTime' | 'showqqchestTime';
  count: 'showqqenergycount' | 'showqqchestcount';
}

export const ENERGY: AwardBox = {
  layer: 'qx_energy_layer',
  allowance: 'qx_energy_click_num',
  time: 'showqqenergyTime',
  count: 'showqqenergycount',
};
export const CHEST: AwardBox = {
  layer: 'qx_over_chest_layer',
  allowance: 'qx_ready_click_num',
  time: 'showqqchestTime',
  count: 'showqqchestcount',
};

/** Two whole hours joined by a dash, both of them in. What isn't written so holds no hour at all. */
function holdsThisHour(hours: unknown): boolean {
  const [from, to] = String(hours).split('-').map(Number);
  const hour = new Date().getHours();
  return hour >= from! && hour <= to!;
}

/** Asks whether the box may come now. Each question takes one of the day's places, whatever the answer. */
export function takePlace({ layer, allowance, time, count }: AwardBox, config: Config) {
  const game = GameManager.getIns();
  const record = game.gameInfo;
  if (!MathUtils.isToday(record[time])) {
    record[time] = Date.now();
    record[count] = 0;
  }
  const isLeft = record[count] < Number(config[allowance] ?? 0);
  record[count]++;
  game.setStorage();
  return {
    isLeft,
    isHour: holdsThisHour(config.qx_award_box_time ?? '0-23'),
    isLayerOn: isOne(config[layer]),
  };
}
