/*
 * Hands the ready-made `answersAtTheDoor` to `fix_NPC_option_db` as common rows.
 */
import { answersAtTheDoor } from '#content/goods/moving';
import { rows } from '@/cfg';

export default rows('fix_NPC_option_db', 'common', answersAtTheDoor);
