import { area, bubble, group, icon, image, text } from '@/kit/words';

const size = { width: 112, height: 104 } as const;

export default area({ width: 116, height: 106 }, [
  group('nodePaper', bubble('insetLight', [], size), { x: 0, y: 0 }),
  image('spriteIcon', 52, { x: 0, y: 14 }),
  text('labelName', 'note', { size: 14, width: 104, textAlign: 'center', overflow: 'shrink', x: 0, y: -24 }),
  text('labelAmount', 'number', { size: 15, x: 0, y: -41 }),
  group('nodeRare', icon('star', 26), { x: 40, y: 38, hidden: true }),
]);
