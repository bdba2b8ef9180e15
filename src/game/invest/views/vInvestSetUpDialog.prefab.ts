import { tabs } from '@/kit/controls';
import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { area, column, group, row, say, text } from '@/kit/words';
import { directionPage, PAGE, planPage, principalLine, summaryPage } from '../pages';

const staffPage = group(
  'nodePageStaff',
  column(
    [
      row([row([say('员工', 'title'), text('labelStaffCount', 'title')], { gap: 6 }), text('labelStaffEffect', 'label')], {
        width: 692,
        spread: true,
      }),
      list('reuseListStaff', { width: 700, height: 250, cell: [692, 112], gap: 12 }),
    ],
    { gap: 10, ...PAGE },
  ),
  { hidden: true },
);

export default windowDialog({ title: '永兴妙妙屋', width: 760, gap: 8, keeper: { who: 'role', face: 'happy', says: '欢迎光临！……先练习一下。' } }, [
  tabs('tabs', { tabs: [{ says: '经营情况' }, { says: '昨日汇总' }, { says: '投资方向' }, { says: '员工管理' }] }),
  area(PAGE, [planPage, summaryPage, group('nodeDirections', directionPage, { hidden: true }), staffPage]),
  principalLine('关店'),
]);
