import { goods } from '#content/goods/goods';
import { robotProps } from '#content/goods/robotProps';
import { rows } from '@/cfg';

export default rows('item_template_db', 'common', [
  ...goods('part', '机器人小铺', [
    [10000048, '旧式机芯', 'brown-gear', 260, '停了很多年，一碰又记起来了。'],
    [10000049, '金色机芯', 'card-gear', 520, '小光看见它，眼睛亮了一格。'],
    [10000123, '自动收集垃圾组件蓝图', 'plan-broom', 0, '线条很乱，梦想很清楚。'],
  ]),
  // Robots' props have no price: they are won, and are of use only in the ring.
  ...goods(
    'part',
    '机甲格斗馆',
    robotProps.map(({ id, name, icon, desc }) => [id, name, `capsule-${icon}`, 0, desc]),
  ),
]);
