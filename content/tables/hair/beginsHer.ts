/*
 * Sets the conditions that begin both hair series for her, with the same arguments as asksHer in
 * the story files.
 */
import { hairBegins } from '#content/goods/series/hair';
import { hairNotesBegin } from '#content/goods/series/hairNotes';
import { rows } from '@/cfg';

export default rows('task_trigger_condition_db', 'slot2', [hairBegins(31), hairNotesBegin(52)]);
