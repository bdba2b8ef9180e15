/*
 * Lays out the donation window and one cell of its row of stages, without computing amounts or
 * deciding states. Title and greeting are parameters, so different collections can share the
 * layout. The cell holds the parts for all states of a stage at once: reward button, received
 * mark, missing sum and lock sit on the same spot, so whoever fills a cell has to show just one of
 * them.
 */
import { amountPicker } from '@/kit/fields';
import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { color } from '@/kit/style';
import { area, bubble, column, group, icon, image, mainButton, okButton, pill, plainButton, row, say, text } from '@/kit/words';

/**
 * Used for the list's slots and for the cell's own area, so the two stay in step. The list is 800
 * wide and thus shows about three and a half cells.
 */
const STAGE_CELL = { width: 226, height: 206 } as const;

/** The screen for donations, the same for houses and for food and clothing. */
export const contributionScreen = (title: string, says: string) =>
  windowDialog({ title, keeper: { who: 'Director', says, face: 'smile' }, width: 860, height: 470, gap: 12 }, [
    row(
      [
        row([say('现金', 'note'), pill('labelMoney', 'coin', { width: 130 })], { gap: 6 }),
        row([say('贡献', 'note'), pill('labelContribution', 'glowing-star', { width: 116 })], { gap: 6 }),
        row([say('已捐', 'note'), pill('labelContributedMoney', 'money-bag', { width: 130 })], { gap: 6 }),
      ],
      { gap: 22 },
    ),
    row([amountPicker('pickerAmount', { width: 560 }), mainButton('buttonContribute', '捐款', { width: 150, height: 60 })], { gap: 22 }),
    text('labelGift', 'label'),
    text('labelNeedMoney', 'note'),
    list('nodeList', { width: 800, height: STAGE_CELL.height + 6, cell: [STAGE_CELL.width, STAGE_CELL.height], rows: 1, gap: 0 }),
  ]);

/**
 * The number becomes part of each node name: gift(2) makes nodeReward2 with reward2 and amount2
 * inside. The cell has room for three rewards.
 */
const gift = <const N extends 1 | 2 | 3>(n: N) =>
  group(`nodeReward${n}`, column([image(`reward${n}`, 36, {}), text(`amount${n}`, 'number', { size: 14 })], { gap: 2 }), {});

/** A stage of the donations, with its rewards. */
export const contributionCell = area(STAGE_CELL, [
  group('nodeCanNotReceiveBg', bubble('cardOff', [], { width: 204, height: 200 }), { x: -8, y: 0 }),
  group('nodeCanReceiveBg', bubble('card', [], { width: 204, height: 200 }), { x: -8, y: 0 }),
  image('spriteIcon', 46, { x: -72, y: 66 }),
  text('labelDesc', 'note', { width: 118, size: 15, x: 28, y: 66 }),
  area({ x: -8, y: 2 }, [row([gift(1), gift(2), gift(3)], { gap: 14, x: 0, y: 0 })]),
  okButton('buttonReceive', '领取', { width: 130, height: 46, x: -8, y: -66 }),
  group('nodeReceived', bubble('plateRed', [say('已领', 'title', { color: color.white })], { width: 84, height: 38 }), { x: -8, y: -66 }),
  group('nodeNotFinish', plainButton('buttonAim', '还差', { label: 'labelMissing', width: 150, height: 46, size: 16 }), { x: -8, y: -66 }),
  group('nodeLock', row([icon('locked', 26), text('labelMissingLocked', 'note')], { gap: 4 }), { x: -8, y: -66 }),
  group('nodeArrow', icon('right-arrow', 22), { x: 104, y: 0 }),
]);
