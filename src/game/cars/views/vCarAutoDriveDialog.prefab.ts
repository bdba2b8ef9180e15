import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';

export default windowDialog({ title: '开去哪儿', width: 620, keeper: { who: 'NPCDrivingCoach', at: '', says: '手可以离开方向盘，眼睛不行。' } }, [
  list('nodeList', { width: 576, height: 268, cell: [184, 58], columns: 3, gap: 8 }),
]);
