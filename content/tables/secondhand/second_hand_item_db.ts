import { secondHandItems } from '#content/goods/secondhand';
import { rows } from '@/cfg';

export default rows('second_hand_item_db', 'common', secondHandItems);
