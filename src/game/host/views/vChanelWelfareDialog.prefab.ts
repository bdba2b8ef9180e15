import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { say } from '@/kit/words';

export default windowDialog({ title: '体验任务', width: 600, gap: 10 }, [
  say('每试一个，回来领一份福利礼包', 'label'),
  list('nodeList', { width: 552, height: 330, cell: [540, 76], gap: 8 }),
]);
