/*
 * Lays out the window that explains the odds, with one block for balls and one for medals. The
 * rules are fixed text, while the two labels stay empty until the dialog fills them from the
 * tables.
 */
import { windowDialog } from '@/kit/screens';
import { area, bubble, icon, picture, say, text } from '@/kit/words';

const PART = { width: 600, height: 168 } as const;
/**
 * Unlike `onPaper` on the tickets, this passes the coordinates through unchanged; (0, 0) is where
 * the block's background lies.
 */
const on = (x: number, y: number) => ({ x, y });

export default windowDialog({ title: '怎么算', keeper: { who: 'NPCStore', says: '我不看。你慢慢算。' }, width: 640, gap: 10 }, [
  area({ width: PART.width, height: 118 }, [
    bubble('card', [], { width: PART.width, height: 118, ...on(0, 0) }),
    icon('pool-8-ball', 60, on(-246, 0)),
    say('刮出和中奖号一样的球，球上写多少，就是多少。', 'body', { width: 470, ...on(48, 26) }),
    text('labelBalls', 'label', { width: 470, lineHeight: 26, ...on(48, -24) }),
  ]),
  area(PART, [
    bubble('card', [], { ...PART, ...on(0, 0) }),
    picture('2d/ui/lottery3/medalBig1', { width: 56, height: 66, ...on(-246, 0) }),
    say('奖章区也要刮。奖章攒到下一周，第一次刮球票的时候分奖池。', 'body', { width: 470, ...on(48, 44) }),
    text('labelMedals', 'label', { width: 470, lineHeight: 26, ...on(48, -32) }),
  ]),
]);
