/*
 * Lays out the window where the player collects tickets: a list of today's tasks above a button
 * that leads back to the board.
 */
import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { plainButton, say } from '@/kit/words';

export default windowDialog(
  { title: '去拿票', keeper: { who: 'Director', says: '票不花钱，花点心思。', face: 'smile' }, width: 620, closable: false },
  [
    say('每做完一样，多两票。', 'label'),
    list('nodeList', { width: 556, height: 236, cell: [548, 72], columns: 1, gap: 6, padding: 3 }),
    plainButton('buttonCloseGetVote', '回公告栏', { width: 150 }),
  ],
);
