import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { color } from '@/kit/style';
import {
  area,
  bubble,
  column,
  deco,
  group,
  icon,
  image,
  inset,
  mainButton,
  okButton,
  plainButton,
  row,
  rule,
  say,
  space,
  spot,
  text,
} from '@/kit/words';

const chip = <const N extends string>(which: string, name: N) =>
  group(
    `node${name}`,
    bubble('chip', [icon(which, 20), text(`label${name}`, 'label')], { row: true, gap: 4, height: 28, padding: { left: 6, right: 10 } }),
  );

const goods = column(
  [
    list('nodeRoot', { width: 342, height: 406, cell: [104, 128], columns: 3, bar: true }),
    row(
      [
        group('nodePriceWave', row([say('今日物价：'), text('labelPriceWave', 'number', { color: color.tomatoDark })], { gap: 2 })),
        text('labelScore', 'note'),
        text('labelLottery2Score', 'number'),
      ],
      { gap: 6, height: 24 },
    ),
  ],
  { gap: 0, items: 'start' },
);

const detail = inset(
  [
    row(
      [
        bubble('insetLight', [image('spriteGood', 68)], { width: 92, height: 92, padding: 12 }),
        column([text('labelGood', 'name', { width: 190 }), text('labelDesc', 'note', { width: 190 })], { gap: 4, items: 'start', height: 92 }),
      ],
      { gap: 14, items: 'start' },
    ),
    row([chip('mood', 'Feel'), chip('food', 'Full'), chip('health', 'Healthy')], { gap: 6, height: 28 }),
    rule(),
    spot('nodeStates', { width: 296, height: 80 }),
    space(),
    row(
      [
        text('labelHeld', 'note'),
        okButton('buttonVideo', '破皮的，送你', { width: 168, height: 44, size: 18, icon: 'video', label: 'labelVideo' }),
        row([image('spriteCoin', 26, { path: 'icon/coin' }), text('labelPrice', 'bigNumber')], { gap: 5 }),
      ],
      { spread: true, width: 296 },
    ),
    row(
      [plainButton('buttonPack', '打包', { width: 100, height: 58 }), mainButton('buttonBuy', '吃掉', { width: 184, height: 58, label: 'labelBuy' })],
      { gap: 12 },
    ),
  ],
  { width: 328, height: 406, gap: 12, items: 'start' },
);

export default area({ width: 1024, height: 576 }, [
  windowDialog({ title: '幸福便利店', keeper: { who: '', says: '' }, money: true, width: 714, height: 488, row: true, items: 'start', gap: 8 }, [
    goods,
    detail,
  ]),
  // The icon of the shop, at the end of its name plate.
  area({ width: 60, height: 60, x: -330, y: 213 }, [deco('round60-plain', { x: 0, y: 0 }), image('spriteIcon', 36, { x: 0, y: 2 })]),
]);
