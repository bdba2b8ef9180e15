import { hairForHer, hairForHim } from '#content/goods/series/hair';
import { rows } from '@/cfg';

export default rows('base_task_db', 'common', [...hairForHim.base, ...hairForHer.base]);
