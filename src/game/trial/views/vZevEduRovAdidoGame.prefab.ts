import { area, bubble, dangerButton, text } from '@/kit/words';

/** Time stands meanwhile, so it hangs where the clock is. */
export default area({ width: 1024, height: 576 }, [
  bubble('panelSmall', [text('labelName', 'title'), dangerButton('buttonClose', '出门', { width: 76, height: 44, size: 18 })], {
    row: true,
    gap: 8,
    height: 60,
    padding: { left: 12, right: 8, top: 4, bottom: 10 },
    x: 0,
    y: 254,
    anchor: 'LT',
  }),
]);
