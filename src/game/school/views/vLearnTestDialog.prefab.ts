import { figure } from '@/kit/figure';
import { here } from '@/kit/here';
import { fourAnswers } from '@/kit/questions';
import { sign } from '@/kit/screens';
import { color } from '@/kit/style';
import { area, at, bubble, closeButton, grid, group, image, mainButton, picture, pill, plainButton, spot, text } from '@/kit/words';

/** The classroom during a test. */
export default area({ width: 1024, height: 576 }, [
  picture('game/school/room', here),
  text('labelTestName', 'label', { color: 0xbfe3cf, width: 330, overflow: 'shrink', ...at(403, 101) }),
  text('labelTestNum', 'label', { color: 0xbfe3cf, ...at(706, 101) }),
  text('labelTitle', 'title', { color: color.white, size: 22, lineHeight: 27, width: 492, height: 54, ...at(485, 142) }),
  group('nodeAnswers', fourAnswers('answers', { label: 'labelOption', chalk: true, width: 240, height: 48 }), at(485, 243)),
  figure('figureTeacher', 0.9, { right: true, ...at(92, 436) }),
  bubble('speech', [text('labelTeacher', 'label')], {
    speaker: 'below',
    aside: -12,
    padding: { left: 14, right: 14, top: 8, bottom: 10 },
    ...at(104, 166),
  }),
  spot('nodeMe', at(472, 578)),
  picture('game/school/deskWide', at(484, 534)),
  plainButton('buttonPre', '上一题', { width: 108, height: 50, size: 18, ...at(841, 294) }),
  plainButton('buttonNext', '下一题', { width: 108, height: 50, size: 18, ...at(953, 294) }),
  bubble('panel', [group('nodeQuestions', grid([], { columns: 4, gap: 5 }))], { width: 222, height: 182, padding: 14, ...at(897, 171) }),
  mainButton('buttonCommit', '交 卷', { width: 196, height: 84, size: 34, ...at(902, 518) }),
  sign('考试', { width: 140, ...at(92, 38), anchor: 'LL' }),
  image('spriteTitle', 34, { ...at(186, 37), anchor: 'LL' }),
  group('nodeTime', pill('labelTime', 'stopwatch', { width: 116 }), { ...at(284, 38), anchor: 'LL' }),
  closeButton('buttonClose', { ...at(984, 36), anchor: 'LR' }),
]);
