import { bar } from '@/kit/controls';
import { meeting } from '@/kit/people';
import { fullScreenDialog } from '@/kit/screens';
import { color } from '@/kit/style';
import { area, bubble, card, column, group, icon, mainButton, row, rule, say, text } from '@/kit/words';

const line = <const N extends string>(which: string, says: string, field: N) =>
  row([icon(which, 28), say(says, 'body', { width: 96 }), text(field, 'number', { width: 70, textAlign: 'right' })], { gap: 10 });

/** The result of a theory test: points, and what 严教练 says. Dialogs with this layout extend `TheoryResult`. */
export const resultSheet = fullScreenDialog({ title: '考试成绩' }, [
  row(
    [
      card(
        [
          text('labelScore', 'bigNumber', { size: 72, lineHeight: 84 }),
          bar('barScore', { width: 300, height: 16, fill: color.leaf }),
          text('labelResult', 'title'),
          rule(300),
          line('check-mark-button', '答对', 'labelRight'),
          line('cross-mark', '答错', 'labelWrong'),
          line('thinking-face', '没有答', 'labelUnanswered'),
          line('stopwatch', '用时', 'labelUsedTime'),
          group(
            'nodeStamp',
            area({ width: 0, height: 0 }, [bubble('plateRed', [text('labelEvaluation', 'heading')], { width: 150, height: 56, x: 0, y: 0 })]),
            { x: 128, y: 168 },
          ),
        ],
        { width: 420, height: 440, gap: 9, justify: 'center' },
      ),
      column(
        [
          meeting('coach', { who: 'NPCDrivingCoach', at: 'classroom', says: '' }, { width: 500, height: 300 }, []),
          mainButton('buttonLeave', '知道了', { width: 220, height: 58 }),
        ],
        { gap: 24 },
      ),
    ],
    { gap: 24 },
  ),
]);
