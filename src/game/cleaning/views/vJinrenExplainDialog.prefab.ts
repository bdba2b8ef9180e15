/*
 * Lays out five pages on drawing a route, each with a numbered picture above its text. The scores
 * and battery amounts are plain text here, so they must be kept equal to the tables by hand.
 */
import { column, picture, say } from '@/kit/words';
import { workPages } from '@/world/work/workPages';

const SIZE = { width: 440, height: 226 } as const;
const page = (n: number, says: string) =>
  column([picture(`game/sweeping/page${n}`, { width: 420, height: 150 }), say(says, 'body', { width: 420, textAlign: 'center' })], { gap: 10 });

export default workPages(
  { title: '怎么画路线', keeper: { who: 'Toilet', says: '一笔画，我扫地也是一笔。' } },
  SIZE,
  [
    page(1, '手指放在车车上，往外拉。原路拉回来，线就卷回去。'),
    page(2, '钱袋100，感叹号50，星星200。够了分，才发车。'),
    page(3, '走一格耗电5。闪电扣10分，多给25的电。'),
    page(4, '不满意，点“擦掉”，再点一下线，全没了。'),
    page(5, '车车照着线走，你忙你的。跑完了，回来领东西。'),
  ],
  '开始画',
);
