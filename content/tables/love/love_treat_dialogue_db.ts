/*
 * Merges two sets of dialogues into one table, so their ids must not overlap.
 */
import { tableTalks } from '#content/goods/love/dinner';
import { outToEat } from '#content/goods/love/meals';
import { rows } from '@/cfg';

export default rows('love_treat_dialogue_db', 'later', [...outToEat, ...tableTalks]);
