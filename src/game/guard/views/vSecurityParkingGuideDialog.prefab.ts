/*
 * Lays out the lesson on parking cars: three rows, each a small scene of pictures beside its text,
 * and below them one button. The dialog class takes its type from this layout, and its handler for
 * that button closes the dialog.
 */
import { windowDialog } from '@/kit/screens';
import { area, bubble, column, mainButton, picture, row, say } from '@/kit/words';

const PICTURE = { width: 96, height: 92 } as const;
/**
 * The bubble comes first so that the scene's pictures are drawn over it. Offsets count from the
 * centre of the 96 by 92 area, so a picture must stay within 48 sideways: one 40 wide at x 26
 * spans 6 to 46.
 */
const lesson = (pictures: Parameters<typeof area>[1], says: string) =>
  row([area(PICTURE, [bubble('inset', [], { ...PICTURE, x: 0, y: 0 }), ...pictures]), say(says, 'label', { width: 350, textAlign: 'left' })], {
    gap: 16,
  });

export default windowDialog(
  { title: '怎么停车', width: 580, closable: false, gap: 10, keeper: { who: 'GuardChief', says: '他们会开，不会停。你会指就行。' } },
  [
    column(
      [
        lesson(
          [
            picture('game/parking/tip1', { width: 40, height: 66, x: 26, y: 0 }),
            picture('game/parking/carDuck', { width: 38, height: 62, x: -22, y: 0 }),
          ],
          '车上几号，就停几号亮着的车位。',
        ),
        lesson(
          [
            picture('game/parking/cross', { width: 86, height: 86, x: 0, y: 0 }),
            picture('game/parking/arrowOn', { width: 22, height: 24, x: 0, y: 28 }),
            picture('game/parking/carTaxi', { width: 26, height: 42, x: 0, y: -8 }),
          ],
          '按住车，往哪边拉，它就在下一个口子往哪边拐。手一按住，时间就慢下来。',
        ),
        lesson(
          [
            picture('game/parking/arrowOn', { width: 24, height: 26, x: -24, y: 0 }),
            picture('game/parking/carVan', { width: 38, height: 62, x: 12, y: 0 }),
          ],
          '顺着车头拉是前进，反着拉是倒车。开过了，倒回来。碰上了，快点那两张红脸。',
        ),
      ],
      { gap: 8 },
    ),
    mainButton('buttonSure', '吹哨！', { width: 190, height: 56 }),
  ],
);
