import { kindButton } from '@/kit/kindButton';
import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { color } from '@/kit/style';
import {
  area,
  bubble,
  column,
  group,
  icon,
  image,
  inset,
  mainButton,
  plainButton,
  richText,
  row,
  say,
  space,
  spot,
  text,
  touchable,
} from '@/kit/words';

const cells = { width: 456, cell: [82, 82], columns: 5, gap: 10 } as const;

const menu = <const N extends '1' | '2'>(n: N, says: string) =>
  touchable(
    `buttonMenu${n}`,
    area({ width: 98, height: 44 }, [
      bubble('tab', [], { width: 98, height: 44, x: 0, y: 0 }),
      group(
        `nodeActive${n}`,
        bubble('tabOn', [say(says, 'title', { color: color.white })], { width: 98, height: 44, x: 0, y: 0, items: 'center', justify: 'center' }),
      ),
      group(`nodeIdle${n}`, say(says, 'title'), { x: 0, y: 1 }),
    ]),
  );

const bagPage = column([list('nodeItems', { ...cells, height: 366 })]);
const pocketPage = column([list('nodeQuickItems', { ...cells, height: 190 }), say('放在口袋里的东西，走在路上也能用。', 'note')], { gap: 14 });

const picture = area({ width: 64, height: 64 }, [
  image('spriteItemIcon', 64, { x: 0, y: 0 }),
  group('nodeBad', icon('wrench', 30), { x: 26, y: -26 }),
]);

const detail = inset(
  [
    group('nodeNothing', text('labelNothing', 'note')),
    group(
      'nodeNewDesc',
      column(
        [
          row(
            [
              bubble('insetLight', [picture], { width: 72, height: 72, padding: 4 }),
              column([text('labelName', 'name', { width: 192, overflow: 'shrink' }), text('labelAmount', 'note')], { gap: 6, items: 'start' }),
            ],
            { gap: 12 },
          ),
          richText('richTextDesc', 'label', { width: 276 }),
          richText('richTextAccess', 'note', { width: 276 }),
          group('nodeEffect', bubble('chip', [text('labelEffect')], { row: true, height: 28, padding: { left: 10, right: 10 } })),
        ],
        { gap: 6, items: 'start' },
      ),
    ),
    spot('nodeStates', { width: 276, height: 80 }),
    space(),
    group(
      'nodeOptions',
      row(
        [
          plainButton('buttonOption3', '使用', { width: 132, height: 46, label: 'labelOption3' }),
          plainButton('buttonOption2', '使用', { width: 132, height: 46, label: 'labelOption2' }),
          text('labelShare', 'note', { width: 132 }),
        ],
        { gap: 12 },
      ),
    ),
    row(
      [
        plainButton('buttonEnterQuickPocket', '放口袋', { width: 104, height: 58 }),
        plainButton('buttonOutQuickPocket', '拿出来', { width: 104, height: 58 }),
        mainButton('buttonOption1', '使用', { width: 160, height: 58, label: 'labelOption1' }),
      ],
      { gap: 12 },
    ),
  ],
  { width: 308, height: 420, gap: 4, padding: { left: 16, right: 16, top: 12, bottom: 12 }, items: 'start' },
);

export default area({ width: 1024, height: 576 }, [
  windowDialog({ title: '背包', money: true, width: 924, height: 488, row: true, items: 'start', justify: 'center', gap: 12 }, [
    list('nodeBagTagList', { width: 90, height: 420, cell: [84, 64], columns: 1, gap: 6 }),
    column(
      [
        row([menu('1', '背包'), menu('2', '口袋'), space(), kindButton()], { gap: 8, width: 456 }),
        group('nodePage1', bagPage),
        group('nodePage2', pocketPage),
      ],
      { gap: 10, items: 'start' },
    ),
    detail,
  ]),
  group(
    'nodeAllItemAttri',
    bubble('panelSmall', [list('nodeAllList', { width: 138, height: 250, cell: [132, 44], columns: 1, gap: 4 })], { padding: 12 }),
    {
      x: 62,
      y: 18,
      hidden: true,
    },
  ),
]);
