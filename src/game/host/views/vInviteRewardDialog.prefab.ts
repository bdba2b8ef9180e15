/*
 * Lays out the invitation window: one sentence with the number of friends in its middle, and below
 * it a single row of reward cells that is empty until the view fills it.
 */
import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { row, say, text } from '@/kit/words';

export default windowDialog({ title: '邀请朋友', keeper: { who: 'TalentMarket', says: '来一个，我登记一个。' }, width: 740, gap: 14 }, [
  row([say('朋友来永兴玩，你们都不孤单。已经来了', 'body'), text('labelInviteNum', 'bigNumber', { first: '0' }), say('位', 'body')], { gap: 6 }),
  list('nodeList', { width: 696, height: 246, cell: [164, 240], rows: 1, middle: true, gap: 10 }),
]);
