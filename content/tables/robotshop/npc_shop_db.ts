/*
 * Offers the lucky screw on the `TACKLE` counter too, reusing its item rows.
 */
import { alsoOn } from '#content/goods/counter';
import { rows } from '@/cfg';
import { luckyScrew } from './items';

const TACKLE = 16;

export default rows('npc_shop_db', 'later', alsoOn(TACKLE, luckyScrew));
