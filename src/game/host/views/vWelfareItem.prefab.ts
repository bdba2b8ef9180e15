/*
 * Lays out one game cell that is a button as a whole. The reward and the badge for a received one
 * lie at the same spot, so only one of them should be visible.
 */
import { area, bubble, group, image, row, say, text, touchable } from '@/kit/words';

export default touchable(
  'button1',
  area({ width: 148, height: 156 }, [
    bubble('card', [], { width: 148, height: 156, x: 0, y: 0 }),
    image('spriteIcon', 88, { x: 0, y: 18, path: 'icon/video-game' }),
    group('nodeReward', row([image('spriteReward', 30), text('labelAmount', 'number')], { gap: 4 }), { x: 0, y: -54 }),
    group('nodeReceived', bubble('badgeSun', [say('已领取', 'note')], { height: 26, padding: { left: 12, right: 12 } }), { x: 0, y: -54 }),
  ]),
);
