import { HELMET, pets } from '#content/goods/pets';
import { rows } from '@/cfg';

/** First id of the shapes with a helmet, which all pets wear on building sites. */
const HELMETS = 725_004_000;
export default rows(
  'pet_item_skin_db',
  'common',
  pets.map(({ id }) => ({ id: HELMETS + id, petId: id, itemId: HELMET, skinId: HELMETS + id, skinName: 'normal+helmet' })),
);
