import { area, bubble, group, icon, text } from '@/kit/words';
import { hudParts } from '../site/hudParts';

export default area({ width: 1024, height: 576 }, [
  ...hudParts('game/bricks/groundFlooded'),
  group(
    'nodeGloveGift',
    bubble('pill', [icon('wrapped-gift', 30), text('labelGloveGiftNum', 'number')], {
      row: true,
      gap: 6,
      padding: { left: 12, right: 14, top: 2, bottom: 2 },
    }),
    {
      x: -130,
      y: 252,
      anchor: 'LLT',
    },
  ),
  group('nodeSpineGift', area({ width: 240, height: 240 }, [icon('wrapped-gift', 200)]), { x: 0, y: 30, hidden: true }),
]);
