/*
 * Publishes the quarrel lines, which checks.ts holds to 18 signs.
 */
import { quarrelLines } from '#content/goods/drivers';
import { rows } from '@/cfg';

export default rows('security_quarrel_dialogue_db', 'common', quarrelLines);
