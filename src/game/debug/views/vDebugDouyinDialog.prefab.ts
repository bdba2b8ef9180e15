import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';

export default windowDialog({ title: '快捷测试', width: 880, closable: false }, [
  list('nodeInfo', { width: 840, height: 230, cell: [156, 55], columns: 5, gap: 10 }),
]);
