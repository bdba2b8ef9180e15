import { fourAnswers } from '@/kit/questions';
import { windowDialog } from '@/kit/screens';
import { area, group, image, inset, plainButton, row, text } from '@/kit/words';

/** 雨烟's notebook. */
export default windowDialog(
  { title: '雨烟的笔记', width: 820, height: 430, keeper: { who: 'NPCGuDaVuz', at: 'classroom', says: '借你看。别折角，角会疼。' }, gap: 10 },
  [
    group('nodeQuestions', row([], { gap: 5 })),
    inset(
      [
        area({ width: 740, height: 52 }, [
          text('labelQuestion', 'title', { width: 640, size: 20, lineHeight: 26, x: -44, y: 0 }),
          image('spriteMargin', 54, { path: 'portrait/NPCTeacher/face', x: 334, y: -2 }),
        ]),
        fourAnswers('answers', { label: 'labelOption', width: 350, height: 48 }),
        text('labelExplain', 'label', { width: 700, textAlign: 'center' }),
      ],
      { width: 776, height: 246, gap: 10, justify: 'center', padding: 8 },
    ),
    row([plainButton('buttonPre', '上一题', { width: 130, height: 50 }), plainButton('buttonNext', '下一题', { width: 130, height: 50 })], {
      gap: 24,
    }),
  ],
);
