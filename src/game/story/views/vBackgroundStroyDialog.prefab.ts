import { color } from '@/kit/style';
import { area, bubble, flat, group, image, picture, plainButton, say, spot, text } from '@/kit/words';

export default area({ width: 1024, height: 576 }, [
  spot('nodeRide'),
  group('spriteLoad1', picture('scene/ride/land'), { x: 0, y: 0 }),
  group('spriteLoad2', picture('scene/ride/land'), { x: 1440, y: 0 }),
  group('nodeYX', picture('scene/ride/town'), { x: 2880, y: 0 }),
  group('nodeCar', area({}, [image('spriteCar', { width: 330, height: 200 })]), { x: -900, y: -132 }),
  group(
    'nodeStory',
    bubble('panel', [text('labelStory', 'story', { width: 660, textAlign: 'center' }), say('点一下继续', 'note', { color: color.ink2 })], {
      gap: 4,
      padding: 18,
    }),
    { x: 0, y: 196, hidden: true },
  ),
  plainButton('buttonSkip', '跳过', { x: 446, y: -250, width: 96, anchor: 'LRB' }),
  group('nodeMask', flat(color.shade, { width: 4000, height: 2400 })),
]);
