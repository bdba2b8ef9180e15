import { windowDialog } from '@/kit/screens';
import { area, image, mainButton, text } from '@/kit/words';

export default windowDialog({ title: '限定', width: 430, gap: 12, red: true, closable: false }, [
  area({ width: 360, height: 190 }, [
    image('spriteLight', 250, { x: 0, y: 0, path: '2d/ui/kit/rays' }),
    image('spriteIcon', 116, { x: 0, y: 4 }),
    text('labelAmount', 'bigNumber', { x: 76, y: -52 }),
  ]),
  text('labelName', 'name'),
  text('labelDesc', 'body', { width: 350, textAlign: 'center' }),
  mainButton('buttonSure', '是我的了', { width: 200, height: 58 }),
]);
