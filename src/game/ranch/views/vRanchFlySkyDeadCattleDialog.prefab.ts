/*
 * Lays out the farewell: the animal before a sunset, a text, and two buttons side by side, of
 * which button2 stands for the way that needs a video.
 */
import { figure } from '@/kit/figure';
import { windowDialog } from '@/kit/screens';
import { area, blueButton, mainButton, picture, row, text } from '@/kit/words';

export default windowDialog({ title: '送它一程', width: 470, gap: 12 }, [
  area({ width: 264, height: 200 }, [picture('game/ranch/sunset', { x: 0, y: 0 }), figure('figureCattle', 0.7, { x: 0, y: -78 })]),
  text('labelDesc', 'body', { width: 410, textAlign: 'center' }),
  row([mainButton('button1', '超度', { width: 180, height: 56 }), blueButton('button2', '高价卖出', { width: 180, height: 56, icon: 'video' })], {
    gap: 14,
  }),
]);
