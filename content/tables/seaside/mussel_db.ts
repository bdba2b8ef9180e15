import { musselRows } from '#content/goods/mussels';
import { rows } from '@/cfg';

export default rows('mussel_db', 'common', musselRows);
