import { windowDialog } from '@/kit/screens';
import { area, bubble, column, group, icon, row, say, touchable } from '@/kit/words';

const phase = <const N extends string, const A extends string>(field: N, active: A, name: string, x: number) =>
  touchable(
    field,
    area({ width: 196, height: 56 }, [
      bubble('card', [say(name, 'title')], { width: 192, height: 52, x: 0, y: 0 }),
      group(active, bubble('cardOn', [say(name, 'title')], { width: 192, height: 52 }), { x: 0, y: 0, hidden: true }),
    ]),
    { x, y: 0 },
  );
const way = <const N extends string>(field: N, which: string, name: string, note: string) =>
  touchable(
    field,
    bubble('card', [icon(which, 84), say(name, 'title', { size: 24 }), say(note, 'note', { width: 160, textAlign: 'center' })], {
      width: 196,
      height: 210,
      gap: 12,
    }),
  );

export default windowDialog(
  { title: '重建永兴', keeper: { who: 'Director', says: '慢慢来，房子又不会跑。', face: 'smile' }, width: 700, height: 400, gap: 20 },
  [
    area({ width: 420, height: 58 }, [phase('buttonPhase1', 'active1', '灾后重建', -104), phase('buttonPhase2', 'active2', '温饱工程', 104)]),
    column([
      group(
        'nodePage1',
        row(
          [
            way('button1', 'money-bag', '重建捐款', '捐多少都写在墙上'),
            way('button2', 'hammer-and-wrench', '重建房屋', '一桶泥，一车砖'),
            way('button3', 'speech-balloon', '问一问', '方主任有半杯茶的工夫'),
          ],
          { gap: 16 },
        ),
        {},
      ),
      group(
        'nodePage2',
        row(
          [
            way('buttonPhase21', 'money-bag', '温饱捐款', '种子也要花钱'),
            way('buttonPhase22', 'sheaf-of-rice', '提交物资', '一镇人的饭'),
            way('buttonPhase23', 'speech-balloon', '问一问', '地里的事也能问'),
          ],
          { gap: 16 },
        ),
        { hidden: true },
      ),
    ]),
  ],
);
