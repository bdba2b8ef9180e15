import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';

export default windowDialog({ title: '箱子里的概率', width: 760, red: true }, [
  list('nodeList', { width: 700, height: 240, cell: [680, 40], gap: 6 }),
]);
