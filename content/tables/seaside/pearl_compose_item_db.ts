import { jewelRows } from '#content/goods/jewels';
import { rows } from '@/cfg';

export default rows('pearl_compose_item_db', 'common', jewelRows);
