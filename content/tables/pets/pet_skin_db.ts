/*
 * Gives each tag a skin named normal and each coat its own, both under the item's id.
 */
import { coats, tags } from '#content/goods/pets';
import { rows } from '@/cfg';

export default rows('pet_skin_db', 'common', [
  ...tags.map(({ id, petId, icon }) => ({ id, petId, skinName: 'normal', icon: `icon/${icon}` })),
  ...coats.map(({ id, petId, skinName, icon }) => ({ id, petId, skinName, icon: `icon/${icon}` })),
]);
