/*
 * Describes a small notice window with a keeper's remark, one sentence of explanation and a single
 * button to dismiss it.
 */
import { windowDialog } from '@/kit/screens';
import { okButton, say } from '@/kit/words';

export default windowDialog(
  { title: '还锁着', keeper: { who: 'Director', says: '急什么，它认得路。', face: 'smile' }, width: 420, gap: 18, red: true },
  [
    say('这件东西今天不在箱子里。日子到了，它自己会爬进去。', 'body', { width: 350, textAlign: 'center' }),
    okButton('buttonSure', '知道了', { width: 170, height: 52 }),
  ],
);
