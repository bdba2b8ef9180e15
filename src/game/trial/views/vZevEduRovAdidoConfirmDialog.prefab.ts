/*
 * Lays out the question before a trial: the name, the warning that nothing is kept, and the lent
 * items in a group of their own that can be hidden. `button1` is for staying out and `button2` for
 * going in.
 */
import { windowDialog } from '@/kit/screens';
import { column, group, inset, mainButton, plainButton, row, say, text } from '@/kit/words';
import { trialThings } from '../trialThings';

const WIDTH = 400;

/** Tells before a trial that nothing in it is kept. */
export default windowDialog(
  { title: '进门之前', keeper: { who: 'NPCZevEduRovAdido', says: '门里门外，两本账。', at: 'arcade' }, width: 460, gap: 14 },
  [
    text('labelName', 'name'),
    inset(
      [
        say('门里的日子不算数。花的、赚的、买的，', 'label'),
        say('出来就没了。你原来有什么，还有什么。', 'label'),
        group('nodeLent', column([say('借你用用：', 'note'), trialThings()], { gap: 2 })),
      ],
      { width: WIDTH, gap: 8, padding: 14 },
    ),
    row([plainButton('button1', '再想想', { width: 150, height: 56 }), mainButton('button2', '进门', { width: 180, height: 56 })], { gap: 14 }),
  ],
);
