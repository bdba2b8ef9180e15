/*
 * Publishes the fight lines, which checks.ts holds to 18 signs.
 */
import { fightLines } from '#content/goods/drivers';
import { rows } from '@/cfg';

export default rows('security_fighting_dialogue_db', 'common', fightLines);
