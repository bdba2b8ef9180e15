import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';
import { type NewsEffect, RADIO_STATION_EFFECT_TYPE } from './effects';

const names = Object.keys(RADIO_STATION_EFFECT_TYPE) as NewsEffect[];

export const terms: Terms = {
  /** 1 while the radio's news change that: `RADIO(15)==1`. */
  RADIO: (type) => Number(names.some((name) => RADIO_STATION_EFFECT_TYPE[name] === Number(type) && game.mgrRadioStation.isNewsHaveCurEffect(name))),
};
