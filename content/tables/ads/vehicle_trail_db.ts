import { rows } from '@/cfg';
import { ItemConst } from '@/zvframework/ItemConst';

export default rows('vehicle_trail_db', 'common', [{ id: 1, vehicleId: ItemConst.ITEM_ID_DPC }]);
