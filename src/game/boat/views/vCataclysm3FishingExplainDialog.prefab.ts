import { color } from '@/kit/style';
import { flat } from '@/kit/words';
import { PAGE, page, shown } from '@/world/work/explained';
import { workPages } from '@/world/work/workPages';

const night = flat(0x1f4f86, { width: 230, height: 196, x: 0, y: 0 });
const day = flat(0x8fd6ee, { width: 230, height: 196, x: 0, y: 0 });

export default workPages(
  { title: '海里怎么钓', keeper: { who: 'NPCFishMan', says: '船是拼的，胆子是真的。' } },
  PAGE,
  [
    page(
      [night, shown('boat/rim', 0, -8, 170, 170), shown('boat/sleeper', 10, -6, 124, 81), shown('boat/eyes', -84, 66, 44, 20)],
      '灯五秒亮一回',
      '声波照出一个圆，照见谁在睡觉。',
      '圆没了，鱼还在。记住它往哪儿游，等它游到钩子底下。',
    ),
    page(
      [day, shown('boat/grumpHooked', 8, -20, 200, 130), shown('boat/hook', -66, 66, 34, 38)],
      '咬钩了就别停手',
      '脾气大的会挣。点屏幕，一秒三下以上，把劲条点满。',
      '松了手，它就走了，还会记得你。',
    ),
    page(
      [night, flat(color.paper, { width: 200, height: 3, x: 0, y: 40 }), shown('boat/box', -50, -40, 70, 70), shown('boat/brusher', 44, 4, 104, 68)],
      '箱子里有好东西',
      '海底的箱子会装着冰冻弹和大声波。',
      '冰冻弹叫鱼都站住，大声波把整片海的灯都打开。',
    ),
  ],
  '出海',
);
