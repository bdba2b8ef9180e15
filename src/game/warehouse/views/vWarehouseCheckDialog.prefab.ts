import { kindButton } from '@/kit/kindButton';
import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { color } from '@/kit/style';
import { area, bubble, column, deco, flat, group, image, mainButton, richText, row, space, text, touchable } from '@/kit/words';
import { boards } from '../steel';

const size = { width: 48, height: 60 } as const;
/** A button for the next or last page. Its place stays free while it is hidden. */
const turn = <const N extends string>(button: N, arrow: string) =>
  area(size, [touchable(button, area(size, [deco(arrow, { x: 0, y: 0 })]), { x: 0, y: 0 })]);
/** Heights of the boards, one under each row of items. */
const BOARDS = [59, -47, -153] as const;

export default area({ width: 1024, height: 576 }, [
  windowDialog({ title: '货架', keeper: { who: 'MoverChief', says: '空架子也得擦。' }, width: 924, height: 470, gap: 14 }, [
    row(
      [
        area({ width: 64, height: 56 }, [image('nodeLight', 78, { x: 0, y: 0, path: '2d/ui/kit/rays' }), image('spriteBox', 52, { x: 0, y: 0 })]),
        text('labelType', 'name'),
        space(),
        kindButton(),
        mainButton('buttonChange', '存取东西', { width: 140, height: 46 }),
      ],
      { width: 880, height: 58, gap: 12 },
    ),
    row(
      [
        turn('buttonPrePage', 'arrowLeft'),
        area({ width: 774, height: 324 }, [
          flat(color.paper2, { width: 774, height: 318, x: 0, y: 3 }),
          boards(782, BOARDS),
          list('nodeWarehouseItems', { width: 774, height: 324, cell: [80, 100], columns: 9, gap: 6, x: 0, y: 0 }),
          text('labelEmpty', 'body', { first: '这一架还空着。', x: 0, y: 6 }),
        ]),
        turn('buttonNextPage', 'arrowRight'),
      ],
      { width: 880, height: 330, gap: 4, justify: 'center' },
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
