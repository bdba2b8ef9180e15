import { here } from '@/kit/here';
import { reward } from '@/kit/reward';
import { color } from '@/kit/style';
import { area, bubble, flat, group, icon, image, say, text, touchable } from '@/kit/words';

const SIZE = { width: 110, height: 410 } as const;

const named = <const S extends 'Normal' | 'Ad'>(side: S) =>
  ({ icon: `spriteIcon${side}`, name: `labelName${side}`, lock: `nodeLock${side}`, taken: `nodeGeted${side}` }) as const;

/** A day, drawn as a steamer: its reward, and below it the reward for a video. */
export default touchable(
  'nodeItem',
  area(SIZE, [
    bubble('card', [], { ...SIZE, ...here }),
    group('nodeCheck', bubble('cardOn', [], { ...SIZE, ...here }), here),
    image('spriteLid', { width: 98, height: 53 }, { x: 0, y: 174 }),
    text('labelDay', 'name', { size: 19, x: 0, y: 141 }),
    reward('rewardNormal', { ...named('Normal'), take: 'buttonGetNormal' }, { x: 0, y: 44, bare: true }),
    flat(color.line, { width: 84, height: 2, x: 0, y: -38 }),
    reward('rewardAd', { ...named('Ad'), video: 'buttonGetAd' }, { x: 0, y: -120, bare: true }),
    group('nodeTag1', bubble('badge', [say('暖', 'note', { size: 14, color: color.white })], { padding: { left: 7, right: 7, top: 2, bottom: 3 } }), {
      x: 46,
      y: 188,
    }),
    group('nodeTag2', bubble('badge', [say('大', 'note', { size: 14, color: color.white })], { padding: { left: 7, right: 7, top: 2, bottom: 3 } }), {
      x: 46,
      y: 188,
    }),
    group('nodeTip', icon('sparkles', 26), { x: -46, y: 188 }),
  ]),
);
