import { sister } from '#content/goods/series/sister';
import { son } from '#content/goods/series/son';
import { rows } from '@/cfg';

export default rows('base_task_db', 'common', [...son.base, ...sister.base]);
