/*
 * Lays out the screen after a ranked fight: the result plate on top, the rank in the middle, the
 * robot's experience below. Both plates share one place and start hidden, as the dialog shows just
 * one of them.
 */
import { bar } from '@/kit/controls';
import { figure } from '@/kit/figure';
import { area, bubble, column, group, image, mainButton, picture, row, say, text } from '@/kit/words';
import { rank } from './rankStars';

/**
 * The x of nodeExp is where the experience panel comes to rest: the dialog remembers it before
 * moving the panel aside, then slides it back there.
 */
export default area({ width: 1024, height: 576 }, [
  picture('game/robothall/corridor', { x: 0, y: 0 }),
  group('nodeWin', bubble('plate', [say('赢了', 'heading', { size: 40 })], { width: 260, height: 74 }), { x: 0, y: 214, hidden: true }),
  group('nodeLose', bubble('plateRed', [say('输了', 'heading', { size: 40 })], { width: 260, height: 74 }), { x: 0, y: 214, hidden: true }),
  rank('labelRankLevelName', { x: 0, y: 70 }, 1.25),
  group(
    'nodeExp',
    bubble(
      'speech',
      [
        image('spriteRobotHeader', 66),
        column(
          [
            row([say('等级', 'note'), text('labelRobotLevel', 'number')], { gap: 6 }),
            bar('progressBarExp', { width: 240, height: 16, fill: 0x5f9fe8 }),
            text('labelExp', 'note'),
          ],
          { gap: 5 },
        ),
      ],
      { row: true, gap: 16, padding: { left: 18, right: 22, top: 12, bottom: 14 } },
    ),
    { x: 0, y: -110 },
  ),
  figure('figureRobot', 1.1, { x: -330, y: -220, right: true }),
  mainButton('buttonOk', '回走廊', { width: 220, height: 64, x: 0, y: -222 }),
]);
