/*
 * Lays out the outing rewards: a single column of reward rows on the left, and on the right the
 * final reward with the count of outings and the button that sends the player to the beach.
 */
import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { area, deco, image, inset, mainButton, say, text } from '@/kit/words';

export default windowDialog(
  { title: '赶海活动', width: 760, height: 452, row: true, gap: 16, keeper: { who: 'NPCFishMan', says: '脚印会被冲走，我这本子不会。' } },
  [
    list('nodeList', { width: 470, height: 366, cell: [464, 78], columns: 1, gap: 8 }),
    inset(
      [
        say('老海的见面礼', 'title'),
        area({ width: 170, height: 150 }, [deco('rays', { x: 0, y: 0 }), image('spriteFinalRewardIcon', 96, { x: 0, y: 0 })]),
        text('labelCount', 'note', { width: 210, textAlign: 'center' }),
        mainButton('buttonGo', '去赶海', { width: 180, height: 56 }),
      ],
      { width: 234, height: 366, gap: 14 },
    ),
  ],
);
