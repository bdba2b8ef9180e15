/*
 * Lays out the parcel window. The list and the page for an empty one share the same area, and the
 * dialog's code shows the latter only when there are no parcels.
 */
import { list } from '@/kit/list';
import { emptyPage } from '@/kit/people';
import { windowDialog } from '@/kit/screens';
import { area } from '@/kit/words';

const keeper = { who: 'ExpressChief', says: '写了名字的才给，写“帅哥”的不算。' };
const page = { width: 592, height: 364 } as const;

export default windowDialog({ title: '我的快递', keeper, width: 640, height: 448, padding: { left: 24, right: 24, top: 44, bottom: 24 } }, [
  area(page, [
    list('nodeList', { ...page, cell: [588, 80], gap: 8 }),
    emptyPage(
      { who: 'role', says: '你的没有网购物流信息,可以上爱淘APP购物哦!', face: 'wow', at: 'warehouse', missing: 'package', leads: '逛逛爱淘' },
      { ...page, x: 0, y: 0 },
    ),
  ]),
]);
