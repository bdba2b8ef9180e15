/*
 * Lays out the window with other games as a four-column list, and a button to further tasks. The
 * list and the empty page have the same size and position, so the view must hide the page when
 * there are games.
 */
import { list } from '@/kit/list';
import { emptyPage } from '@/kit/people';
import { windowDialog } from '@/kit/screens';
import { area, blueButton } from '@/kit/words';

export default windowDialog({ title: '出门逛逛', keeper: { who: 'DeliveryPerson', says: '去别处玩一会儿，回来有礼。' }, width: 680, gap: 10 }, [
  area({ width: 626, height: 330 }, [
    list('nodeList', { width: 626, height: 330, cell: [148, 156], columns: 4, gap: 8, x: 0, y: 0 }),
    emptyPage(
      {
        who: 'NPCSnackPark',
        says: '这会儿哪儿也不用去。永兴就挺好。',
        at: 'park',
        missing: 'wrapped-gift',
        leads: '去公园走走',
        to: 'BuildingParkBig',
      },
      { width: 626, height: 330, x: 0, y: 0 },
    ),
  ]),
  blueButton('buttonTasks', '体验任务', { width: 130, height: 44 }),
]);
