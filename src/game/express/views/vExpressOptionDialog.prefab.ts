import { area, bubble, column, group, mainButton, panel, plainButton, row, spot, text } from '@/kit/words';

/** Somebody leans on the counter and speaks. */
export default area({ width: 1024, height: 576 }, [
  spot('nodeSpine', { x: -340, y: -196, anchor: 'LB' }),
  group(
    'nodeTalk',
    panel(
      [
        text('labelDesc', 'story', { width: 600, height: 76 }),
        row(
          [
            plainButton('button1', '拒 绝', { width: 220, height: 52, label: 'label1' }),
            mainButton('button2', '好 的', { width: 220, height: 52, label: 'label2' }),
          ],
          {
            gap: 16,
            width: 600,
            height: 54,
            justify: 'end',
          },
        ),
      ],
      { width: 920, height: 184, gap: 8, items: 'end', padding: { left: 250, right: 36, top: 24, bottom: 18 } },
    ),
    { x: 0, y: -180, anchor: 'LB' },
  ),
  group(
    'nodeName',
    bubble('plate', [column([text('labelName', 'heading', { size: 24 })])], { padding: { left: 26, right: 26, top: 4, bottom: 9 } }),
    {
      x: -340,
      y: -92,
      anchor: 'LB',
    },
  ),
]);
