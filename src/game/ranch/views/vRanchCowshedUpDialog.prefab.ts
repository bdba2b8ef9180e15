import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { area, color, column, group, icon, image, inset, mainButton, picture, row, say, text } from '@/kit/words';

const size = { width: 150, height: 190 };
/** A shed before and after its upgrade. */
export default area({ width: 1024, height: 576 }, [
  windowDialog({ title: '扩建', width: 640, gap: 12, keeper: { who: 'RanchOwner', says: '棚子大一圈，牛的脾气也大一圈。', face: 'smile' } }, [
    row(
      [
        column(
          [area(size, [image('spriteNow', size, { x: 0, y: 0 })]), row([text('labelCurLv', 'title'), text('labelCurCapacity', 'label')], { gap: 8 })],
          { gap: 6 },
        ),
        group(
          'nodeNextLevel',
          row(
            [
              icon('right-arrow', 44),
              column(
                [
                  area(size, [image('spriteNext', size, { x: 0, y: 0 })]),
                  row([text('labelNextLv', 'title', { color: color.leafDark }), text('labelNextCapacity', 'label', { color: color.leafDark })], {
                    gap: 8,
                  }),
                ],
                {
                  gap: 6,
                },
              ),
            ],
            { gap: 18 },
          ),
        ),
      ],
      { gap: 18 },
    ),
    group(
      'nodeUpgrade',
      column(
        [
          inset([list('nodeList', { width: 400, height: 92, cell: [120, 88], rows: 1, gap: 10 })], { width: 430, padding: 8 }),
          mainButton('buttonUpgrade', '动工', { width: 220, height: 56 }),
        ],
        {
          gap: 12,
        },
      ),
    ),
    group(
      'nodeMaxLvNotice',
      column(
        [
          say('再大，牛就要迷路了。', 'body'),
          picture('icon/star', { width: 44, height: 44 }),
          mainButton('buttonCloseMax', '知道了', { width: 180 }),
        ],
        { gap: 10 },
      ),
      {
        hidden: true,
      },
    ),
  ]),
]);
