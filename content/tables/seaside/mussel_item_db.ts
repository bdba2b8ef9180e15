import { pearlRows } from '#content/goods/mussels';
import { rows } from '@/cfg';

export default rows('mussel_item_db', 'common', pearlRows);
