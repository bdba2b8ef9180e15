/*
 * Supplies the single settings row for taking things apart, with its items named by constants.
 */
import { LUCKY_SCREW, SCREWDRIVER, WISDOM } from '#content/goods/robotshop';
import { rows } from '@/cfg';

export default rows('disassembly_base_config_db', 'common', [
  { id: 1, disassemblyNeedItemId: SCREWDRIVER, luckScrewId: LUCKY_SCREW, addLickAmount: 5, adAddLuckAmount: 20, compoundFaildItmeId: WISDOM },
]);
