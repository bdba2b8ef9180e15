import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { text } from '@/kit/words';

export default windowDialog({ title: '以前的菜', width: 470, gap: 10 }, [
  list('nodeList', { width: 420, height: 270, cell: [410, 84], gap: 6 }),
  text('labelNone', 'label', { width: 400, textAlign: 'center' }),
]);
