import { area, bubble, dangerButton, text } from '@/kit/words';

/** Hangs in the place of the clock, because time stands still during a trial. */
export default area({ width: 1024, height: 576 }, [
  bubble('panelSmall', [text('labelName', 'title'), dangerButton('buttonClose', '出门', { width: 76, height: 44, size: 18 })], {
    row: true,
    gap: 8,
    height: 64,
    padding: { left: 12, right: 12, top: 8, bottom: 12 },
    x: 0,
    y: 254,
    anchor: 'LT',
  }),
]);
