import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { area, pill } from '@/kit/words';

export default windowDialog(
  {
    title: '老轰烟花',
    red: true,
    width: 670,
    gap: 8,
    keeper: { who: 'NPCFireworks', face: 'shy', says: '挑吧。我不看，响了告诉我。', at: 'streetAtNight' },
  },
  [
    area({ width: 628, height: 414 }, [
      pill('labelRedBagNum', 'red-knot', { width: 120, x: 206, y: 226 }),
      list('nodeList', { width: 626, height: 414, cell: [146, 202], columns: 4, gap: 8, x: 0, y: 0 }),
    ]),
  ],
);
