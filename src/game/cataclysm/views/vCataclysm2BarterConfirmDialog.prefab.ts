import { windowDialog } from '@/kit/screens';
import { area, bubble, column, icon, image, mainButton, row, text } from '@/kit/words';

const pan = { width: 104, height: 104 } as const;
const name = { width: 124, textAlign: 'center', overflow: 'shrink' } as const;

export default windowDialog({ title: '换不换？', width: 400, gap: 18, padding: { left: 28, right: 28, top: 48, bottom: 24 } }, [
  row(
    [
      column(
        [
          area(pan, [
            bubble('slot', [], { width: 100, height: 100, x: 0, y: 0 }),
            image('spriteCostIcon', 58, { x: 0, y: 8 }),
            text('labelHaveAmount', 'number', {
              size: 16,
              width: 46,
              textAlign: 'right',
              overflow: 'shrink',
              x: -24,
              y: -36,
            }),
            text('labelNeedAmount', 'number', { size: 16, width: 46, textAlign: 'left', overflow: 'shrink', x: 24, y: -36 }),
          ]),
          text('labelCostName', 'label', name),
        ],
        { gap: 4 },
      ),
      icon('right-arrow', 36),
      column(
        [
          area(pan, [
            bubble('slotOn', [], { width: 100, height: 100, x: 0, y: 0 }),
            image('spriteBuyIcon', 58, { x: 0, y: 8 }),
            text('labelBuyAmount', 'number', { size: 16, x: 22, y: -36 }),
          ]),
          text('labelBuyName', 'label', name),
        ],
        { gap: 4 },
      ),
    ],
    { gap: 22 },
  ),
  mainButton('buttonOk', '换', { width: 180 }),
]);
