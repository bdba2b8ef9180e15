import { bar } from '@/kit/controls';
import { area, bubble, group, icon, image, text, touchable } from '@/kit/words';

export default touchable(
  'buttonCell',
  area({ width: 146, height: 114 }, [
    bubble('card', [], { width: 146, height: 110, x: 0, y: 0 }),
    group('nodeActive', bubble('cardOn', [], { width: 146, height: 110 }), { x: 0, y: 0, hidden: true }),
    image('spriteIcon', 42, { x: -44, y: 8 }),
    text('labelBuildingName', 'name', { size: 17, width: 84, textAlign: 'center', overflow: 'shrink', x: 24, y: 28 }),
    text('labelProgress', 'number', { size: 19, x: 24, y: 0 }),
    bar('progressBarRebuilding', { width: 122, height: 12, x: 0, y: -34 }),
    group('nodeLock', icon('locked', 34), { x: -44, y: 4, hidden: true }),
    group('nodeFinish', icon('check-mark-button', 26), { x: -58, y: 36, hidden: true }),
  ]),
);
