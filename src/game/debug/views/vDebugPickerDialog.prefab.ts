import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';

export default windowDialog({ title: '选一个', width: 460 }, [list('layoutList', { width: 420, height: 380, cell: [390, 50], gap: 4, padding: 0 })]);
