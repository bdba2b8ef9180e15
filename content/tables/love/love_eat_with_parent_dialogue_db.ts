/*
 * Supplies the table talks held with the heroines' parents.
 */
import { familyTalks } from '#content/goods/love/parents';
import { rows } from '@/cfg';

export default rows('love_eat_with_parent_dialogue_db', 'screens', familyTalks);
