import { color } from '@/kit/style';
import { area, bubble, group, icon, say, text } from '@/kit/words';

const [WIDTH, HEIGHT] = [236, 34];
const ground = <const N extends string>(field: N, skin: string) =>
  group(field, bubble(skin, [], { width: WIDTH, height: HEIGHT }), { x: 0, y: 0, hidden: true });
const sign = <const N extends string>(field: N, which: string) => group(field, icon(which, 22), { x: 16 - WIDTH / 2, y: 0, hidden: true });

/** A talent that the worker has, gets with the next star, or can't have yet. */
export default area({ width: WIDTH, height: HEIGHT }, [
  ground('nodeBgNextLock', 'cardOff'),
  ground('nodeBgCur', 'insetLight'),
  ground('nodeBgNext', 'cardDone'),
  sign('nodeEffectLock', 'locked'),
  sign('nodeEffectCur', 'sparkles'),
  sign('nodeEffectUp', 'up-arrow'),
  sign('nodeEffectAdd', 'wrapped-gift'),
  text('labelEffectDesc', 'note', { color: color.ink, width: 168, overflow: 'shrink', x: 0, y: 0 }),
  group('nodeEffectNew', bubble('ribbon', [say('新', 'note', { color: color.white })], { width: 30, height: 24, padding: 0, justify: 'center' }), {
    x: WIDTH / 2 - 18,
    y: 0,
    hidden: true,
  }),
]);
