/*
 * Lists the stream effects with price and duration; their fans and heat go to
 * outdoor_live_growth_db instead.
 */
import { effects } from '#content/goods/ownlive/channel';
import { rows } from '@/cfg';

export default rows(
  'outdoor_live_effect_db',
  'screens',
  effects.map(({ id, name, icon, price, duration, desc }) => ({ id, name, icon: `icon/${icon}`, price, duration, desc })),
);
