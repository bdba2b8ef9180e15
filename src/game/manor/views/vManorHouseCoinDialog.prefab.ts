/*
 * Lays out the house coin window: the jar and its count on the left, the comfort level, the speed
 * and the two buttons on the right. The ceiling stands in two places, and as each field needs its
 * own name, the second is labelMaxCoin2. The advert row has a fixed height, so it keeps its place
 * when the button and the count are hidden. nodeNextComfort is a group, so the view can hide that
 * whole line at the last level.
 */
import { windowDialog } from '@/kit/screens';
import { area, bubble, column, group, image, mainButton, picture, plainButton, row, say, text } from '@/kit/words';

const JAR = { width: 190, height: 214 } as const;
/**
 * All three jars lie on the same spot at the same size, so the view must keep just one of them
 * active at a time.
 */
const jar = <const N extends string>(field: N, n: number) => group(field, picture(`game/manor/jar${n}`, JAR), { x: 0, y: 0 });

/** The jar with the house coins. */
export default windowDialog({ title: '存钱罐', width: 620, gap: 12, keeper: { who: 'NPCSister', says: '嘘，它在数。数到一半了。' } }, [
  row(
    [
      column(
        [
          area(JAR, [jar('nodelevel1', 1), jar('nodelevel2', 2), jar('nodelevel3', 3)]),
          row([text('labelGeneratedCoin', 'bigNumber'), text('labelMaxCoin', 'number')], { gap: 3 }),
        ],
        { gap: 4 },
      ),
      column(
        [
          bubble(
            'insetLight',
            [
              image('spriteIcon', 62),
              column(
                [
                  row([say('舒适度', 'title'), text('labelComfortValue', 'bigNumber')], { gap: 8 }),
                  group(
                    'nodeNextComfort',
                    row([say('再舒服', 'note'), text('labelNextComfortValue', 'number', { size: 15 }), say('点，罐子换大的', 'note')], { gap: 4 }),
                  ),
                ],
                { items: 'start', gap: 3 },
              ),
            ],
            { row: true, width: 322, padding: 12, gap: 14 },
          ),
          row(
            [
              say('每', 'label'),
              text('labelGenerateSpeed', 'number'),
              say('小时响一声，最多装', 'label'),
              text('labelMaxCoin2', 'number'),
              say('枚', 'label'),
            ],
            { gap: 5 },
          ),
          say('关了游戏，它也在数。', 'note'),
          mainButton('buttonReceive', '倒出来', { width: 210, height: 56, size: 24 }),
          row(
            [
              plainButton('buttonAd', '一下装满', { icon: 'video', width: 156 }),
              group('nodeAdCount', row([text('labelRestAdCount', 'number'), text('labelMaxAdCount', 'number')], { gap: 0 })),
            ],
            { gap: 8, height: 46 },
          ),
        ],
        { gap: 11 },
      ),
    ],
    { gap: 26 },
  ),
]);
