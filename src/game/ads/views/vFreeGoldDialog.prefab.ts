/*
 * Lays out the free coin offer; the rays sit in their own group, `nodeLight`, so that they can
 * turn while the coin stands still.
 */
import { windowDialog } from '@/kit/screens';
import { area, group, icon, image, mainButton, say } from '@/kit/words';

export default windowDialog({ title: '免费金币', width: 400, gap: 12 }, [
  area({ width: 200, height: 150 }, [
    group('nodeLight', image('spriteLight', 190, { path: '2d/ui/kit/rays' }), { x: 0, y: 0 }),
    icon('coin', 90, { x: 0, y: 0 }),
  ]),
  say('+500', 'bigNumber'),
  mainButton('buttonSure', '免费领取', { width: 210, icon: 'video' }),
]);
