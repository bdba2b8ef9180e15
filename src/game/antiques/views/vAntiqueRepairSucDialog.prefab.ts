/*
 * Lays out the dialog for a successful repair: the antique in front of turning rays, its repair
 * progress, and a row with the old price, an arrow and the new price. The row uses the same field
 * names as the failure dialog, and both view scripts slide it in.
 */
import { here } from '@/kit/here';
import { windowDialog } from '@/kit/screens';
import { turning } from '@/kit/turning';
import { area, group, icon, image, mainButton, price, row } from '@/kit/words';
import { progress } from '../progress';

export default windowDialog(
  { title: '手还在，它也在', width: 460, closable: false, gap: 14, padding: { left: 26, right: 26, top: 48, bottom: 28 } },
  [
    area({ width: 230, height: 200 }, [turning(image('spriteLight', 230, { ...here, path: '2d/ui/kit/rays' })), image('spriteIcon', 130, here)]),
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
  ],
);
