/*
 * Lays out the board in two columns. The left panel has a line of counts above three pages of the
 * same size, 644 by 386: the list of posters, the result of a finished vote and a page for an
 * empty board. The last two start hidden, and the view swaps the pages when the board's data
 * arrives. The right column has the rewards with their progress bar above the buttons. The view
 * reaches the nodes by the names given here, so a name must change in both places.
 */
import { bar } from '@/kit/controls';
import { list } from '@/kit/list';
import { emptyPage } from '@/kit/people';
import { fullScreenDialog } from '@/kit/screens';
import { color } from '@/kit/style';
import { area, bubble, column, group, icon, image, mainButton, panel, plainButton, row, say, text } from '@/kit/words';

/**
 * The icons for love and work lie on the same spot above the winner's name, so they share a size
 * and the view shows one of them.
 */
const kind = (which: string) => icon(which, 60);
/**
 * For the two lesser buttons, which share a row: 2 × 128 and a gap of 8 make 264, within the 288
 * of the panel above.
 */
const small = { height: 46, size: 17, width: 128 } as const;

/** The notice board: posters at the left, rewards for votes at the right. */
export default fullScreenDialog({ title: '下期预测', ground: 'scene/park' }, [
  panel(
    [
      row(
        [
          text('labelNextTime', 'title'),
          row([say('已投'), text('labelBeenVoteAmount', 'number')], { gap: 4 }),
          group('nodeCntVote', row([say('手里还有'), text('labelCurrentVoteCnt', 'number'), say('票')], { gap: 4 })),
        ],
        { width: 640, spread: true },
      ),
      group('nodeVote', list('nodeVoteList', { width: 644, height: 386, cell: [636, 84], columns: 1, gap: 6, padding: 3 })),
      group(
        'nodeResult',
        area({ width: 644, height: 386 }, [
          bubble('card', [], { width: 380, height: 300, x: 0, y: 0 }),
          group('nodeResultLove', kind('heart-with-ribbon'), { x: 0, y: 90 }),
          group('nodeResultWork', kind('toolbox'), { x: 0, y: 90 }),
          text('labelName', 'heading', { size: 32, x: 0, y: 26 }),
          text('labelDesc', 'body', { width: 330, textAlign: 'center', x: 0, y: -34 }),
          text('labelGetVote', 'title', { x: 0, y: -108 }),
          group('nodeOpenForecastResult', area({ width: 2, height: 2 }, []), { x: 0, y: 0, hidden: true }),
        ]),
        { hidden: true },
      ),
      group(
        'nodeEmpty',
        emptyPage(
          { who: 'Director', says: '海报还在糨糊桶里。等一等，马上贴。', face: 'smile', missing: 'framed-picture', leads: '再看一眼' },
          { width: 644, height: 386 },
        ),
        { hidden: true },
      ),
    ],
    { width: 676, height: 470, gap: 8 },
  ),
  column(
    [
      panel(
        [
          say('投得越多，回礼越多', 'title'),
          bar('progressBarReward', { width: 244, height: 16, fill: color.energy }),
          list('nodeRewardList', { width: 262, height: 196, cell: [82, 92], columns: 3, gap: 5, padding: 3 }),
        ],
        { width: 288, gap: 8 },
      ),
      mainButton('buttonGetVote', '去拿票', { width: 200, height: 56 }),
      row([plainButton('buttonResult', '往期结果', small), plainButton('buttonDesAct', '怎么投', small)], { gap: 8 }),
      image('spriteShowPic', { width: 2, height: 2 }),
    ],
    { gap: 10 },
  ),
]);
