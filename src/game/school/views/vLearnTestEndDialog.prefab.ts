import { bar } from '@/kit/controls';
import { here } from '@/kit/here';
import { meeting } from '@/kit/people';
import { windowDialog } from '@/kit/screens';
import { color } from '@/kit/style';
import { area, column, group, image, mainButton, noteLine, plainButton, row, say, text } from '@/kit/words';

export default windowDialog({ title: '成绩单', width: 720, gap: 12 }, [
  text('labelName', 'name'),
  row(
    [
      meeting('teacher', { who: 'NPCTeacher', at: 'classroom', says: '' }, { width: 320, height: 236 }, []),
      column(
        [
          row([text('labelScore', 'bigNumber', { size: 44, lineHeight: 48 }), image('spriteSpBar', { width: 90, height: 90 })], { gap: 16 }),
          bar('progressBarScore', { width: 300 }),
          noteLine('评定', 'labelEvaluate'),
          noteLine('答对', 'labelRightNum'),
          noteLine('答错', 'labelWrongNum'),
          noteLine('没答', 'labelUndoNum'),
          noteLine('用时', 'labelUsedTime'),
        ],
        { gap: 8 },
      ),
    ],
    { gap: 20 },
  ),
  area({ width: 640, height: 24 }, [
    group('nodeSuccess', say('考过了，回课程表领奖励吧!', 'label', { color: color.leafDark }), here),
    group('nodeSorry', text('labelSorry', 'label'), here),
  ]),
  row(
    [
      plainButton('buttonGiveUp', '下次再来', { width: 160, height: 58 }),
      mainButton('buttonAgain', '再考一次[30]', { width: 210, height: 58, label: 'labelAgain', numeric: true }),
      mainButton('buttonSure', '好', { width: 180, height: 58 }),
    ],
    { gap: 16 },
  ),
]);
