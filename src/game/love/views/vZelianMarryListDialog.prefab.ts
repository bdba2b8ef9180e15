import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';

export default windowDialog({ title: '婚前清单', width: 420, keeper: { who: 'NPCHotel', says: '椅子我早就数好了。' } }, [
  list('nodeList', { width: 370, height: 250, cell: [360, 50], gap: 8, padding: 5 }),
]);
