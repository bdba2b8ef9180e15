/*
 * Lays out the list of games and, at the same place and size, the page for an empty list. The
 * dialog switches that page on and off, so the two don't overlap.
 */
import { list } from '@/kit/list';
import { emptyPage } from '@/kit/people';
import { windowDialog } from '@/kit/screens';
import { area } from '@/kit/words';

const keeper = { who: 'DeliveryPerson', says: '每试一个，回来领一份福利礼包。' };
const page = { width: 560, height: 330 } as const;

export default windowDialog({ title: '体验任务', keeper, width: 610, gap: 10 }, [
  area(page, [
    list('nodeList', { ...page, cell: [540, 76], gap: 8, x: 0, y: 0 }),
    emptyPage(
      { who: 'NPCSnackPark', says: '今天没有要试的。坐会儿？', at: 'park', missing: 'wrapped-gift', leads: '去公园坐坐', to: 'BuildingParkBig' },
      { ...page, x: 0, y: 0 },
    ),
  ]),
]);
