import { dayTasks } from '#content/goods/newyear/dayTasks';
import { rows } from '@/cfg';

export default rows('year2024_task_db', 'common', dayTasks);
