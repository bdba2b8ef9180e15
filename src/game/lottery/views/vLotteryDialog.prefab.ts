/*
 * Lays out the ticket with cells: the winning pattern in a box at the left, the cells beside it,
 * and the sum below. The name on the paper has no text here because the dialog takes it from the
 * item table.
 */
import { color } from '@/kit/style';
import { area, bubble, image, picture, say, text } from '@/kit/words';
import { anotherByFilm, goldenStar, ink, onPaper, sumOf, ticketScreen } from '../paper';
import { sleepers } from '../sleepers';

/**
 * Equal to the paper's width below, so that x = 280 is its middle.
 */
const on = onPaper(560);

export default ticketScreen(
  '刮刮乐',
  area({ width: 560, height: 398 }, [
    picture('game/scratch/ticket1', { x: 0, y: 0 }),
    text('labelPaper', 'heading', { size: 32, color: color.sun, outline: { color: ink, width: 5 }, ...on(152, 32) }),
    say('叫醒谁，谁请客！', 'name', { size: 18, color: color.paper2, ...on(430, 32) }),
    bubble('inset', [], { width: 138, height: 132, ...on(87, 126) }),
    say('中奖图案', 'name', { size: 18, color: ink, ...on(87, 78) }),
    image('spriteWinImage', 70, on(87, 128)),
    say('刮到它就有奖', 'label', { color: ink, ...on(87, 176) }),
    bubble('cardOff', [], { width: 386, height: 262, ...on(355, 182) }),
    sleepers('game/scratch/silver1', '倍数', on(283, 181)),
    goldenStar,
    sumOf({ width: 524, ...on(280, 351) }),
  ]),
  anotherByFilm,
);
