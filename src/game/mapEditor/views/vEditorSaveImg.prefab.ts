/*
 * Lays out a dark sheet, a 640 by 360 window onto a 1024 by 576 picture, a row of four number
 * boxes and a close button. The picture is larger than its window, so moving it chooses the part
 * in view.
 */
import { color } from '@/kit/style';
import { area, closeButton, flat, group, image, row, say, spot } from '@/kit/words';

const SIZE = { width: 190, height: 46 } as const;

export default area({ width: 1024, height: 576 }, [
  flat(color.ink, { width: 2560, height: 1160, opacity: 150 }),
  group('nodeMask', area({ width: 640, height: 360 }, [image('spriteTarget', { width: 1024, height: 576 })]), { x: 0, y: 40 }),
  row(
    [
      say('位置', 'note', { color: color.white }),
      spot('nodeInputBoxX', SIZE),
      spot('nodeInputBoxY', SIZE),
      say('大小', 'note', { color: color.white }),
      spot('nodeInputBoxWidth', SIZE),
      spot('nodeInputBoxHeight', SIZE),
    ],
    { x: 0, y: -230 },
  ),
  closeButton('buttonClose', { x: 480, y: 250 }),
]);
