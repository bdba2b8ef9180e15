/*
 * Lays out the window that offers the day's video: a picture, a question, and two buttons to put
 * it off or share it.
 */
import { windowDialog } from '@/kit/screens';
import { image, mainButton, plainButton, row, say } from '@/kit/words';

export default windowDialog({ title: '今天的录像', width: 520, gap: 16 }, [
  image('spritePicture', { width: 448, height: 252 }),
  say('这一天都录下来了，发给朋友看看？', 'body'),
  row([plainButton('buttonLater', '先睡觉', { width: 160 }), mainButton('buttonShare', '分享录像', { width: 200, icon: 'video' })], { gap: 16 }),
]);
