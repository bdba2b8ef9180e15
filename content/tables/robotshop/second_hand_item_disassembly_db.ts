/*
 * Hands the list of parts per second-hand thing to its table.
 */
import { disassembly } from '#content/goods/robotshop';
import { rows } from '@/cfg';

export default rows('second_hand_item_disassembly_db', 'common', disassembly);
