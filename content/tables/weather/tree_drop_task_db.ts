import { hat, kite } from '#content/tables/parks/kite.story';
import { rows } from '@/cfg';

export default rows('tree_drop_task_db', 'common', [kite, hat]);
