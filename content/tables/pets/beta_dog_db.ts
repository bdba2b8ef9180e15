/*
 * Copies the dogs listed beside the chase story into their table.
 */
import { betaDogs } from '#content/tables/pets/chase.story';
import { rows } from '@/cfg';

export default rows('beta_dog_db', 'common', [...betaDogs]);
