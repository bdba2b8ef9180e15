/*
 * Lays out the hall of trials: the keeper on the left, and on the right a list in one row, with a
 * page on the same spot for when no trial is open.
 */
import { here } from '@/kit/here';
import { list } from '@/kit/list';
import { emptyPage, standing } from '@/kit/people';
import { fullScreenDialog } from '@/kit/screens';
import { area, group } from '@/kit/words';
import { CELL } from './vZevEduRovAdido.prefab';

/**
 * Three cells fit side by side: 3 * 236 + 2 * 12 = 732, just under 736.
 */
const LIST = { width: 736, height: 474 } as const;

/** 小试 and the doors that he holds open. */
export default fullScreenDialog({ title: '体验馆', ground: 'scene/street', gap: 0 }, [
  area({ width: 232, height: 492 }, [
    standing('keeper', { who: 'NPCZevEduRovAdido', says: '门开着。', face: 'happy' }, { width: 232, widest: 190, x: 0, y: -123 }),
  ]),
  area(LIST, [
    list('nodeList', { ...LIST, ...here, cell: [CELL.width, CELL.height], rows: 1, gap: 12 }),
    group(
      'nodeEmpty',
      emptyPage({ who: 'NPCZevEduRovAdido', face: 'shy', says: '暂无可体验内容', missing: 'door', leads: '下回再来' }, { width: 620, height: 260 }),
      { ...here, hidden: true },
    ),
  ]),
]);
