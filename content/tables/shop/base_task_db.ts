import { shops } from '#content/goods/series/shops';
import { rows } from '@/cfg';

export default rows('base_task_db', 'common', shops.base);
