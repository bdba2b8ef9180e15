import { icon } from '@/kit/words';
import { PAGE, page, shown } from '@/world/work/explained';
import { workPages } from '@/world/work/workPages';

const full = [
  shown('steelworks/pour', 0, 50, 16, 70),
  shown('steelworks/mould', 0, -20, 150, 68),
  icon('star', 30, { x: -17, y: -33 }),
  icon('star', 30, { x: 17, y: -33 }),
];

export default workPages(
  { title: '怎么浇钢', keeper: { who: 'FactoryHead', says: '火走哪儿，轮子说了算。' }, padding: { left: 20, right: 20, top: 40, bottom: 20 } },
  PAGE,
  [
    page(
      [shown('steelworks/furnace', 40, 40, 132, 90), shown('steelworks/basket', -62, -46, 112, 88), icon('up-right-arrow', 44, { x: 4, y: -34 })],
      '先喂炉子',
      '把蓝筐拖到炉子上，一炉一吨。',
      '炉子吃空了，才肯吃下一筐。',
    ),
    page(
      [
        shown('steelworks/pipe-trb', -20, 34, 180, 75),
        shown('steelworks/fire-trb', -20, 34, 180, 75),
        shown('steelworks/wheelHot', -20, 34, 52, 52),
        icon('counterclockwise-arrows-button', 60, { x: 20, y: -46 }),
      ],
      '再转轮子',
      '点一下，管子转四分之一圈。',
      '两炉并到一条路上，浇得快一倍。',
    ),
    page(full, '浇满有人抬', '星星越多越值钱，先浇三颗星的。', '空模具放回原位，钱才算数。'),
  ],
  '点火！',
  { 3: page(full, '浇满有人抬，抬去重建', '一块钢一份工钱，收工就给。', '星越多钢越好，模具放回才算。') },
);
