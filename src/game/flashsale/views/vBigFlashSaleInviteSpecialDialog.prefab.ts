import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { area, column, group, icon, mainButton, say } from '@/kit/words';

const PAGE = { width: 424, height: 230 } as const;

export default windowDialog({ title: '挑帮手', width: 500, gap: 12 }, [
  area(PAGE, [
    group('nodeHave', list('nodeList', { ...PAGE, cell: [404, 48], gap: 0 }), { x: 0, y: 0 }),
    group(
      'nodeNone',
      column([icon('envelope', 64), say('还没有人答应过。写封信去，一分钟就有回音。', 'body', { width: 320, textAlign: 'center' })], { gap: 12 }),
      {
        x: 0,
        y: 0,
      },
    ),
  ]),
  mainButton('buttonAddInvite', '按编码邀请', { width: 180, height: 54 }),
]);
