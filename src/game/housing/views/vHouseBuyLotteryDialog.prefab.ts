import { area, backButton, group, image, mainButton, picture, spot } from '@/kit/words';

/** The lottery drum on the square, in front of the crowd. */
export default area({ width: 1024, height: 576 }, [
  picture('game/lottery/square', { x: 0, y: -8 }),
  area({ width: 300, height: 300, x: 0, y: 70 }, [
    picture('game/lottery/frame', { x: 0, y: -113 }),
    picture('game/lottery/drum', { x: 0, y: 0 }),
    spot('nodeBallBox', { width: 264, height: 264, x: 0, y: 0 }),
    picture('game/lottery/glass', { x: 0, y: 0 }),
    group('nodeOutBall', image('spriteOutBall', 84), { x: 190, y: -60 }),
  ]),
  mainButton('buttonLottery', '摇号', { width: 210, height: 66, x: 0, y: -226 }),
  backButton('buttonClose', { x: -468, y: 252, anchor: 'LL' }),
]);
