/*
 * Lays out the question before a vote: a ballot box, a text that the view fills with the poster's
 * name, and two buttons.
 */
import { windowDialog } from '@/kit/screens';
import { icon, mainButton, plainButton, row, text } from '@/kit/words';

export default windowDialog(
  { title: '投票', keeper: { who: 'Director', says: '想好了？墙上不退票。', face: 'smile' }, width: 440, closable: false, gap: 18 },
  [
    icon('ballot-box-with-ballot', 76),
    text('labelInfo', 'body', { width: 360, textAlign: 'center' }),
    row([plainButton('buttonCancel', '取消'), mainButton('buttonConfirm', '确定')], { gap: 16 }),
  ],
);
