/*
 * Lays out the window for choosing helpers. The list and the empty page share one spot and size,
 * and the dialog class shows one of them. The button below stays outside both, so inviting by code
 * is possible either way.
 */
import { list } from '@/kit/list';
import { meeting, missingThing } from '@/kit/people';
import { windowDialog } from '@/kit/screens';
import { area, group, mainButton } from '@/kit/words';

const PAGE = { width: 424, height: 230 } as const;

export default windowDialog({ title: '挑帮手', width: 500, gap: 12 }, [
  area(PAGE, [
    group('nodeHave', list('nodeList', { ...PAGE, cell: [404, 48], gap: 0 }), { x: 0, y: 0 }),
    group(
      'nodeNone',
      meeting('nobody', { who: 'Supermarket', says: '还没有人答应过。写封信去，一分钟就有回音。', face: 'smile' }, PAGE, [missingThing('envelope')]),
      {
        x: 0,
        y: 0,
      },
    ),
  ]),
  mainButton('buttonAddInvite', '按编码邀请', { width: 180, height: 54 }),
]);
