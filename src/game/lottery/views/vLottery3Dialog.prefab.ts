/*
 * Lays out the ticket with balls: a box with the rule at the left, the balls in the middle, and at
 * the right a medal field with the player's medals below it. The medal field has a silver layer of
 * its own, so the dialog can follow the two fields separately.
 */
import { color } from '@/kit/style';
import { area, bubble, column, group, image, picture, plainButton, row, say, text } from '@/kit/words';
import { anotherByFilm, goldenStar, ink, onPaper, silver, sumOf, ticketScreen } from '../paper';
import { lotteryRight } from '../scratch/lotteryRight';
import { sleepers } from '../sleepers';

const on = onPaper(700);
/**
 * Limiting `n` to 1, 2 and 3 gives literal names such as `nodeMedalSmall2` and `labelMedal2`. The
 * dialog picks them by medal id, so the numbers must stay equal to the ids.
 */
const medalHeld = <const N extends 1 | 2 | 3>(n: N) =>
  row(
    [
      group(`nodeMedalSmall${n}`, picture(`2d/ui/lottery3/medalSmall${n}`, { width: 30, height: 35 })),
      text(`labelMedal${n}`, 'number', { width: 24, color: color.white }),
    ],
    {
      gap: 4,
    },
  );

/**
 * The medal picture, its box and its silver share the centre (622, 130). The silver is 126 by 150
 * in a box of 130 by 154, which leaves a rim of 2 on each side.
 */
export default ticketScreen(
  '球球刮',
  area({ width: 700, height: 398 }, [
    picture('game/scratch/ticket3', { x: 0, y: 0 }),
    say('八个球，一个号', 'heading', { size: 30, color: color.sun, outline: { color: color.plateDark, width: 5 }, ...on(148, 32) }),
    row([say('奖池', 'name', { size: 18, color: color.paper2 }), text('labelRewardPool', 'bigNumber', { color: color.sun })], {
      gap: 8,
      ...on(400, 32),
    }),
    plainButton('buttonProbability', '怎么算', { width: 108, height: 44, size: 17, ...on(625, 27) }),
    bubble('inset', [], { width: 138, height: 132, ...on(87, 126) }),
    say('刮出一样的号', 'label', { color: ink, ...on(87, 88) }),
    say('它就请客', 'name', { size: 20, color: ink, ...on(87, 118) }),
    picture('game/scratch/baozi', { width: 54, height: 54, ...on(87, 158) }),
    bubble('cardOff', [], { width: 386, height: 262, ...on(355, 182) }),
    sleepers('game/scratch/silver3', '中奖号', on(283, 181)),
    bubble('inset', [], { width: 130, height: 154, ...on(622, 130) }),
    image('spriteWinImage', { width: 92, height: 110 }, on(622, 130)),
    silver('areaRight', lotteryRight, { width: 126, height: 150, path: 'game/scratch/silverMedal', ...on(622, 130) }),
    column([medalHeld(1), medalHeld(2), medalHeld(3)], { gap: 0, ...on(622, 264) }),
    goldenStar,
    sumOf({ width: 664, ...on(350, 351) }),
  ]),
  anotherByFilm,
);
