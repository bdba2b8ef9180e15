import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';

/** The player's cars, to choose one. */
export default windowDialog({ title: '换辆车', width: 590, keeper: { who: 'CarSeller', says: '今天牵哪一匹？' } }, [
  list('nodeList', { width: 546, height: 232, cell: [176, 107], columns: 3, gap: 6 }),
]);
