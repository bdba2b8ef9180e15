import { tabs } from '@/kit/controls';
import { amountPicker } from '@/kit/fields';
import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { area, bubble, column, group, icon, image, inset, mainButton, price, row, rule, say, space, text } from '@/kit/words';
import { AGRONOMIST } from './agronomist';
import { seasonMarks, soilMarks } from './marks';

const good = group(
  'nodeGood',
  row(
    [
      bubble('insetLight', [image('spriteGood', 68)], { width: 92, height: 92, padding: 12 }),
      column([text('labelGood', 'name', { width: 186 }), text('labelDesc', 'note', { width: 186 })], { gap: 3, items: 'start', height: 92 }),
    ],
    { gap: 12, items: 'start' },
  ),
);
/** Shown while nothing is chosen. */
const nothing = group('nodeNothing', column([icon('seedling', 64), say('点一样，看看它是谁', 'label')], { gap: 8, height: 137, justify: 'center' }));
const detail = inset(
  [
    nothing,
    good,
    group('nodeGrows', row([seasonMarks, soilMarks], { width: 290, spread: true, height: 36 })),
    rule(),
    row([text('labelHave', 'note'), text('labelAmount', 'note')], { width: 290, spread: true }),
    amountPicker('amount', { width: 300, toldBeside: true }),
    row([text('labelMin', 'note'), text('labelMax', 'note')], { width: 236, spread: true, align: 'start', padding: { left: 66 } }),
    space(),
    row([say('总价', 'title'), price('labelPrice', { big: true })], { width: 290, spread: true }),
    mainButton('buttonBuy', '买下', { width: 290, height: 58, label: 'labelBuy' }),
  ],
  { width: 322, height: 396, gap: 7 },
);

const shelf = { width: 476, height: 346, cell: [113, 95], columns: 4, gap: 5, padding: 4 } as const;
const ordered = { gap: 6, items: 'start' } as const;
const shelves = column(
  [
    group(
      'nodeFarm',
      column(
        [
          tabs('tabsMenu', {
            tabWidth: 110,
            tabs: [
              { says: '种子', button: 'buttonSeed' },
              { says: '农具', button: 'buttonTools' },
            ],
          }),
          list('nodeListFarm', shelf),
        ],
        ordered,
      ),
    ),
    group(
      'nodeRanch',
      column(
        [
          tabs('tabsRanch', {
            tabWidth: 110,
            tabs: [
              { says: '牲口', button: 'buttonAnimals' },
              { says: '道具', button: 'buttonProp' },
              { says: '工具', button: 'buttonRanchTools' },
            ],
          }),
          list('nodeListRanch', shelf),
        ],
        ordered,
      ),
    ),
  ],
  { gap: 6, items: 'start' },
);

export default area({ width: 1024, height: 576 }, [
  windowDialog(
    {
      title: '助农中心',
      keeper: { who: AGRONOMIST, says: '', face: 'smile' },
      money: true,
      width: 944,
      height: 466,
      row: true,
      items: 'start',
      gap: 12,
    },
    [
      tabs('tabsList', {
        upright: true,
        tabs: [
          { says: '农场', icon: 'seedling', button: 'buttonFarm' },
          { says: '牧场', icon: 'herd-cow-2-she', button: 'buttonRanch' },
        ],
      }),
      shelves,
      detail,
    ],
  ),
]);
