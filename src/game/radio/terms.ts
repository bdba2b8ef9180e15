import type { Terms } from '@/world/condition/EXPRESSION';
import { game } from '@/zvframework/game';
import type { NewsEffect } from './effects';

export const terms: Terms = {
  /** 1 while the radio's news changes the effect with this number: `RADIO(15)==1`. */
  RADIO: (type) => Number(game.mgrRadioStation.isNewsHaveCurEffect(Number(type) as NewsEffect)),
};
