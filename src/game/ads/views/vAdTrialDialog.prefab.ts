/*
 * Lays out the trial offer with an item's picture and name above a refusal and a video button. The
 * window isn't closable, so `button1` is the way to refuse.
 */
import { windowDialog } from '@/kit/screens';
import { column, image, inset, mainButton, plainButton, row, say, text } from '@/kit/words';

export default windowDialog({ title: '试用', keeper: { who: 'role', says: '先试一天，再说喜欢。' }, width: 460, closable: false, gap: 18 }, [
  inset([image('spriteIcon', 96), text('labelName', 'title')], { width: 400, gap: 10 }),
  row(
    [
      column([plainButton('button1', '放 弃', { width: 170 }), say('(放弃后当日不再弹出)', 'note')], { gap: 6 }),
      mainButton('button2', '试 用', { width: 180, icon: 'video' }),
    ],
    { gap: 16, items: 'start' },
  ),
]);
