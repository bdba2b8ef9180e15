/*
 * Registers the herd kinds, from which items.ts also makes an item for each animal.
 */
import { herdKinds } from '#content/goods/ranch';
import { rows } from '@/cfg';

export default rows('ranch_cattle_db', 'common', herdKinds);
