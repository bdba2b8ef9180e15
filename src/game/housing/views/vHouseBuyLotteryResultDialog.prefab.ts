import { area, group, mainButton, picture, row, say, text } from '@/kit/words';

/** The slip that lay in the ball. */
export default area({ width: 1024, height: 576 }, [
  group(
    'nodeWin',
    area({ width: 640, height: 300 }, [picture('game/lottery/confetti', { x: 0, y: 60 }), say('推窗就是菜市场！', 'heading', { x: 0, y: 136 })]),
    { x: 0, y: 60 },
  ),
  group('nodeLose', say('洪经理把纸条转过来，又念了一遍。', 'heading'), { x: 0, y: 196 }),
  area({ width: 300, height: 190, x: 0, y: 40 }, [
    picture('game/lottery/slip', { x: 0, y: 0 }),
    row([text('labelQualificationNum', 'title'), say('号以内中签', 'title')], { gap: 2, x: -50, y: 62 }),
    text('labelNumber', 'bigNumber', { size: 76, lineHeight: 90, x: -46, y: -14 }),
    group('nodeWon', picture('game/lottery/won'), { x: 86, y: -10 }),
    group('nodeLost', picture('game/lottery/lost'), { x: 86, y: -10 }),
  ]),
  mainButton('button1', '知道了', { width: 190, height: 58, x: 0, y: -110 }),
]);
