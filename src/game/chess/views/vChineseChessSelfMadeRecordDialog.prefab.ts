import { list } from '@/kit/list';
import { standing } from '@/kit/people';
import { fullScreenDialog } from '@/kit/screens';
import { area, column, plainButton, row, say, text } from '@/kit/words';

export default fullScreenDialog({ title: '我的残局', ground: 'game/chessClub/bench', justify: 'center' }, [
  column(
    [
      row(
        [
          row([say('墙上挂着', 'title'), text('labelCount', 'number')], { gap: 8 }),
          plainButton('buttonRewardPreview', '奖励', { width: 120, height: 48, icon: 'wrapped-gift' }),
        ],
        { width: 880, spread: true },
      ),
      area({ width: 880, height: 424 }, [
        // The opponent who tests the boards stands below the first row of boards, and is hidden when there is a second row.
        standing('tester', { who: 'ChessOwner', says: '', face: 'smile' }, { x: -300, y: -128, width: 176, widest: 260, beside: true }),
        list('nodeList', { width: 880, height: 424, cell: [210, 250], columns: 4, gap: 8, x: 0, y: 0 }),
      ]),
    ],
    { gap: 8 },
  ),
]);
