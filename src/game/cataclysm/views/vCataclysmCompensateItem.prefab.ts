import { area, bubble, group, icon, image, text, touchable } from '@/kit/words';

const size = { width: 104, height: 98 } as const;

/** An item in a list from which the player may take some. */
export default touchable(
  'buttonItem',
  area({ width: 106, height: 100 }, [
    bubble('card', [], { ...size, x: 0, y: 0 }),
    group('nodeActive', bubble('cardOn', [], size), { x: 0, y: 0, hidden: true }),
    image('spriteIcon', 48, { x: 0, y: 12 }),
    text('labelAmount', 'number', { size: 15, x: 32, y: -4 }),
    text('labelName', 'label', { size: 14, width: 94, textAlign: 'center', overflow: 'shrink', x: 0, y: -32 }),
    group('nodeHave', icon('backpack', 20), { x: -36, y: 34, hidden: true }),
  ]),
);
