import { color } from '@/kit/style';
import { bubble, group, image, say, text } from '@/kit/words';

/** The mark 新 on an item that the player hasn't looked at yet. */
export const newRibbon = () =>
  bubble('ribbon', [say('新', 'note', { size: 14, color: color.white })], { height: 22, padding: { left: 6, right: 6 } });

/** Parts of an item's cell: picture, amount, and the frame of the selected one. */
export function slotParts(size: number, icon: number, letters: number) {
  const whole = { width: size, height: size, x: 0, y: 0 };
  return [
    bubble('slot', [], whole),
    group('nodeSelect', bubble('slotOn', [], whole), { hidden: true }),
    image('spriteIcon', icon, { x: 0, y: size * 0.07 }),
    text('labelAmount', 'number', {
      size: letters,
      width: size - 8,
      textAlign: 'right',
      overflow: 'shrink',
      outline: { color: 0xffffff, width: 4 },
      x: 0,
      y: letters * 0.75 - size / 2,
    }),
  ] as const;
}
