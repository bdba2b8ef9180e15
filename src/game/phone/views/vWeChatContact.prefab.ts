import { area, bubble, color, group, icon, image, row, say, spot, text, touchable } from '@/kit/words';

const size = { width: 284, height: 68 } as const;

export default touchable(
  'buttonContact',
  area(size, [
    bubble('card', [], { ...size, x: 0, y: 0 }),
    touchable('buttonIcon', area({ width: 60, height: 62 }, [image('spriteIcon', 50, { x: 0, y: 0 })]), { x: -108, y: 0 }),
    row([text('labelName', 'title'), group('nodeAsked', say('等你回', 'note', { color: color.leafDark }))], { width: 148, gap: 6, x: -2, y: 12 }),
    text('labelLast', 'note', { width: 174, x: 11, y: -14, overflow: 'shrink' }),
    group('nodeFavour', row([icon('red-heart', 18), text('labelFavour', 'note')], { gap: 6 }), { x: 98, y: 13 }),
    touchable('buttonFriendCycle', area({ width: 48, height: 48 }, [icon('framed-picture', 28, { x: 0, y: 0 })]), { x: 112, y: -13 }),
    spot('nodeBadge', { width: 50, height: 50, x: -108, y: 0 }),
  ]),
);
