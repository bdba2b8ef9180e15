/*
 * Lays out the announcement of a season: a line for its last day, up to three prizes for first
 * place, and buttons to put it off or look at the board.
 */
import { windowDialog } from '@/kit/screens';
import { column, icon, image, inset, mainButton, plainButton, row, say, text } from '@/kit/words';

/**
 * The literal type of `i` keeps names such as `labelAmount2` exact, so the dialog's code can reach
 * them as typed fields.
 */
const prize = <const I extends 1 | 2 | 3>(i: I) => column([image(`spriteIcon${i}`, 52), text(`labelAmount${i}`, 'number')], { gap: 2, width: 84 });

export default windowDialog({ title: '本季挑战', keeper: { who: 'TalentMarket', says: '五十块，谁都一样。' }, red: true, width: 540, gap: 16 }, [
  row([icon('trophy', 64), column([text('labelSeason', 'name'), say('七天时间，五十块起家，看谁攒得多。', 'body')], { gap: 4, items: 'start' })], {
    gap: 16,
  }),
  inset([say('第一名', 'title'), prize(1), prize(2), prize(3)], { row: true, width: 480, gap: 16, padding: 14, justify: 'center' }),
  row([plainButton('buttonLater', '过几天再说', { width: 170 }), mainButton('buttonLook', '看看排行', { width: 200 })], { gap: 16 }),
]);
