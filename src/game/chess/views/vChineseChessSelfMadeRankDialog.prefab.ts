import { tabs } from '@/kit/controls';
import { list } from '@/kit/list';
import { fullScreenDialog } from '@/kit/screens';
import { blueButton, column, icon, plainButton, row, text } from '@/kit/words';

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
              row([icon('hourglass-done', 24), text('labelRefreshTime', 'number', { first: '00:10', width: 62 })], { gap: 4 }),
            ],
            { gap: 10 },
          ),
        ],
        { width: 900, spread: true },
      ),
      list('nodeList', { width: 900, height: 424, cell: [216, 250], columns: 4, gap: 8 }),
    ],
    { gap: 8 },
  ),
]);
