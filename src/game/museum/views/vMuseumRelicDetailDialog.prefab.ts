/*
 * Lays out the sign of one exhibit: the picture of its stand before a sheet of rays, beside it the
 * name, a note and the description, and a button below. The quoted names are the members that the
 * dialog's class fills.
 */
import { windowDialog } from '@/kit/screens';
import { area, bubble, column, image, mainButton, picture, row, text } from '@/kit/words';

export default windowDialog({ title: '展品', width: 620, gap: 14 }, [
  row(
    [
      area({ width: 170, height: 214 }, [
        picture('2d/ui/kit/rays', { width: 180, height: 180, x: 0, y: 36 }),
        image('spriteStand', { width: 170, height: 250 }, { x: 0, y: 0 }),
      ]),
      column(
        [
          text('labelName', 'name'),
          text('labelGiven', 'note'),
          bubble('insetLight', [text('labelDesc', 'body', { width: 352 })], { width: 384, padding: 14 }),
        ],
        { gap: 8, items: 'start', width: 388 },
      ),
    ],
    { gap: 14 },
  ),
  mainButton('buttonSure', '再看一眼', { width: 180, height: 54 }),
]);
