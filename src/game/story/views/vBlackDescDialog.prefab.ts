import { area, column, flat, plainButton, spot, text } from '@/kit/words';

export default area({ width: 1024, height: 576 }, [
  flat(0x1d1633, { width: 3200, height: 1200, opacity: 236, x: 0, y: 0 }),
  spot('nodeLayout', { x: 0, y: 30 }),
  column([text('labelTip', 'note', { first: '点哪里都行', color: 0xfff0cf }), plainButton('buttonClose', '继续', { width: 140 })], { x: 0, y: -210 }),
]);
