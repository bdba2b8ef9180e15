import { windowDialog } from '@/kit/screens';
import { area, image, mainButton, text } from '@/kit/words';

export default area({ width: 1024, height: 576 }, [
  image('spriteLight', 700, { x: 0, y: 0, path: '2d/ui/kit/rays' }),
  windowDialog({ title: '转到了', width: 400, closable: false, gap: 10, padding: { left: 24, right: 24, top: 46, bottom: 28 } }, [
    image('spriteIcon', 110),
    text('labelName', 'name'),
    text('labelDesc', 'body', { width: 340, textAlign: 'center' }),
    mainButton('buttonSure', '收下', { width: 180 }),
  ]),
]);
