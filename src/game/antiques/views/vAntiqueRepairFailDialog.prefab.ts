/*
 * Lays out the dialog for a broken antique: the keeper stands beside the shards, with the old
 * price, an arrow and the new price in a row below, and one button under them. The broken stamp
 * over the shards starts hidden because the view script brings it down during its animation.
 */
import { standing } from '@/kit/people';
import { windowDialog } from '@/kit/screens';
import { area, group, icon, image, inset, mainButton, picture, price, row } from '@/kit/words';

export default windowDialog({ title: '碎得很……', width: 460, closable: false, gap: 14, padding: { left: 26, right: 26, top: 48, bottom: 28 } }, [
  inset(
    [
      area({ width: 380, height: 204 }, [
        standing('keeper', { who: 'NPCantiquerian', says: '扫帚在门后。我也……用过三……', face: 'sad' }, { width: 122, widest: 170, x: -100, y: -32 }),
        image('spriteIcon', 210, { x: 92, y: 24, path: 'game/antiques/shards' }),
        group('spriteResult', picture('game/antiques/stamp-broken'), { x: 92, y: 34, hidden: true }),
      ]),
    ],
    { padding: 8 },
  ),
  row(
    [
      group('nodeOrigin', price('labelOriginPrice', { big: true })),
      group('nodeArrow', icon('right-arrow', 34)),
      group('nodeCur', price('labelCurPrice', { big: true })),
    ],
    { gap: 22 },
  ),
  mainButton('buttonSure', '确 定', { width: 180 }),
]);
