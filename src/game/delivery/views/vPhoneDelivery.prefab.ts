/*
 * Lays out the riders' page of the phone: the player's title, stars and helmet stickers above, the
 * orders in the middle and the shift buttons below. Texts given here as `first` are overwritten if
 * the view sets that label.
 */
import { list } from '@/kit/list';
import { phonePage } from '@/kit/phoneApp';
import { color } from '@/kit/style';
import { area, bubble, group, icon, image, mainButton, pale, picture, plainButton, row, say, text } from '@/kit/words';

/** Stickers on the rider's helmet, one more for each level. */
const stickers = ['icon/leg', 'icon/steaming-bowl', 'icon/sports-medal', 'icon/world-map', 'icon/alarm-clock'] as const;

/**
 * The pale star stays visible underneath, while the view switches the bright one by level: at
 * level 3 three are bright and three pale. The literal type of n keeps each node name exact for
 * the view.
 */
const star = <const N extends 1 | 2 | 3 | 4 | 5 | 6>(n: N) =>
  area({ width: 30, height: 30 }, [pale(icon('star', 28, { x: 0, y: 0 })), group(`nodeDeliveryStar${n}`, icon('star', 28), { x: 0, y: 0 })]);
/**
 * Built like the stars, with the pale picture left where a sticker is still to be earned. n counts
 * from 1, the array from 0.
 */
const sticker = <const N extends 1 | 2 | 3 | 4 | 5>(n: N) =>
  area({ width: 32, height: 32 }, [
    pale(picture(stickers[n - 1]!, { width: 30, height: 30, x: 0, y: 0 })),
    image(`spriteLevel${n}`, 30, { path: stickers[n - 1]!, x: 0, y: 0 }),
  ]);

/**
 * The list shares its place with labelNoOrders, which the view empties as soon as there are
 * orders. Two cards fit without scrolling: 74 + 4 + 74 = 152 of 156 units.
 */
export default phonePage({ title: '骑手台', back: 'buttonBackDelivery', tint: 0xffe08a }, [
  area({ width: 288, height: 388 }, [
    bubble('inset', [], { width: 288, height: 150, x: 0, y: 118 }),
    image('spriteHeader', { width: 92, height: 92 }, { x: -92, y: 138 }),
    text('labelTitle1', 'name', { width: 160, overflow: 'shrink', x: 50, y: 172 }),
    row([star(1), star(2), star(3), star(4), star(5), star(6)], { gap: 0, x: 46, y: 142 }),
    row(
      [
        text('labelDeliveryLevelUpTip1', 'note', { first: '三星好评' }),
        text('labelDeliveryLevelUpTip2', 'number'),
        text('labelDeliveryLevelUpTip3', 'note'),
      ],
      {
        gap: 4,
        x: 46,
        y: 112,
      },
    ),
    row([say('头盔贴纸', 'note', { color: color.ink2 }), sticker(1), sticker(2), sticker(3), sticker(4), sticker(5)], { gap: 6, x: 0, y: 68 }),
    text('labelDeliveryStartTime', 'note', {
      first: '8点到20点，一单十几块起',
      color: color.ink2,
      width: 288,
      overflow: 'shrink',
      textAlign: 'center',
      x: 0,
      y: 34,
    }),
    text('labelDeliveryRisk', 'note', { color: color.tomatoDark, size: 15, width: 288, textAlign: 'center', x: 0, y: 2 }),
    list('reuseListOrders', { width: 288, height: 156, cell: [280, 74], gap: 4, x: 0, y: -58 }),
    text('labelNoOrders', 'note', { width: 280, textAlign: 'center', x: 0, y: -70 }),
    mainButton('buttonStartDeliveryOrder', '开始接单', { width: 186, height: 56, label: 'labelStartDeliveryOrder', x: -50, y: -164 }),
    plainButton('buttonCloseDelivery', '收起', { width: 92, height: 56, x: 98, y: -164 }),
  ]),
]);
