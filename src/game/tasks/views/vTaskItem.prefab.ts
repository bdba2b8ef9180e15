import { color } from '@/kit/style';
import { area, bubble, chosen, deco, group, say, text, touchable } from '@/kit/words';

const size = { width: 320, height: 62, x: 0, y: 0 } as const;
const tag = { height: 22, padding: { left: 7, right: 7 } } as const;

export default touchable(
  'buttonTask',
  area(size, [
    bubble('card', [], size),
    chosen(size),
    group('nodeTaskTag1', bubble('chip', [text('labelKind', 'note', { size: 14 })], tag), { x: -129, y: 13 }),
    group('nodeTaskTag3', bubble('chip', [say('委托', 'note', { size: 14 })], tag), { x: -129, y: 13, hidden: true }),
    text('labelTitle', 'title', { width: 190, x: -6, y: 13, overflow: 'shrink' }),
    text('labelShotDesc', 'note', { width: 270, x: -16, y: -13, overflow: 'shrink' }),
    group('nodeTopTag', say('置顶', 'note', { size: 14, color: color.tomatoDark }), { x: 130, y: 13, hidden: true }),
    group('nodeContinue', say('…', 'title'), { x: 138, y: -10, hidden: true }),
    group('nodeFinish', deco('checkOn', { width: 32, height: 29, x: 0, y: 0 }), { x: 134, y: -8, hidden: true }),
  ]),
);
