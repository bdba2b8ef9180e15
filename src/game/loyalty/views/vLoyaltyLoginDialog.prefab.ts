/*
 * Lays out the login reward window; it is not closable, so the button is the way to take the
 * points.
 */
import { windowDialog } from '@/kit/screens';
import { icon, mainButton, row, say, text } from '@/kit/words';

export default windowDialog(
  { title: '登录奖励', keeper: { who: 'p12', says: '每天来，每天有。攒着换帽子、换券。', at: 'store' }, width: 360, closable: false, gap: 14 },
  [
    say('每日首次登录奖励', 'body'),
    row([icon('star', 64), text('labelCount', 'bigNumber')], { gap: 10 }),
    mainButton('buttonOk', '收 下', { width: 180, height: 54 }),
  ],
);
