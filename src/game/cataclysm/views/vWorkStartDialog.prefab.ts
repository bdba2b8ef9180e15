import { bar } from '@/kit/controls';
import { windowDialog } from '@/kit/screens';
import { color } from '@/kit/style';
import { area, bubble, column, group, icon, image, mainButton, row, say, text, touchable } from '@/kit/words';
import { bodyCosts, homecoming } from '@/world/work/bodyCosts';

const medal = <const N extends number>(n: N) =>
  group(
    `nodeMedal${n}`,
    area({ width: 50, height: 50 }, [bubble('slot', [], { width: 48, height: 48, x: 0, y: 0 }), image(`spriteMedal${n}`, 34, { x: 0, y: 0 })]),
    {},
  );
const reward = <const N extends number>(n: N) =>
  group(
    `nodeReward${n}`,
    area({ width: 56, height: 56 }, [bubble('slot', [], { width: 54, height: 54, x: 0, y: 0 }), image(`spriteReward${n}`, 38, { x: 0, y: 0 })]),
    {},
  );

const keeper = { who: 'Director', says: '名字写这儿。带回来的，都归你。', face: 'smile' } as const;

export default windowDialog(
  { title: '给镇上干活', keeper, width: 760, height: 452, row: true, gap: 24, padding: { left: 28, right: 28, top: 48, bottom: 24 } },
  [
    column(
      [
        row(
          [
            image('spriteIcon', 84),
            column([row([say('工作名称：', 'label'), text('labelName', 'title', { size: 24 })], { gap: 2 }), text('labelCanWorkTime', 'label')], {
              gap: 6,
              items: 'start',
            }),
          ],
          { gap: 18 },
        ),
        text('labelDesc', 'note', { width: 330 }),
        row(
          [
            group('nodeHour', row([icon('coin', 24), text('labelHour', 'label')], { gap: 6 }), {}),
            group('nodeTimeConsume', row([icon('hourglass-done', 24), text('labelWorkTime', 'label')], { gap: 6 }), {}),
          ],
          { gap: 14 },
        ),
        column([row(bodyCosts(), { gap: 14 }), homecoming()], { gap: 6, items: 'start' }),
        row([say('可能带回来', 'note'), reward(1), reward(2), reward(3), reward(4)], { gap: 8 }),
      ],
      { gap: 14, items: 'start', width: 336 },
    ),
    column(
      [
        row([say('当前等级：', 'label'), text('labelLevel', 'title')], { gap: 4 }),
        row(
          [
            say('经验：', 'label'),
            area({ width: 270, height: 30 }, [
              bar('progressBarExp', { width: 270, height: 18, fill: color.leaf, x: 0, y: 0 }),
              text('labelExp', 'number', { size: 15, x: 0, y: 0 }),
            ]),
          ],
          { gap: 4 },
        ),
        row([medal(1), medal(2), medal(3), medal(4)], { gap: 8 }),
        group('nodeNextMedal', row([text('labelNextMedal', 'note'), image('spriteNextMedal', 30)], { gap: 8 }), {}),
        group(
          'nodeGlove',
          row(
            [
              touchable(
                'buttonUseGlove',
                area({ width: 44, height: 40 }, [
                  bubble('checkOff', [], { width: 40, height: 36, x: 0, y: 0 }),
                  group('nodeUsedGlove', bubble('checkOn', [], { width: 40, height: 36 }), { x: 0, y: 0 }),
                ]),
              ),
              say('戴搬砖手套', 'label'),
              text('labelGloveAmount', 'number'),
            ],
            { gap: 8 },
          ),
          {},
        ),
        mainButton('buttonStart', '开工', { width: 220, height: 64, size: 26 }),
      ],
      { gap: 14, items: 'center', width: 336 },
    ),
  ],
);
