/*
 * Maps item 10_000_185 to the pet PET_ID.CATTLE.
 */
import { rows } from '@/cfg';
import { PET_ID } from '@/game/pets/rows';

export default rows('pet_item_to_pet_id_db', 'common', [{ id: 10_000_185, petId: PET_ID.CATTLE }]);
