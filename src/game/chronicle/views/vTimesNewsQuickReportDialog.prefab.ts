/*
 * Lays out the quick report: a window with text and button, and a hidden radio. The radio stays
 * outside `nodeWindow`, so it can fly on after the window is hidden.
 */
import { windowDialog } from '@/kit/screens';
import { area, group, icon, mainButton, text } from '@/kit/words';

export default area({ width: 1024, height: 576 }, [
  group(
    'nodeWindow',
    windowDialog({ title: '快报', width: 440, keeper: { who: 'NPCxiaoye', says: '插播一条。' } }, [
      group('nodeDesc', text('labelTimesDesc', 'body', { width: 380, textAlign: 'center' })),
      mainButton('buttonGoto', '听听看', { width: 160 }),
    ]),
    { x: 0, y: 0 },
  ),
  group('nodeArt', icon('radio', 200), { x: 0, y: 0, hidden: true }),
]);
