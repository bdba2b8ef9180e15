/*
 * Supplies the progress steps from `forHer`, under 'slot2'.
 */
import { forHer } from '#content/goods/love/lines';
import { rows } from '@/cfg';

export default rows('love_progress_db', 'slot2', forHer.steps);
