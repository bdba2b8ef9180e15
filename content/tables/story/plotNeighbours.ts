import { everybodys } from '#content/goods/pages/all';
import { threeYuan } from '#content/goods/reminders';
import { byTheWay, neighbours } from '#content/goods/series/neighbours';
import { smallWishes } from '#content/goods/series/smallWishes';
import { rows } from '@/cfg';

export default rows('plot_main_task_db', 'slots', [
  ...neighbours.plot,
  ...byTheWay.plot,
  ...threeYuan.plot,
  ...smallWishes.plot,
  ...everybodys.told.plot,
]);
