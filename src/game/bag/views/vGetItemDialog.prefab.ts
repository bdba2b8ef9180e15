import { windowDialog } from '@/kit/screens';
import { area, image, mainButton, row, text } from '@/kit/words';

export default area({ width: 1024, height: 576 }, [
  image('spriteLight', 700, { x: 0, y: 0, path: '2d/ui/kit/rays' }),
  windowDialog({ title: '拆开了', width: 340, closable: false, gap: 12, padding: { left: 24, right: 24, top: 46, bottom: 28 } }, [
    image('spriteIcon', 110),
    row([text('labelName', 'name'), text('labelAmount', 'bigNumber')], { gap: 8 }),
    mainButton('buttonSure', '收下', { width: 180 }),
  ]),
]);
