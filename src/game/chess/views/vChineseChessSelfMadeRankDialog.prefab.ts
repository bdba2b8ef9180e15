/*
 * Lays out the list of boards by all players: tabs and refresh controls in a row on top, the list
 * below. The page for an empty list shares the list's area and starts hidden; the dialog shows it
 * if there are still no entries two seconds after asking.
 */
import { tabs } from '@/kit/controls';
import { list } from '@/kit/list';
import { emptyPage } from '@/kit/people';
import { fullScreenDialog } from '@/kit/screens';
import { area, blueButton, column, pill, plainButton, row } from '@/kit/words';

/**
 * The tabs must keep the order of `kinds` in the dialog, which picks the list by the index of the
 * tab. Four 216-unit cells with three gaps of 8 take 888 of the list's 900 units.
 */
export default fullScreenDialog({ title: '街坊残局', ground: 'game/chessClub/fence', justify: 'center' }, [
  column(
    [
      row(
        [
          tabs('tabs', {
            tabs: [
              { says: '推荐', button: 'buttonRecommend' },
              { says: '热门', button: 'buttonHot' },
              { says: '最新', button: 'buttonNew' },
            ],
          }),
          row(
            [
              plainButton('buttonRewardPreview', '奖励', { width: 120, height: 48, icon: 'wrapped-gift' }),
              blueButton('buttonRefresh', '换一批', { width: 130, height: 48 }),
              pill('labelRefreshTime', 'hourglass-done', { width: 112 }),
            ],
            { gap: 10 },
          ),
        ],
        { width: 900, spread: true },
      ),
      area({ width: 900, height: 424 }, [
        list('nodeList', { width: 900, height: 424, cell: [216, 250], columns: 4, gap: 8, x: 0, y: 0 }),
        emptyPage(
          { who: 'ChessOldMan', says: '风太大，全刮跑了。再挂一回看看？', missing: 'chess-pawn', leads: '再看看' },
          { width: 620, height: 300, x: 0, y: 0, hidden: true },
        ),
      ]),
    ],
    { gap: 8 },
  ),
]);
