import { ornamentItems } from '#content/goods/district';
import { rows } from '@/cfg';

export default rows('item_template_db', 'common', ornamentItems);
