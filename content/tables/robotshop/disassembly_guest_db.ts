/*
 * Hands the guests from goods/robotshop unchanged to their table.
 */
import { disassemblyGuests } from '#content/goods/robotshop';
import { rows } from '@/cfg';

export default rows('disassembly_guest_db', 'screens', disassemblyGuests);
