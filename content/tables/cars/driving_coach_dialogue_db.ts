/*
 * Fills the table of dialogues from the module of the coach.
 */
import { coachDialogues } from '#content/goods/driving/coach';
import { rows } from '@/cfg';

export default rows('driving_coach_dialogue_db', 'common', coachDialogues);
