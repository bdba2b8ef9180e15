/*
 * Registers the rows built in goods/dreams as dream_db, in slot2.
 */
import { dreamRows } from '#content/goods/dreams';
import { rows } from '@/cfg';

export default rows('dream_db', 'slot2', dreamRows);
