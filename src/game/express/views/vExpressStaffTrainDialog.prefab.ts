import type { Label } from '@/engine/label';
import type { Node } from '@/engine/node';
import type { Piece } from '@/kit/piece';
import { windowDialog } from '@/kit/screens';
import { card, group, icon, okButton, row, say, space, text } from '@/kit/words';
import type { ScleableButton } from '@/zvframework/component/ScleableButton';

type Way<N extends number> = Piece<
  { [K in `nodeItem${N}`]: Node } & { [K in `labelRate${N}` | `labelTrain${N}`]: Label } & { [K in `button${N}`]: ScleableButton }
>;
const way = <const N extends 1 | 2 | 3>(n: N, picture: Piece, name: string, says: string) =>
  group(
    `nodeItem${n}`,
    card(
      [
        picture,
        say(name, 'title'),
        say(says, 'note', { width: 140, textAlign: 'center' }),
        space(),
        text(`labelRate${n}`, 'label'),
        okButton(`button${n}`, '培养', { width: 140, label: `labelTrain${n}`, size: 18, ...(n < 3 && { icon: 'coin', numeric: true }) }),
      ],
      { width: 168, height: 252, gap: 7, padding: 12 },
    ),
  ) as unknown as Way<N>;

export default windowDialog({ title: '送去培训', keeper: { who: 'ExpressChief', says: '学完回来，位置给他留着。' }, width: 600, gap: 12 }, [
  row(
    [
      way(1, icon('books', 56), '看书自学', '站里那本手册，缺了两页。'),
      way(2, icon('man-teacher', 56), '请人来教', '退休的老邮差，一句顶三句。'),
      way(3, icon('video', 56), '看录像课', '讲得慢，记得牢。'),
    ],
    { gap: 10 },
  ),
  say('关了游戏，培训也不停。', 'note'),
]);
