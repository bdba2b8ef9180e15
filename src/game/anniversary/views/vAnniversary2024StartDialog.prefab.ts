import { windowDialog } from '@/kit/screens';
import { area, mainButton, picture, row, say, text } from '@/kit/words';

export default windowDialog(
  { title: '打气球', keeper: { who: 'Director', says: '都是我吹的，腮帮子还麻着。', face: 'happy', at: 'park' }, width: 560, gap: 12, red: true },
  [
    area({ width: 500, height: 178 }, [
      picture('game/balloons/balloon1', { width: 84, height: 180, x: -150, y: -12 }),
      picture('game/balloons/balloon7', { width: 84, height: 180, x: 0, y: 8 }),
      picture('game/balloons/balloon4', { width: 84, height: 180, x: 150, y: -8 }),
    ]),
    say('礼物都拴在气球上，气球都在天上。便民中心在发弹弓。', 'body', { width: 470, textAlign: 'center' }),
    row([say('时间：', 'note'), text('labelTimer', 'number')], { gap: 4 }),
    row([mainButton('buttonGo', '去领弹弓', { width: 200, height: 58 }), mainButton('buttonCheck', '看看奖品', { width: 200, height: 58 })]),
  ],
);
