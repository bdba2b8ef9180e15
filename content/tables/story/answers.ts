/*
 * Passes the options for reminders to the table that `debtAnswers.ts` also fills.
 */
import { reminderOptions } from '#content/goods/reminders';
import { rows } from '@/cfg';

export default rows('fix_NPC_option_db', 'common', reminderOptions);
