/*
 * Lays out a field that shows the code and opens the input when touched, with the button to send
 * below.
 */
import { windowDialog } from '@/kit/screens';
import { bubble, mainButton, say, text, touchable } from '@/kit/words';

export default windowDialog({ title: '按编码邀请', width: 460, gap: 16 }, [
  touchable('buttonInput', bubble('input', [text('labelAccount', 'title')], { row: true, width: 340, height: 52, justify: 'center' })),
  say('对方收到邀请并同意后即可选择ta来帮忙啦~', 'note'),
  mainButton('buttonInvite', '寄出邀请', { width: 180, height: 56 }),
]);
