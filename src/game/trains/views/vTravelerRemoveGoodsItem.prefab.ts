import { area, bubble, image, okButton, row, say, text } from '@/kit/words';

const size = { width: 164, height: 254 } as const;

export default area(size, [
  bubble('card', [], { ...size, x: 0, y: 0 }),
  text('labelName', 'name', { x: 0, y: 104 }),
  image('spriteIcon', 64, { x: 0, y: 58 }),
  text('labelLose', 'note', { width: 150, textAlign: 'center', overflow: 'shrink', x: 0, y: 12 }),
  row([say('原价', 'note'), text('labelBuy', 'number')], { gap: 6, x: 0, y: -14 }),
  row([say('这儿收', 'label'), text('labelSell', 'bigNumber')], { gap: 6, x: 0, y: -46 }),
  okButton('buttonSell', '卖掉', { width: 130, height: 50, x: 0, y: -92 }),
]);
