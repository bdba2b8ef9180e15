/*
 * Lays out the invitation: a picture of the bridge theme, the story, the dates and one button. The
 * window is not closable, so that button is its way on. labelTime is filled by the dialog.
 */
import { windowDialog } from '@/kit/screens';
import { area, mainButton, picture, row, say, text } from '@/kit/words';

export default windowDialog({ title: '七夕', width: 520, gap: 14, red: true, closable: false }, [
  area({ width: 440, height: 120 }, [
    picture('game/qixi/magpie', { x: -70, y: 0 }),
    picture('icon/red-heart', { width: 44, height: 44, x: 0, y: 10 }),
    picture('game/qixi/piece5', { width: 120, height: 90, x: 90, y: -4 }),
  ]),
  say('喜鹊开始往江边飞了。它们要搭一座桥，还差九块。你想和谁一起搭？', 'body', { width: 420, textAlign: 'center' }),
  row([say('日子：', 'note'), text('labelTime', 'number')], { gap: 4 }),
  mainButton('buttonSure', '我知道和谁', { width: 220, height: 58 }),
]);
