/*
 * Supplies the complaints that quarrels list in `questionIds`.
 */
import { complaints } from '#content/goods/love/quarrels';
import { rows } from '@/cfg';

export default rows('love_quarrel_question_db', 'screens', complaints);
