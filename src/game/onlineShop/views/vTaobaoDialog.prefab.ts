/*
 * Lays out the shop at full screen: tabs at the left, and beside them an area for goods and one
 * for blind boxes in the same place. The lists of goods overlap too, and the dialog's code decides
 * which is visible. The shade, the flying box and the node for the opening animation come after
 * the pages, and the loading panel comes last, covering the content until the dialog hides it.
 */
import { bar, tabs } from '@/kit/controls';
import { list } from '@/kit/list';
import { fullScreenDialog } from '@/kit/screens';
import { color } from '@/kit/style';
import {
  area,
  blueButton,
  bubble,
  column,
  flat,
  group,
  icon,
  image,
  inset,
  leftButton,
  pill,
  plainButton,
  richText,
  rightButton,
  say,
  spot,
} from '@/kit/words';

/**
 * The pages are shifted by 54, so their right edge is at 54 + 438 = 492, the edge of the content
 * 984 wide. That leaves 108 at the left for the tabs.
 */
const WIDTH = 876;
const page = { width: WIDTH, height: 492 } as const;
const head = { width: WIDTH, height: 48 } as const;
/**
 * Centres of the head strip and of the lists. The head reaches from 196 to 244 and a list from
 * -244 to 188, which leaves a gap of 8.
 */
const [TOP, MIDDLE] = [220, -28];
/**
 * An arrow covers 397 to 441, just outside the lists that end at 396. The flash sale has no
 * arrows, so its list can be 872 wide: three cells of 280, two gaps of 14 and a padding of 2 at
 * both ends.
 */
const arrow = { width: 44, height: 44 } as const;

/** The button for new goods, with the mark of a video that gives them early. */
const refresh = <const N extends string, const M extends string, const L extends string>(field: N, mark: M, label: L) =>
  area({ width: 150, height: 46, x: 360, y: TOP }, [
    blueButton(field, '换一批', { width: 146, height: 46, size: 18, label, x: 0, y: 0 }),
    image(mark, 28, { x: 54, y: 6, hidden: true }),
  ]);

/**
 * Builds one numbered box. The number is part of the field names, which the dialog's code puts
 * together again to find them, so both must keep the same pattern.
 */
const box = <const N extends number>(number: N) => {
  // Two rows of five, with columns 172 apart: box 1 is at (-344, 84), box 7 at (-172, -128).
  const [x, y] = [((number - 1) % 5) * 172 - 344, number <= 5 ? 84 : -128] as const;
  return area({ width: 164, height: 206, x, y }, [
    bubble('card', [], { width: 164, height: 206, x: 0, y: 0 }),
    image(`spriteBlindBoxClose${number}`, 104, { x: 0, y: 36, path: 'game/onlineShop/box' }),
    image(`spriteBlindBoxOpen${number}`, 104, { x: 0, y: 36, path: 'game/onlineShop/boxOpen', hidden: true }),
    say(String(number), 'note', { x: -64, y: 86 }),
    plainButton(`buttonBlind${number}`, '100元', { width: 120, height: 46, size: 18, label: `cost${number}`, x: 0, y: -66 }),
  ]);
};

/**
 * The dialog's code goes by the order of the tabs: the first opens page 1, the fourth page 4.
 */
export default fullScreenDialog({ title: '爱淘', money: true }, [
  area({ width: 984, height: 492 }, [
    group('nodeClock', pill('labelTaobaoNetTime', 'alarm-clock', { width: 112 }), { x: 292, y: 292, anchor: 'LR' }),
    tabs('tabsPage', {
      upright: true,
      tabs: [
        { says: '普通场', icon: 'shopping-bags', button: 'buttonTaobaoNormal' },
        { says: '高级场', icon: 'gem-stone', button: 'buttonTaobaoSenior' },
        { says: '限时抢购', icon: 'stopwatch', button: 'buttonTaobaoLimit' },
        { says: '盲盒场', icon: 'wrapped-gift', button: 'buttonTaobaoBlind' },
      ],
      x: -446,
      y: 82,
    }),
    group(
      'nodeGoods',
      area(page, [
        inset([say('官方平台百亿补贴，万件好货天天特价', 'title', { color: color.tomatoDark })], {
          ...head,
          row: true,
          padding: { left: 20 },
          x: 0,
          y: TOP,
        }),
        refresh('buttonTaobaoRefreshNormal', 'spriteAdChange1', 'labelRefreshNormal'),
        refresh('buttonTaobaoRefreshSenior', 'spriteAdChange2', 'labelRefreshSenior'),
        list('reuseListTaoNormal', { width: 792, height: 432, cell: [192, 210], rows: 2, gap: 8, padding: 0, x: 0, y: MIDDLE }),
        list('reuseListTaoSenior', { width: 792, height: 432, cell: [192, 210], rows: 2, gap: 8, padding: 0, x: 0, y: MIDDLE, hidden: true }),
        list('reuseListTaoLimit', { width: 872, height: 432, cell: [280, 424], rows: 1, gap: 14, padding: 2, x: 0, y: MIDDLE, hidden: true }),
        leftButton('buttonTaobaoLeft', { ...arrow, x: -419, y: MIDDLE }),
        rightButton('buttonTaobaoRight', { ...arrow, x: 419, y: MIDDLE }),
      ]),
      { x: 54, y: 0 },
    ),
    group(
      'nodeBlind',
      area(page, [
        inset([richText('richTextBlind', 'title', { width: 420 })], { ...head, row: true, padding: { left: 20 }, x: 0, y: TOP }),
        refresh('buttonTaobaoRefreshBlind', 'spriteAdChange3', 'labelRefreshBlind'),
        plainButton('buttonBlindRatio', '概率公示', { width: 120, height: 46, size: 18, x: 216, y: TOP }),
        box(1),
        box(2),
        box(3),
        box(4),
        box(5),
        box(6),
        box(7),
        box(8),
        box(9),
        box(10),
      ]),
      { x: 54, y: 0, hidden: true },
    ),
    group('spriteMask', flat(color.shade, { width: 2560, height: 1160, opacity: 130 }), { x: 0, y: 0, hidden: true }),
    image('spriteBlindBox', 104, { x: 0, y: 0, path: 'game/onlineShop/box', hidden: true }),
    spot('nodeSpine', { x: 0, y: -90 }),
    group(
      'nodeTaobaoLoading',
      area({ width: 984, height: 492 }, [
        bubble('panel', [], { width: 984, height: 492, x: 0, y: 0 }),
        column(
          [icon('shopping-bags', 96), say('爱淘，爱淘就淘', 'name'), bar('progressBarTaobaoLoading', { width: 320, height: 16, fill: color.tomato })],
          {
            gap: 18,
            x: 0,
            y: 0,
          },
        ),
      ]),
      { x: 0, y: 0 },
    ),
  ]),
]);
