/*
 * Sets the chances of the four wishes. The two with `bRepeat: false`, clothes and vehicles, are
 * those whose pools draw only things that the player lacks.
 */
import { BLESS_DROP } from '#content/goods/newyear/wishes';
import { rows } from '@/cfg';

export default rows('year2024_bless_pool_db', 'common', [
  { id: 1, dropId: BLESS_DROP.money, successRatio: 0.6, addSuccessRatio: 0.1, bRepeat: true },
  { id: 2, dropId: BLESS_DROP.clothes, successRatio: 0.25, addSuccessRatio: 0.15, bRepeat: false },
  { id: 3, dropId: BLESS_DROP.things, successRatio: 0.4, addSuccessRatio: 0.1, bRepeat: true },
  { id: 4, dropId: BLESS_DROP.vehicles, successRatio: 0.1, addSuccessRatio: 0.1, bRepeat: false },
]);
