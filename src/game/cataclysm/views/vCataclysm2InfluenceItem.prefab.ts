import { area, bubble, group, icon, image, text } from '@/kit/words';

/** A source of influence in the list: its name and value, and a tick if it counts now. */
export default area({ width: 410, height: 56 }, [
  bubble('card', [], { width: 408, height: 54, x: 0, y: 0 }),
  group('nodeHave', bubble('cardOn', [], { width: 408, height: 54 }), { x: 0, y: 0, hidden: true }),
  image('spriteIcon', 42, { x: -176, y: 1 }),
  text('labelName', 'title', { width: 240, textAlign: 'left', overflow: 'shrink', x: -26, y: 1 }),
  text('labelValue', 'number', { width: 54, textAlign: 'right', x: 134, y: 1 }),
  group('nodeDone', icon('check-mark-button', 28), { x: 182, y: 1, hidden: true }),
]);
