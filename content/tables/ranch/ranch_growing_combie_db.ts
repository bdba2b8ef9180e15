/*
 * Registers the gene combinations, which must cover each ordered pair of parents.
 */
import { combinations } from '#content/goods/ranch';
import { rows } from '@/cfg';

export default rows('ranch_growing_combie_db', 'common', combinations);
