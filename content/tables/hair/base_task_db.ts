/*
 * Joins the base rows of his haircut, her haircut and the shared search for the notes in one
 * table.
 */
import { hairForHer, hairForHim } from '#content/goods/series/hair';
import { hairNotes } from '#content/goods/series/hairNotes';
import { rows } from '@/cfg';

export default rows('base_task_db', 'common', [...hairForHim.base, ...hairForHer.base, ...hairNotes.base]);
