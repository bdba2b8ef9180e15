import { tabs } from '@/kit/controls';
import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { area, bubble, color, column, group, icon, image, inset, okButton, row, rule, say, text, touchable } from '@/kit/words';

const line = <const F extends string, const G extends string>(field: F, says: string, label: G) =>
  group(field, row([say(says, 'note', { width: 76 }), text(label, 'label')], { gap: 6, items: 'start' }));

const book = group(
  'nodeBook',
  row(
    [
      column(
        [
          area({ width: 330, height: 48 }, [
            touchable(
              'buttonBookAnimType',
              bubble(
                'card',
                [
                  row(
                    [
                      text('labelBookAnimType', 'title', { width: 60 }),
                      group('nodeBookAnimTypeUp', icon('down-arrow', 22)),
                      group('nodeBookAnimTypeDown', icon('up-arrow', 22)),
                    ],
                    { gap: 8 },
                  ),
                ],
                {
                  width: 150,
                  height: 46,
                },
              ),
              { x: -88, y: 0 },
            ),
          ]),
          list('nodeBookList', { width: 330, height: 340, cell: [104, 112], columns: 3, gap: 6 }),
        ],
        { gap: 6 },
      ),
      inset(
        [
          row(
            [
              image('spriteCattle', 96),
              column(
                [text('labelName', 'name'), text('labelDes', 'note', { width: 200, first: '养过的，翻开就能看见。没养过的，先空着，给它留个座。' })],
                { gap: 4, items: 'start' },
              ),
            ],
            { gap: 12 },
          ),
          group(
            'nodeFacts',
            column(
              [
                rule(330),
                say('基础信息', 'title', { color: color.plate }),
                line('nodeGender', '性别:', 'labelGender'),
                line('nodeLv', '品质:', 'labelLv'),
                line('nodeType', '种类:', 'labelType'),
                line('nodeAge', '寿命:', 'labelAge'),
                line('nodeWeight', '体重上限:', 'labelWeight'),
                line('nodeMoney', '盈利方式:', 'labelMoneyWay'),
                line('nodeMating', '交配次数:', 'labelMating'),
                line('nodeMilk', '产出频率:', 'labelMilk'),
              ],
              { gap: 5, items: 'start' },
            ),
          ),
        ],
        { width: 366, height: 394, gap: 5, justify: 'center', padding: 14 },
      ),
      group(
        'nodeBookAnimType',
        bubble('card', [list('nodeBookListAnimType', { width: 140, height: 156, cell: [136, 48], gap: 4 })], { width: 156, padding: 8 }),
        { x: -278, y: 66 },
      ),
    ],
    { gap: 14 },
  ),
);
const guide = group(
  'nodeGuide',
  row(
    [
      list('nodeGuideList', { width: 246, height: 394, cell: [240, 54], gap: 6 }),
      inset([text('labelNameGuide', 'name'), rule(400), text('labelDescGuide', 'body', { width: 410 })], {
        width: 450,
        height: 394,
        gap: 12,
        items: 'start',
        padding: 20,
      }),
    ],
    { gap: 14 },
  ),
  { hidden: true },
);
const achievements = group(
  'nodeAch',
  row(
    [
      area({ width: 330, height: 394 }, [
        list('nodeAchList', { width: 330, height: 394, cell: [104, 112], columns: 3, gap: 6, x: 0, y: 0 }),
        column([icon('trophy', 96), say('培养神牛', 'title')], { gap: 10, x: 0, y: 0 }),
      ]),
      inset(
        [
          say('解锁条件', 'title', { color: color.plate }),
          row([say('培养出一头神牛（', 'body'), text('labelAchCount', 'number', { first: '0' }), say('/1）', 'body')], { gap: 0 }),
          rule(330),
          say('奖励', 'title', { color: color.plate }),
          say('穆伯还在想，送什么配得上它。', 'body'),
          list('nodeAchRewardList', { width: 330, height: 110, cell: [100, 100], rows: 1, gap: 8 }),
          okButton('buttonAchTake', '领取奖励', { width: 160 }),
        ],
        { width: 366, height: 394, gap: 12, items: 'start', padding: 16 },
      ),
    ],
    { gap: 14 },
  ),
  { hidden: true },
);

export default area({ width: 1024, height: 576 }, [
  windowDialog(
    {
      title: '牧场手册',
      width: 900,
      height: 470,
      row: true,
      gap: 12,
      items: 'start',
      keeper: { who: 'RanchOwner', says: '这页是豆豆。它踩过，所以有个印。', face: 'smile' },
    },
    [
      tabs('tabsMode', {
        upright: true,
        tabs: [
          { says: '图鉴', icon: 'open-book', button: 'buttonBook' },
          { says: '技巧', icon: 'light-bulb', button: 'buttonGuide' },
          { says: '成就', icon: 'trophy', button: 'buttonAch' },
        ],
      }),
      area({ width: 740, height: 396 }, [area({ width: 740, height: 396, x: 0, y: 0 }, [book, guide, achievements])]),
    ],
  ),
]);
