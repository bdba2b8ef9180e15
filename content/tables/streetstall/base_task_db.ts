import { stallForHer, stallForHim } from '#content/goods/series/stall';
import { rows } from '@/cfg';

export default rows('base_task_db', 'common', [...stallForHim.base, ...stallForHer.base]);
