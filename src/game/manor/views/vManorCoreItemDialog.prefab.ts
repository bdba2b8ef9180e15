/*
 * Lays out the list of cores and, in the same place, a note for an empty list; five cells of 82
 * take 410 of the 418 across.
 */
import { list } from '@/kit/list';
import { missingThing } from '@/kit/people';
import { windowDialog } from '@/kit/screens';
import { area, column, group, say } from '@/kit/words';

export default windowDialog({ title: '我的核心', keeper: { who: 'NPCFather', says: '会发光的，都归我擦。', face: 'smile' }, width: 470, gap: 8 }, [
  area({ width: 418, height: 100 }, [
    list('nodeList', { width: 418, height: 100, cell: [82, 82], columns: 5, gap: 0, x: 0, y: 0 }),
    group('nodeNone', column([missingThing('glowing-star'), say('一个都还没有。工坊的“工具”那一栏能做。', 'label')], { gap: 8 }), { x: 0, y: 0 }),
  ]),
  say('核心不会用完。多一个，工坊就多会几样。', 'note'),
]);
