/*
 * Lays out the window that announces a gain: turning rays with an icon, the amount, a description
 * and one button. `vAttributeAddDialog` fills the named parts.
 */
import { here } from '@/kit/here';
import { windowDialog } from '@/kit/screens';
import { turning } from '@/kit/turning';
import { area, image, mainButton, text } from '@/kit/words';

/**
 * Not closable, so the player leaves through `buttonSure`.
 */
export default windowDialog(
  {
    title: '有长进了',
    keeper: { who: 'role', says: '咦？', face: 'wow' },
    width: 380,
    closable: false,
    gap: 10,
    padding: { left: 24, right: 24, top: 46, bottom: 28 },
  },
  [
    area({ width: 180, height: 126 }, [turning(image('spriteLight', 180, { ...here, path: '2d/ui/kit/rays' })), image('spriteIcon', 96, here)]),
    text('labelAmount', 'name'),
    text('labelDesc', 'body'),
    mainButton('buttonSure', '确 定', { width: 180 }),
  ],
);
