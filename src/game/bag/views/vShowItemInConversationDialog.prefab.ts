/*
 * Lays out rays with a column of icon, name plate and button over them;
 * vShowItemInConversationDialog fills in icon and name.
 */
import { area, bubble, column, image, mainButton, text } from '@/kit/words';

export default area({ width: 1024, height: 576 }, [
  image('spriteLight', 620, { x: 0, y: 30, path: '2d/ui/kit/rays' }),
  column(
    [
      image('spriteIcon', 160),
      bubble('plate', [text('labelItmeName', 'heading')], { height: 50, padding: { left: 36, right: 36 } }),
      mainButton('buttonSure', '知道了', { width: 160 }),
    ],
    { gap: 16, x: 0, y: 0 },
  ),
]);
