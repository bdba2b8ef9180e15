/*
 * Publishes the lines that open a fight with a driver.
 */
import { fightOpenings } from '#content/goods/drivers';
import { rows } from '@/cfg';

export default rows('security_fight_pre_dialogue_db', 'common', fightOpenings);
