import { emptyPage } from '@/kit/people';
import { windowDialog } from '@/kit/screens';
import { column, dangerButton, group, inset, picture, price, text } from '@/kit/words';

const entry = <const T extends 1 | 2 | 3>(type: T, scene: string) =>
  group(
    `nodeType${type}`,
    inset(
      [
        picture(`scene/${scene}`, { width: 190, height: 76 }),
        column([text(`labelName${type}`, 'name'), price(`labelPrice${type}`, { big: true })], { gap: 4, items: 'start', width: 210 }),
        dangerButton(`buttonSell${type}`, '出售', { width: 120, height: 50 }),
      ],
      { row: true, width: 600, height: 100, gap: 18, padding: 12 },
    ),
  );

export default windowDialog({ title: '卖房', width: 660, gap: 10, keeper: { who: 'NPCEstateAgency', face: 'sad', says: '舍得？那我可真写了。' } }, [
  column([entry(1, 'homeSmall'), entry(2, 'homeMedium'), entry(3, 'homeVilla')], { gap: 8 }),
  emptyPage(
    { who: 'role', says: '名下没有房子。先买，才有得卖。', face: 'wow', at: 'street', missing: 'house', leads: '去看房', to: 'NPCEstateAgency' },
    { width: 620, height: 260 },
  ),
]);
