import { kindButton } from '@/kit/kindButton';
import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { area, bubble, column, deco, group, image, mainButton, richText, row, space, text, touchable } from '@/kit/words';

export default area({ width: 1024, height: 576 }, [
  windowDialog({ title: '货架', width: 924, height: 470, gap: 14 }, [
    row(
      [
        area({ width: 64, height: 56 }, [image('nodeLight', 90, { x: 0, y: 0, path: '2d/ui/kit/rays' }), image('spriteBox', 52, { x: 0, y: 0 })]),
        text('labelType', 'name'),
        space(),
        kindButton(),
        mainButton('buttonChange', '存取东西', { width: 140, height: 46 }),
      ],
      { width: 880, height: 58, gap: 12 },
    ),
    row(
      [
        touchable('buttonPrePage', area({ width: 48, height: 60 }, [deco('arrowLeft', { x: 0, y: 0 })])),
        list('nodeWarehouseItems', { width: 774, height: 270, cell: [80, 80], columns: 9, gap: 6 }),
        touchable('buttonNextPage', area({ width: 48, height: 60 }, [deco('arrowRight', { x: 0, y: 0 })])),
      ],
      { width: 880, height: 280, gap: 4, justify: 'center' },
    ),
  ]),
  group(
    'nodeAllItemAttri',
    bubble('panelSmall', [list('nodeBagTagList', { width: 138, height: 290, cell: [132, 44], columns: 1, gap: 4 })], { padding: 12 }),
    {
      x: 210,
      y: -28,
    },
  ),
  group('nodeItemInfo', column([bubble('panelSmall', [richText('desc', 'note', { width: 260 })], { padding: 14 })]), { x: 0, y: 0, hidden: true }),
]);
