import { list } from '@/kit/list';
import { standing } from '@/kit/people';
import { fullScreenDialog } from '@/kit/screens';
import { area, blueButton, column, group, mainButton, panel, plainButton, row, say, text } from '@/kit/words';

/** The stones of the day, and 应老板, who sells them. */
export default fullScreenDialog({ title: '挑原石', money: true, ground: 'game/stonehall/shop' }, [
  panel([list('nodeStones', { width: 490, height: 396, cell: [156, 190], rows: 2, gap: 8, padding: 3 })]),
  area({ width: 430, height: 488 }, [
    standing('keeper', { who: 'StoneKeeper', says: '一口价。……先看看也行。', face: 'smile' }, { width: 190, widest: 260, x: 0, y: 34 }),
    group(
      'nodeChosen',
      panel(
        [
          row([text('labelName', 'name'), say('·', 'title'), text('labelWeight', 'title')], { gap: 8 }),
          row(
            [
              mainButton('buttonLook', '拿近了看', { width: 176, height: 56 }),
              blueButton('buttonBuy', '买 下', { width: 176, height: 56, label: 'labelBuy' }),
            ],
            {
              gap: 12,
            },
          ),
        ],
        { width: 410, height: 132, gap: 8 },
      ),
      { x: 0, y: -158, hidden: true },
    ),
    group(
      'nodeNothing',
      column(
        [
          say('点一块石头。', 'title', { color: 0xfff6d8 }),
          say('皮上的斑是记号，拿近了看，还能砍价。', 'note', { color: 0xfff6d8 }),
          say('玉点藏在皮下：有玉点准有玉，没有就看运气。', 'note', { color: 0xfff6d8 }),
          blueButton('buttonCut', '去切石头', { width: 176, height: 56 }),
        ],
        { gap: 14 },
      ),
      { x: 0, y: -158 },
    ),
    group('nodeRefresh', plainButton('buttonRefresh', '换一批', { width: 136, height: 46, icon: 'video' }), { x: -146, y: -52 }),
  ]),
]);
