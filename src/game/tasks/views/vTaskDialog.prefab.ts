import { tabs } from '@/kit/controls';
import { list } from '@/kit/list';
import { emptyPage } from '@/kit/people';
import { piece } from '@/kit/piece';
import { windowDialog } from '@/kit/screens';
import { color } from '@/kit/style';
import { area, blueButton, bubble, column, group, icon, image, inset, mainButton, row, rule, say, space, text, touchable } from '@/kit/words';
import { rowHeight } from './vTaskItem.prefab';

const tasks = () => list('nodeListTasks', { width: 330, height: 262, cell: [320, rowHeight()], gap: 8 });

const reward = <const N extends 1 | 2 | 3>(n: N) =>
  group(
    `nodeReward${n}`,
    bubble('slot', [image(`spriteReward${n}`, 44), text(`labelAmount${n}`, 'number')], { width: 88, height: 84, gap: 0, padding: 6 }),
  );

const DETAIL = { width: 376, height: 384 } as const;
const keeper = { who: 'role', says: '一件一件来，先挑顺手的。' };

export default windowDialog({ title: '要做的事', keeper, width: 760, height: 456, row: true, items: 'start', gap: 16 }, [
  column(
    [
      tabs('tabsWhen', { tabWidth: 105, tabs: [{ says: '现在' }, { says: '等等' }, { says: '做完' }] }),
      piece(() => tasks().build()) as ReturnType<typeof tasks>,
      group(
        'nodeDebt',
        bubble(
          'insetLight',
          [
            group(
              'nodeGoals',
              touchable(
                'buttonDebt',
                row(
                  [
                    icon('coin-handshake', 32),
                    text('labelDebt', 'note', { width: 262 }),
                    group('nodeMore', text('labelMore', 'note', { color: color.plate })),
                  ],
                  { gap: 8, padding: { top: 6, bottom: 6 } },
                ),
              ),
            ),
            group(
              'nodeEarn',
              row([icon('hammer', 28), text('labelEarn', 'note', { width: 186 }), blueButton('buttonEarn', '前往', { width: 76, height: 48 })], {
                gap: 8,
              }),
            ),
          ],
          { width: 326, gap: 6, padding: 8 },
        ),
      ),
    ],
    { gap: 8, height: 384, width: 330 },
  ),
  // Keeps its size on a page without tasks, so that the tabs stay where they are.
  area(DETAIL, [
    group(
      'nodeDetail',
      inset(
        [
          text('labelDesc', 'body', { width: 340 }),
          rule(340),
          group('nodeTip', row([say('提示', 'title'), text('labelTip', 'note', { width: 286 })], { gap: 12, items: 'start' })),
          space(),
          column(
            [
              group('nodeReward', row([reward(1), reward(2), reward(3)], { gap: 10 })),
              group(
                'nodeFavour',
                row(
                  [
                    say('全部办完', 'note'),
                    icon('red-heart', 24),
                    text('labelFavourFeel', 'number'),
                    icon('coin-handshake', 26),
                    text('labelFavourCoins', 'number'),
                  ],
                  { gap: 6 },
                ),
              ),
              group('nodeNoReward', say('做完了，心里踏实。', 'note')),
              group('nodeBrings', row([image('spriteBrings', { width: 176, height: 99 }), text('labelBrings', 'note', { width: 152 })], { gap: 12 })),
              row(
                [
                  blueButton('buttonTopping', '置顶', { width: 120 }),
                  mainButton('buttonGo', '前往', { width: 140 }),
                  mainButton('buttonClaim', '领取', { label: 'labelClaim', width: 140 }),
                ],
                { gap: 12 },
              ),
            ],
            { gap: 12, items: 'start' },
          ),
        ],
        { ...DETAIL, gap: 12, items: 'start' },
      ),
      { x: 0, y: 0 },
    ),
  ]),
  emptyPage(
    {
      who: 'TalentMarket',
      at: 'agency',
      says: '眼下没有要做的事？我这儿的活，多得贴不下。',
      missing: 'clipboard',
      leads: '去人才市场',
      to: 'BuildingTalentMarket',
    },
    { width: 724, height: 384, x: 0, y: -10 },
  ),
]);
