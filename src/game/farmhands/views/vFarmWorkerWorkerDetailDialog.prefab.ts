/*
 * Lays out the dialog about the player's workers as two alternative contents of one window. With
 * workers, it is a row of three columns: the heads to choose from, the figure with its speech and
 * name, and the facts with the buttons. Without workers, an empty page invites the player to find
 * one. The dialog class decides which of the two groups is active and fills the named nodes.
 */
import { figure } from '@/kit/figure';
import { list } from '@/kit/list';
import { emptyPage } from '@/kit/people';
import { windowDialog } from '@/kit/screens';
import { color } from '@/kit/style';
import { area, blueButton, bubble, column, dangerButton, group, inset, mainButton, okButton, picture, row, text } from '@/kit/words';
import { fact } from './handParts';

/**
 * Size of the picture behind the worker. Its width equals that of the two buttons below it: 116 +
 * 8 + 116 = 240.
 */
const STAGE = { width: 240, height: 292 };

/**
 * The buttons at the lower right stand in groups of their own, so that the dialog can hide each
 * one; the row keeps its height of 64 meanwhile. The change button names its label because its
 * words depend on the worker shown.
 */
const have = group(
  'nodeHave',
  row(
    [
      list('nodeWorkerList', { width: 104, height: 400, cell: [96, 112], columns: 1, gap: 6 }),
      column(
        [
          area(STAGE, [
            picture('game/farmhands/welcome', { ...STAGE, x: 0, y: 0 }),
            figure('figureWorker', 0.66, { x: 0, y: -120, right: true }),
            bubble('speech', [text('labelWorkerDesc', 'note', { color: color.ink, width: 208, textAlign: 'center' })], {
              speaker: 'below',
              x: 0,
              y: 104,
              padding: { left: 10, right: 10, top: 6, bottom: 9 },
            }),
            bubble('plate', [text('labelName', 'title', { color: color.white })], {
              x: 0,
              y: -128,
              height: 38,
              padding: { left: 20, right: 20, bottom: 4 },
              justify: 'center',
            }),
          ]),
          row([okButton('buttonDevelop', '培养', { width: 116, height: 54 }), blueButton('buttonGetNewWorker', '猎头', { width: 116, height: 54 })], {
            gap: 8,
          }),
        ],
        { gap: 14 },
      ),
      column(
        [
          inset(
            [
              fact('bell', '开工', 'labelWorkerTime', 300),
              fact('alarm-clock', '每天', 'labelWorkDuration', 300),
              fact('flexed-biceps', '能干', 'labelCapability', 300),
              fact('bullseye', '专心', 'labelFocus', 300),
              fact('coin', '工资', 'labelWages', 300),
              list('nodeTalentList', { width: 260, height: 104, cell: [252, 30], columns: 1, gap: 4 }),
            ],
            { width: 336, height: 314, gap: 4, padding: 14 },
          ),
          row(
            [
              group('nodeDismiss', dangerButton('buttonDismiss', '解雇', { width: 130, height: 58 })),
              group('nodeChange', mainButton('buttonChange', '雇佣', { width: 190, height: 58, label: 'labelChange' })),
            ],
            { gap: 10, height: 64 },
          ),
        ],
        { gap: 10 },
      ),
    ],
    { gap: 16, items: 'start' },
  ),
);

/**
 * Both contents are built into the same window, so exactly one of them should be active at a time.
 */
export default area({ width: 1024, height: 576 }, [
  windowDialog({ title: '员工', money: true, width: 790, height: 476 }, [
    have,
    group(
      'nodeNull',
      emptyPage(
        { who: 'Agronomist', says: '你还没有人手。地我看着呢，可我只会跟它们聊天。', face: 'shy', missing: 'hammer-and-pick', leads: '猎头新员工' },
        { width: 720, height: 380 },
      ),
    ),
  ]),
]);
