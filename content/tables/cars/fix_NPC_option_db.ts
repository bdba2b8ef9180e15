/*
 * Joins the coach's general options with those of his talks.
 */
import { coachOptions, coachTalks } from '#content/goods/driving/coach';
import { rows } from '@/cfg';

export default rows('fix_NPC_option_db', 'common', [...coachOptions, ...coachTalks.flatMap((talk) => talk.options)]);
