import { windowDialog } from '@/kit/screens';
import { area, bubble, column, image, mainButton, plainButton, row, text } from '@/kit/words';

export default windowDialog({ title: '定个价', width: 500, gap: 18, padding: { left: 24, right: 24, top: 50, bottom: 28 } }, [
  row(
    [
      image('spriteMood', 56),
      bubble('speech', [text('labelDesc', 'title', { width: 300 })], { speaker: 'left', padding: { left: 16, right: 16, top: 10, bottom: 14 } }),
    ],
    {
      gap: 12,
    },
  ),
  row(
    [
      plainButton('buttonReduce', '−', { width: 64, height: 58, size: 30 }),
      area({ width: 170, height: 74 }, [
        column([text('labelExtra', 'bigNumber'), text('labelRatio', 'note')], { gap: 0, width: 170, height: 74, justify: 'center', x: 0, y: 0 }),
      ]),
      plainButton('buttonAdd', '+', { width: 64, height: 58, size: 30 }),
    ],
    { gap: 14 },
  ),
  mainButton('buttonOk', '就这个价', { width: 190, height: 56 }),
]);
