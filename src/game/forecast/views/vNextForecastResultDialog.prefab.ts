/*
 * Lays out the window of past winners. The list and the empty page fill the same area, and the
 * list starts hidden, so the empty page shows until winners arrive.
 */
import { list } from '@/kit/list';
import { emptyPage } from '@/kit/people';
import { windowDialog } from '@/kit/screens';
import { area, group, plainButton } from '@/kit/words';

/**
 * Shared by both, so that they cover the same space.
 */
const PAGE = { width: 576, height: 320 } as const;

/** The posters that have won earlier turns. */
export default windowDialog({ title: '往期结果', width: 620, closable: false }, [
  area(PAGE, [
    group('nodeHave', list('scrollViewResultShow', { ...PAGE, cell: [568, 92], columns: 1, gap: 6, padding: 3 }), { x: 0, y: 0, hidden: true }),
    emptyPage(
      { who: 'Director', says: '这面墙还空着。第一张是谁，看你们。', face: 'smile', missing: 'framed-picture', leads: '去投一票' },
      { ...PAGE, x: 0, y: 0 },
    ),
  ]),
  plainButton('buttonCloseRankResult', '知道了', { width: 140 }),
]);
