/*
 * Publishes the hybrid book's pages, which farm.story.ts derives from its steps.
 */
import { notices } from '#content/tables/farm/farm.story';
import { rows } from '@/cfg';

export default rows('farm_hybridization_show_db', 'common', notices);
