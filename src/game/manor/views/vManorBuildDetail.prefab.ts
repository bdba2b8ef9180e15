/*
 * Sets the picture beside name, kind and comfort, with the description below. The panel has no
 * height of its own, and the detail button starts hidden. The close button sits near the right
 * edge, at 172 of 180.
 */
import { area, blueButton, closeButton, column, image, panel, pill, row, text } from '@/kit/words';

export default area({ width: 360, height: 280 }, [
  panel(
    [
      row(
        [
          image('spriteIcon', { width: 128, height: 104 }),
          column([text('labelName', 'name'), text('labelTheme', 'note'), pill('labelProsperity', 'house-with-garden', { width: 104 })], {
            items: 'start',
            gap: 5,
          }),
        ],
        { gap: 12 },
      ),
      text('labelDesc', 'label', { width: 316, textAlign: 'center' }),
      blueButton('buttonDetail', '详情', { width: 90, hidden: true }),
    ],
    { width: 360, padding: 16, gap: 10, x: 0, y: 0 },
  ),
  closeButton('buttonClose', { x: 172, y: 96 }),
]);
