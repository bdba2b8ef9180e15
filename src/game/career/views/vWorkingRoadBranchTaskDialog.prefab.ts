/*
 * Lays out the window of side stories. The two captions share one spot, so the dialog shows one at
 * a time; the button beside them swaps the order.
 */
import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { area, blueButton, group, say } from '@/kit/words';

const here = { x: -160, y: 0 } as const;

export default windowDialog({ title: '路边的事', keeper: { who: 'role', says: '绕一点路，不算迷路。' }, width: 740, gap: 10 }, [
  area({ width: 690, height: 50 }, [
    group('nodeNotFinish', say('先看没走完的', 'title'), here),
    group('nodeFinished', say('先看走完的', 'title'), here),
    blueButton('buttonChange', '换个顺序', { width: 150, height: 48, x: 260, y: 0 }),
  ]),
  list('nodeList', { width: 690, height: 350, cell: [680, 74], gap: 8 }),
]);
