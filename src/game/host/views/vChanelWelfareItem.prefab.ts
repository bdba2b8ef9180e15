/*
 * Lays out one game as a card of 540 by 76, which must match the cell size of the list in
 * vChanelWelfareDialog.
 */
import { card, column, image, okButton, space, text } from '@/kit/words';

export default card(
  [
    image('spriteGameIcon', 56, { path: 'icon/video-game' }),
    column([text('labelGameName', 'title', { width: 270 }), text('labelGameDes', 'note', { first: '体验60秒返回', width: 270 })], {
      gap: 0,
      items: 'start',
    }),
    space(),
    okButton('buttonGo', '立即体验', { width: 132, height: 50, label: 'labelGo' }),
  ],
  { row: true, gap: 14, width: 540, height: 76 },
);
