import { meeting } from '@/kit/people';
import type { Pieces } from '@/kit/piece';
import { fourAnswers, numberCells } from '@/kit/questions';
import { fullScreenDialog } from '@/kit/screens';
import { color } from '@/kit/style';
import { area, bubble, card, column, deco, gap, group, image, mainButton, pill, plainButton, row, say, text } from '@/kit/words';

/** Questions in a full test. */
export const CELLS = 20;
/** A line of the rules that are shown before the test. */
const rule = <const P extends Pieces[number]>(words: P) => row([deco('rivet'), words], { gap: 10 });

/** A theory test: a page with the rules, and the page with the questions. Dialogs with this layout extend `TheoryTest`. */
export const theoryPaper = (title: string) =>
  fullScreenDialog({ title, closable: false }, [
    area({ width: 984, height: 492 }, [
      group(
        'nodeReady',
        row(
          [
            card(
              [
                say('准考证', 'name'),
                area({ width: 150, height: 150 }, [
                  bubble('inset', [], { width: 150, height: 150, x: 0, y: 0 }),
                  image('spriteHeader', 134, { x: 0, y: 0 }),
                ]),
                row([say('考号', 'label'), text('labelCandidate', 'bigNumber', { first: '01' })], { gap: 10 }),
                text('labelTestType', 'title', { color: color.plate }),
              ],
              { width: 230, height: 330, gap: 12, justify: 'center' },
            ),
            column(
              [
                meeting('coach', { who: 'NPCDrivingCoach', at: 'classroom', says: '笔是我的，脑子是你的。' }, { width: 560, height: 240 }, []),
                card(
                  [rule(text('labelLength', 'body')), rule(say('每错一题扣五分，九十分及格', 'body')), rule(say('正式考试错满三题就收卷', 'body'))],
                  { width: 560, gap: 4, items: 'start', padding: { left: 24, right: 24, top: 12, bottom: 14 } },
                ),
                mainButton('buttonStart', '开始答题', { width: 220, height: 58 }),
              ],
              { gap: 14 },
            ),
          ],
          { gap: 28 },
        ),
        { x: 0, y: 0 },
      ),
      group(
        'nodeExam',
        row(
          [
            column(
              [
                meeting('examiner', { who: 'NPCDrivingCoach', at: 'classroom', says: '' }, { width: 650, height: 264 }, [image('spritePicture', 76)]),
                area({ width: 650, height: 136 }, [fourAnswers('answers', { label: 'labelAnswer', x: 0, y: 0 })]),
                area({ width: 650, height: 50 }, [
                  plainButton('buttonPrevious', '上一题', { width: 130, height: 50, x: -260, y: 0 }),
                  plainButton('buttonNext', '下一题', { width: 130, height: 50, x: 260, y: 0 }),
                ]),
              ],
              { gap: 14 },
            ),
            card(
              [
                row([pill('labelTime', 'stopwatch', { width: 124, first: '10:00' }), pill('labelNumber', 'identification-card', { width: 110 })], {
                  gap: 16,
                }),
                numberCells('cells', CELLS),
                gap(2),
                area({ width: 258, height: 92 }, [
                  group('nodeWhy', bubble('inset', [text('labelWhy', 'label', { width: 226, textAlign: 'center' })], { width: 258, height: 88 }), {
                    x: 0,
                    y: 0,
                    hidden: true,
                  }),
                ]),
                mainButton('buttonHandIn', '交 卷', { width: 200, height: 54 }),
              ],
              { width: 292, height: 470, gap: 10, justify: 'center' },
            ),
          ],
          { gap: 16 },
        ),
        { x: 0, y: 0 },
      ),
    ]),
  ]);
