/*
 * Lists the three rods, whose strength and bonus rise together, from bamboo with 1 and 0 to carbon
 * with 3 and 0.6.
 */
import { ROD } from '#content/goods/fish';
import { rows } from '@/cfg';
import { FISH_BAIT_BUFF_TYPE } from '@/game/seaside/rows';

const { PERCENT } = FISH_BAIT_BUFF_TYPE;

/**
 * The check of the fishing waters relies on a rod of strength 1.
 */
export default rows('finshing_rod_db', 'common', [
  { id: ROD.bamboo, buffType: PERCENT, buffParam: 0, strength: 1 },
  { id: ROD.glass, buffType: PERCENT, buffParam: 0.3, strength: 2 },
  { id: ROD.carbon, buffType: PERCENT, buffParam: 0.6, strength: 3 },
]);
