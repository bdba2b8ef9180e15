/*
 * Numbers the mud places from 1 in plan order, so reordering them changes ids.
 */
import { MUD_BACK, mud } from '#content/city/plan';
import { rows } from '@/cfg';

export default rows(
  'clean_street_sludge_pos_db',
  'slot1',
  mud.map(({ type }, i) => ({ id: i + 1, type, generateInterval: MUD_BACK })),
);
