import { rows } from '@/cfg';
import { ItemConst as Item } from '@/zvframework/ItemConst';

// `slotName` and `attName` name a picture of the figure `headwear`.
export default rows('role_headwear_db', 'common', [
  { id: Item.ITEM_ID_ROLE_HAT, slotName: 'cap', attName: 'cap-blue', bCoversHair: true },
  { id: 104002213, slotName: 'sunglasses', attName: 'sunglasses' },
  { id: 104002216, slotName: 'straw', attName: 'straw-yellow', bCoversHair: true },
  { id: 10056, slotName: 'sunglasses', attName: 'sunglasses' },
  { id: 6503, slotName: 'pixel', attName: 'pixel-yellow', bCoversHair: true },
  { id: 10000250, slotName: 'lion', attName: 'lion-red', bCoversHair: true },
  { id: 10003391, slotName: 'diving', attName: 'diving' },
]);
