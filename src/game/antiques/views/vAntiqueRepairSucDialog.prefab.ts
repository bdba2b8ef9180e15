import { windowDialog } from '@/kit/screens';
import { area, group, icon, image, mainButton, price, row } from '@/kit/words';
import { progress } from '../progress';

export default area({ width: 1024, height: 576 }, [
  image('spriteLight', 900, { x: 0, y: 0, path: '2d/ui/kit/rays' }),
  windowDialog({ title: '手还在，它也在', width: 460, closable: false, gap: 14, padding: { left: 26, right: 26, top: 48, bottom: 28 } }, [
    image('spriteIcon', 130),
    progress(260),
    row(
      [
        group('nodeOrigin', price('labelOriginPrice', { big: true })),
        group('nodeArrow', icon('right-arrow', 34)),
        group('nodeCur', price('labelCurPrice', { big: true })),
      ],
      { gap: 22 },
    ),
    mainButton('buttonSure', '收 好', { width: 180 }),
  ]),
]);
