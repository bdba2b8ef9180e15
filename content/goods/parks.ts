/*
 * Lists the park decorations once and derives two tables from the list: the goods that the player
 * buys and the rows that the park uses. Both carry the same id, which links a bought item to its
 * pose and line.
 */
import type { ParkDecorationItemRow } from '@/game/parks/rows';
import { goods, type Thing } from './goods';

type Decoration = readonly [id: number, name: string, look: string, price: number, desc: string, says: string];

/** Decorations for 永兴公园. They cost a beginner the wages of half a day to three days, because somebody has to carry them there. */
const decorations: readonly Decoration[] = [
  [115005001, '火烈鸟立像', 'flamingo', 60, '它一直单腿站着。另一条腿说在休假。', '白鹤亮翅，今天改粉的。'],
  [115005002, '熊猫石墩', 'panda', 80, '坐着就是它的全部工作，它做得很好。', '第二式：不想起来。'],
  [115005003, '大石头脸', 'moai', 120, '从很远的岛上寄来的。它对邮费没有表情。', '都别动！就这一式。'],
  [115005004, '长脖子恐龙', 'sauropod', 160, '能看见公园外面的红绿灯，所以从不闯。', '脖子！脖子再长一点！'],
  [115005005, '不落气球', 'balloon', 40, '绳子那头绑着块砖。砖很轻松，气球很累。', '提气……再提……别飞走！'],
  [115005006, '不化雪人', 'snowman', 100, '石膏的。夏天它替大家凉快。', '两手平举，鼻子放松。'],
  [115005007, '袋鼠摇椅', 'kangaroo', 140, '口袋里能坐一个小孩，或者两袋菜。', '双脚跳！菜别颠出来！'],
  [115005008, '慢慢龟', 'turtle', 90, '摆好以后，它离原来的位置远了两厘米。', '太快了。重来，慢一点。'],
];

/**
 * Leaves out `says`, which only the park row needs. `look` serves as the icon name and as part of
 * the map picture's path.
 */
export const parkItems = goods(
  'building',
  '花店',
  decorations.map(([id, name, look, price, desc]): Thing => [id, name, look, price, desc, { mapIcon: `game/parks/${look}` }]),
);
export const parkDecorations = decorations.map(([id, , look, , , says]): ParkDecorationItemRow => ({ id, pose: `lian_${look}`, says }));
/**
 * Has to equal the id of the first decoration, since nothing derives it from the list.
 */
export const FLAMINGO = 115005001;
