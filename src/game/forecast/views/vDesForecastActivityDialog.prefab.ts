/*
 * Lays out the window that explains the vote: three cards, each with an icon beside a title and a
 * line of text.
 */
import { windowDialog } from '@/kit/screens';
import { area, bubble, icon, say } from '@/kit/words';

/**
 * Offsets count from the card's middle: the text, 410 wide around 36, starts at -169, clear of the
 * icon, which ends at -190.
 */
const rule = (which: string, title: string, says: string) =>
  area({ width: 520, height: 84 }, [
    bubble('card', [], { width: 520, height: 84, x: 0, y: 0 }),
    icon(which, 52, { x: -216, y: 0 }),
    say(title, 'name', { width: 410, x: 36, y: 17 }),
    say(says, 'label', { width: 410, x: 36, y: -15 }),
  ]);

export default windowDialog({ title: '怎么投', keeper: { who: 'Director', says: '墙是大家的，一人一笔。', face: 'smile' }, width: 570, gap: 8 }, [
  rule('framed-picture', '一季一回，全城一起选', '十张海报，挑你最想看的那张。'),
  rule('admission-tickets', '每天做点小事就有票', '没票了，看段影片也能投一下。'),
  rule('pencil', '票投出去收不回来', '跟话一样。'),
]);
