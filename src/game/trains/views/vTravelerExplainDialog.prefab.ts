import { icon } from '@/kit/words';
import { PAGE, page, shown } from '@/world/work/explained';
import { workPages } from '@/world/work/workPages';

export default workPages(
  { title: '火车怎么赚钱', keeper: { who: 'StationMaster', says: '先听完，再上车。' }, padding: { left: 20, right: 20, top: 40, bottom: 20 } },
  PAGE,
  [
    page(
      [shown('trains/wagon1', -50, 0, 90, 93), shown('trains/wagon3', 50, 0, 90, 93)],
      '先装货',
      '地里种的、林子里捡的、蚌里开的，都能上车。',
      '一种货一节车厢。头一节白送。',
    ),
    page(
      [shown('trains/paper', 0, 0, 96, 160), icon('speech-balloon', 54, { x: 30, y: 26 })],
      '再听消息',
      '小道消息说三个地方抢着要，只有两个是真的。',
      '可以花点工夫打听，也可以赌一把。',
    ),
    page(
      [shown('trains/place7', 46, 14, 92, 128), shown('trains/upFar', -50, 22, 34, 44), shown('trains/up', -10, 14, 26, 34)],
      '挑个地方',
      '箭头越多，说的价越高。',
      '消息里没点名的地方，箭头只是听说。',
    ),
    page(
      [shown('trains/engine', -10, 0, 130, 107), shown('trains/smoke', -50, 66, 98, 48)],
      '路上会折损',
      '跟走多远有关，跟走多久没关系。',
      '加速省的是时间，不是菜叶子。',
    ),
    page(
      [shown('trains/flag', 40, 20, 72, 96), shown('trains/railAhead', -30, -30, 120, 20)],
      '半路能转运',
      '在路上也能改主意，再付一次新的路费。',
      '赶在岔路口之前改，比较便宜。',
    ),
    page(
      [shown('trains/place1', 0, 10, 100, 140), icon('coin', 44, { x: 66, y: -40 })],
      '回到永兴',
      '没卖掉的货，到家按原价收。',
      '空车回家不要钱，也不要时间。',
    ),
  ],
  '开车！',
);
