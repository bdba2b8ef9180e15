/*
 * Lays out the window with the requests for help. `nodeHave` and `nodeNone` lie on the same spot,
 * and the dialog class shows one of them, depending on whether there are requests. The round
 * button below toggles the hidden bubble `nodeTip`.
 */
import { list } from '@/kit/list';
import { meeting, missingThing } from '@/kit/people';
import { windowDialog } from '@/kit/screens';
import { color } from '@/kit/style';
import { area, bubble, column, group, roundButton, say } from '@/kit/words';

/**
 * Both groups share this size. The list takes 214 of the height and the gap 6, which leaves 30 for
 * the line above it.
 */
const PAGE = { width: 424, height: 250 } as const;

export default windowDialog({ title: '谁找过我', width: 500, gap: 10 }, [
  area(PAGE, [
    group(
      'nodeHave',
      column([say('收到以下玩家的邀请：', 'label'), list('nodeList', { width: PAGE.width, height: 214, cell: [404, 48], gap: 0 })], { gap: 6 }),
      { x: 0, y: 0 },
    ),
    group(
      'nodeNone',
      meeting('nobody', { who: 'Supermarket', says: '暂时还没有收到玩家的邀请哦', face: 'smile' }, PAGE, [
        missingThing('open-mailbox-with-lowered-flag'),
      ]),
      { x: 0, y: 0 },
    ),
  ]),
  area({ width: 60, height: 50 }, [
    roundButton('buttonTip', 'red-question-mark', '', { size: 48, x: 0, y: 0 }),
    group(
      'nodeTip',
      bubble('toast', [say('被其他玩家选择后，会收得到一份随机感谢礼物，概率获得稀有原石！', 'label', { color: color.white, width: 330 })], {
        padding: { left: 18, right: 18, top: 8, bottom: 12 },
      }),
      { x: 0, y: 64, hidden: true },
    ),
  ]),
]);
