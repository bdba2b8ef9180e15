/*
 * Lays out the full-screen board with a row of controls below it. From left to right the row holds
 * the day's count with the card switch, the number of cards, the countdown, the refresh by video
 * and the button for asking a certain neighbour. vTrustDialog writes the changing texts and
 * switches the tick.
 */
import { fullScreenDialog } from '@/kit/screens';
import { area, blueButton, column, group, image, picture, pill, plainButton, row, say, space, spot, text, touchable } from '@/kit/words';

/**
 * nodeList is an empty spot that vTrustDialog fills with notices 186 wide and 345 high, as high as
 * the spot itself; five of them take 930 of its 946 units. The board, the gap and the row add up
 * to 384 + 10 + 92 = 486, which fits the column's 492. The tick in nodeUse lies over the empty
 * box, so only the tick has to be switched.
 */
export default fullScreenDialog({ title: '居民委托' }, [
  column(
    [
      area({ width: 984, height: 384 }, [
        picture('game/commissions/board', { x: 0, y: 0 }),
        spot('nodeList', { width: 946, height: 345, x: 0, y: 4 }),
      ]),
      row(
        [
          column(
            [
              row([say('今日剩余可接取次数：'), text('labelTodayAcceptCount', 'bigNumber'), text('labelTodayAcceptMaxCount', 'label')], {
                gap: 2,
                height: 34,
              }),
              touchable(
                'buttonUseCard',
                row(
                  [
                    area({ width: 40, height: 36 }, [
                      picture('2d/ui/kit/checkOff', { x: 0, y: 0 }),
                      group('nodeUse', picture('2d/ui/kit/checkOn'), { x: 0, y: 0 }),
                    ]),
                    say('没有接取次数时，使用委托券接取', 'label'),
                  ],
                  { gap: 8, height: 44 },
                ),
              ),
            ],
            { gap: 6, items: 'start', width: 330 },
          ),
          pill('labelTrustCardAmount', 'placard', { width: 92 }),
          space(),
          column(
            [
              say('下次刷新倒数计时', 'note'),
              text('labelRefreshTime', 'bigNumber', { first: '00:00:00' }),
              say('关了游戏，它也在走', 'note'),
              say('明早也换新的', 'note'),
            ],
            { gap: 0 },
          ),
          column([plainButton('buttonFreeRefresh', '免费刷新', { width: 158, height: 54, icon: 'clapper-board' }), text('labelAdCount', 'note')], {
            gap: 4,
            height: 84,
          }),
          area({ width: 150, height: 84 }, [
            image('spriteLight', 130, { x: 0, y: 12, path: '2d/ui/kit/rays' }),
            blueButton('buttonAssignTrust', '指名帮忙', { width: 140, height: 54, x: 0, y: 12 }),
            say('报酬翻倍', 'note', { x: 0, y: -31 }),
          ]),
        ],
        { gap: 14, width: 964, height: 92 },
      ),
    ],
    { gap: 10, width: 984, height: 492, justify: 'start' },
  ),
]);
