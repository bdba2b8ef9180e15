/*
 * Lays out the full-screen shop for points: a narrow column with the keeper, the balance and the
 * recycling button, beside a wide panel with the offers. The strings such as labelLoyalty and
 * nodeList name the nodes that the dialog class fills and moves, so a renamed node has to be
 * renamed there too. Data flows in only from that class.
 */
import { list } from '@/kit/list';
import { meeting } from '@/kit/people';
import { fullScreenDialog } from '@/kit/screens';
import { area, bubble, column, group, image, panel, row, say, text, touchable } from '@/kit/words';

/**
 * Shared by the three blocks of the left column, so that their edges line up.
 */
const side = 276;

/**
 * Four cells of 158 with three gaps of 6 take 650, which fits the list's 656.
 */
export default fullScreenDialog({ title: '积分商店' }, [
  column(
    [
      meeting('keeper', { who: 'p12', face: 'talk', says: '', at: 'store' }, { width: side, height: 288 }, []),
      bubble(
        'panel',
        [
          image('spriteHeader', { width: 64, height: 74 }),
          column([say('攒下来的', 'note'), row([image('spritePoints', 28, { path: 'icon/star' }), text('labelLoyalty', 'bigNumber')], { gap: 6 })], {
            gap: 2,
            items: 'start',
          }),
        ],
        { row: true, gap: 14, width: side, height: 88, padding: { left: 18, right: 10, top: 0, bottom: 0 } },
      ),
      touchable(
        'buttonRecycle',
        bubble(
          'card',
          [
            area({ width: 56, height: 56 }, [
              group('nodeRecycleRotate', image('spriteRecycle', 52, { path: 'icon/recycling-symbol' }), { x: 0, y: 0 }),
            ]),
            column([say('旧东西换积分', 'title'), say('放着也是放着', 'note')], { gap: 0, items: 'start' }),
          ],
          { row: true, gap: 12, width: side, height: 84, justify: 'center' },
        ),
      ),
    ],
    { gap: 14 },
  ),
  panel(
    [
      row([text('labelRewardAd', 'note'), group('nodeTurnTime', text('labelTurnTime', 'note'))], { width: 654, height: 26, spread: true }),
      list('nodeList', { width: 656, height: 424, cell: [158, 162], columns: 4, gap: 6 }),
    ],
    { width: 692, height: 488, gap: 8, padding: { left: 16, right: 16, top: 12, bottom: 12 } },
  ),
]);
