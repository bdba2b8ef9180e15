import { windowDialog } from '@/kit/screens';
import { area, image, mainButton, text } from '@/kit/words';

export default area({ width: 1024, height: 576 }, [
  image('spriteLight', 700, { x: 0, y: 0, path: '2d/ui/kit/rays' }),
  windowDialog(
    {
      title: '有长进了',
      keeper: { who: 'role', says: '咦？', face: 'wow' },
      width: 380,
      closable: false,
      gap: 10,
      padding: { left: 24, right: 24, top: 46, bottom: 28 },
    },
    [image('spriteIcon', 96), text('labelAmount', 'name'), text('labelDesc', 'body'), mainButton('buttonSure', '确 定', { width: 180 })],
  ),
]);
