/*
 * Lays out the board as a window with upright tabs beside an area of 560 by 420, in which two
 * pages lie on top of each other. The page of ranks holds the list, an empty page in the same
 * place and a row with the player's own rank and score. The page of rewards holds just its list
 * and starts hidden; the dialog's code switches between the two when a tab is chosen.
 */
import { tabs } from '@/kit/controls';
import { list } from '@/kit/list';
import { emptyPage } from '@/kit/people';
import { windowDialog } from '@/kit/screens';
import { area, blueButton, column, group, price, row, say, space, text } from '@/kit/words';

/**
 * The order of the tabs, rank and then reward, has to match the page numbers 0 and 1 in the
 * dialog's code, which decide which group is active.
 */
export default windowDialog(
  { title: '赛季排行', keeper: { who: 'Fugui', says: '第一名请客，这是规矩。' }, width: 700, height: 488, row: true, items: 'start', gap: 14 },
  [
    tabs('tabsPages', {
      upright: true,
      tabs: [
        { says: '排 名', icon: 'trophy', button: 'buttonRank' },
        { says: '奖 励', icon: 'wrapped-gift', button: 'buttonReward' },
      ],
    }),
    area({ width: 560, height: 420 }, [
      group(
        'nodeRank',
        column(
          [
            area({ width: 556, height: 364 }, [
              list('nodeRankList', { width: 556, height: 364, cell: [540, 52], gap: 6, x: 0, y: 0 }),
              group(
                'nodeNoRank',
                emptyPage(
                  {
                    who: 'NPCBrickWorker2',
                    says: '还没有人上榜。先上工，再上榜。',
                    at: 'site',
                    missing: 'trophy',
                    leads: '去工地',
                    to: 'NPCGongtou',
                  },
                  { width: 540, height: 360 },
                ),
                { x: 0, y: 0 },
              ),
            ]),
            row(
              [
                say('我的排名', 'label'),
                text('labelMyRank', 'title', { first: '暂无排名' }),
                space(),
                price('labelMyScore'),
                blueButton('buttonTitles', '称号', { width: 90, height: 44 }),
              ],
              {
                width: 530,
                gap: 10,
              },
            ),
          ],
          { gap: 14 },
        ),
        { x: 0, y: 0 },
      ),
      group('nodeReward', list('nodeRewardList', { width: 556, height: 416, cell: [540, 92], gap: 8 }), { x: 0, y: 0, hidden: true }),
    ]),
  ],
);
