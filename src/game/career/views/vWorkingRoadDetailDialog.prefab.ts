/*
 * Lays out the sheet for one stage, with the house on the left, its texts on the right and the
 * steps below. The scroll area's 156 units equal the greatest height that the dialog's code allows
 * it.
 */
import { scroll } from '@/kit/fields';
import { windowDialog } from '@/kit/screens';
import { column, image, inset, row, text } from '@/kit/words';

export default windowDialog({ title: '这一段', width: 640, gap: 12 }, [
  row(
    [
      image('spriteHouse', { width: 172, height: 190 }),
      column(
        [
          row([image('spriteIcon', 44), text('labelName', 'name', { size: 28, lineHeight: 34 })], { gap: 10 }),
          text('labelState', 'title'),
          text('labelDesc', 'label', { width: 360 }),
        ],
        {
          gap: 10,
          items: 'start',
        },
      ),
    ],
    { gap: 18 },
  ),
  inset([scroll('scrollSteps', { width: 580, height: 156, gap: 4 }, [])], { width: 600, padding: 8 }),
]);
