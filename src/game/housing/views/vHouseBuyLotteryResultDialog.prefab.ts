import { color } from '@/kit/style';
import { area, bubble, group, mainButton, picture, row, say, text } from '@/kit/words';

const line = { height: 46, padding: { left: 24, right: 24, top: 6, bottom: 9 } } as const;
/** A line of text above the crowd. */
const told = (words: string) => bubble('toast', [say(words, 'heading', { color: color.white, size: 24 })], line);

/** The drawn number on its slip, before the crowd. */
export default area({ width: 1024, height: 576 }, [
  picture('game/lottery/square', { x: 0, y: -8 }),
  group('nodeWin', area({ width: 640, height: 300 }, [picture('game/lottery/confetti', { x: 0, y: 60 })]), { x: 0, y: 60 }),
  area({ width: 300, height: 190, x: 0, y: 40 }, [
    picture('game/lottery/slip', { x: 0, y: 0 }),
    row([text('labelQualificationNum', 'title'), say('号以内中签', 'title')], { gap: 2, x: -50, y: 62 }),
    text('labelNumber', 'bigNumber', { size: 76, lineHeight: 90, x: -46, y: -14 }),
    group('nodeWon', picture('game/lottery/won'), { x: 86, y: -10 }),
    group('nodeLose', picture('game/lottery/lost'), { x: 86, y: -10 }),
  ]),
  group('nodeGlad', told('推窗就是菜市场！'), { x: 0, y: 206 }),
  group('nodeSad', told('洪经理把纸条转过来，又念了一遍。'), { x: 0, y: 206 }),
  mainButton('button1', '知道了', { width: 190, height: 58, x: 0, y: -226 }),
]);
