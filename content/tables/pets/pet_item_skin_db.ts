import { HELMET, pets } from '#content/goods/pets';
import { rows } from '@/cfg';

/** On a building site everybody wears a helmet. */
const HELMETS = 725_004_000;
export default rows(
  'pet_item_skin_db',
  'common',
  pets.map(({ id }) => ({ id: HELMETS + id, petId: id, itemId: HELMET, skinId: HELMETS + id, skinName: 'normal+helmet' })),
);
