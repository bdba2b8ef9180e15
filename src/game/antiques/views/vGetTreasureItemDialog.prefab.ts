import { windowDialog } from '@/kit/screens';
import { area, image, mainButton, text } from '@/kit/words';

export default area({ width: 1024, height: 576 }, [
  image('spriteLight', 700, { x: 0, y: 0, path: '2d/ui/kit/rays' }),
  windowDialog({ title: '获得宝物', width: 400, closable: false, gap: 10, padding: { left: 26, right: 26, top: 46, bottom: 28 } }, [
    image('spriteIcon', 130),
    text('labelName', 'name'),
    text('labelAmount', 'bigNumber', { hidden: true }),
    text('labelDesc', 'body', { width: 340, textAlign: 'center' }),
    mainButton('buttonSure', '收下', { width: 180 }),
  ]),
]);
