import { area, image, row, text } from '@/kit/words';
import { drawResult } from './drawResult';

export default drawResult('没找到人', 600, [
  area({ width: 160, height: 130 }, [image('spriteIcon', 110, { x: 0, y: 0 })]),
  row([text('labelName', 'name'), text('labelAmount', 'bigNumber')], { gap: 8 }),
  text('labelDesc', 'label', { width: 420, textAlign: 'center' }),
]);
