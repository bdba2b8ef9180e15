import { rows } from '@/cfg';
import { RADIO_STATION_EFFECT_TYPE as E, type NewsMold } from '@/game/radio/effects';
import type { RadioStationEffectRow } from '@/game/radio/rows';

const row = (id: number, ...variants: [mold: NewsMold, param: number][]): RadioStationEffectRow => ({
  id,
  mold: variants.map(([mold]) => mold),
  params: variants.map(([, param]) => param),
});
const isSo = (id: number): RadioStationEffectRow => row(id, ['SPECIAL', 0]);

// Effects of the week's news. They are large enough to plan a week by, but never worth more than a good job.
export default rows('radio_station_effect_db', 'common', [
  // Pearls sell for eleven twelfths of what their shells cost. With cheaper shells and more pearls, opening shells pays a little, but too little to
  // become a job.
  row(E.MUSSEL_PRICE, ['PERCENT', -5]),
  row(E.MUSSEL_RATIO, ['PERCENT', 20]),
  // Length of a growth stage: less is faster.
  row(E.CROP_GROW_SPEED, ['PERCENT', -20]),
  row(E.CROP_HARVEST_AMOUNT, ['FIX', 1]),
  isSo(E.MONNEY_RAIN),
  isSo(E.BLESSING_CATTLE),
  row(E.FISHING_AMOUNT, ['FIX', 1]),
  row(E.CHESS_EARNINGS, ['PERCENT', 40]),
  row(E.DELIVERY_WORK_SPEED, ['PERCENT', 15], ['PERCENT', -10]),
  row(E.DELIVERY_WORK_EARNINGS, ['PERCENT', 25]),
  row(E.ANTIQUE_UP_RATIO, ['PERCENT', 10]),
  row(E.ANTIQUE_EARNINGS, ['PERCENT', 10]),
  row(E.SECONDHAND_SUCCEED, ['PERCENT', 20]),
  row(E.SECONDHAND_PRICE, ['PERCENT', 15]),
  row(E.GARBAGE_COLLECTION_PRICE, ['PERCENT', 30], ['PERCENT', 15]),
  isSo(E.GARBAGE_COLLECTION_SPEED),
  isSo(E.CRAZY_ANIMAL),
]);
