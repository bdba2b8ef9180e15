import { tabs } from '@/kit/controls';
import { windowDialog } from '@/kit/screens';
import { area } from '@/kit/words';
import { PAGE, planPage, principalLine, summaryPage } from '../pages';

export default windowDialog(
  { title: '合伙人', width: 760, gap: 8, keeper: { who: 'NPCBeggar', face: 'smile', says: '先看新闻，再动脑子，最后动钱。' } },
  [tabs('tabs', { tabs: [{ says: '经营情况' }, { says: '昨日汇总' }] }), area(PAGE, [planPage, summaryPage]), principalLine('撤出投资')],
);
