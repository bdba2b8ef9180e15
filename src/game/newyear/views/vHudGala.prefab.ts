import { area, group, plainButton, spot } from '@/kit/words';

export default area({ width: 1024, height: 576 }, [
  group('nodeRows', area({ width: 10, height: 10 }, [spot('nodeHeads', { x: 0, y: 0 })]), { x: 0, y: -288, anchor: 'LB' }),
  plainButton('buttonGetUp', '起身', { width: 110, height: 48, icon: 'running-shoe', x: -438, y: 248, anchor: 'LLT' }),
]);
