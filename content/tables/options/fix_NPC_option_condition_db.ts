/*
 * Supplies the greeting conditions, ready-made elsewhere, as rows of
 * `fix_NPC_option_condition_db`.
 */
import { greetingConditions } from '#content/goods/greetings';
import { rows } from '@/cfg';

export default rows('fix_NPC_option_condition_db', 'common', greetingConditions);
