/*
 * Lays out the window for drawn prizes: a five-column grid for several and one fixed card for a
 * single prize.
 */
import { windowDialog } from '@/kit/screens';
import { grid, group, mainButton } from '@/kit/words';
import { capsuleCard } from './capsuleCard';

export default windowDialog({ title: '扭到了', width: 640, closable: false, gap: 18 }, [
  group('nodeLayout', grid([], { columns: 5, gap: 10, width: 570 })),
  group('nodeItem', capsuleCard()),
  mainButton('buttonClose', '收好', { width: 190, height: 58 }),
]);
