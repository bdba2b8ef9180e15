import { expect, it } from 'vitest';
import { newGame, type Play } from '@/headless';

/** To bed in the hotel, and as far as the dream. */
async function dream(): Promise<Play> {
  const play = await newGame({ slot: 2, day: 4, hour: 20, gold: 100 });
  play.game.mgrHotel.book(1);
  await play.pass({ hours: 14 });
  await play.appears('vPromptDialog', 10);
  await play.tap('vPromptDialog/button2');
  await play.appears('v2DreamDialog', 30);
  return play;
}
const itIsMorning = (play: Play) => () => play.game.mgrGameTimer.getCurDayIndex() === 5;

it.each([
  { who: 'listens to the end', end: () => {} },
  {
    who: 'taps for the next line',
    end: async (play: Play) => {
      while (play.dialogs().includes('v2DreamDialog')) await play.tap({ x: 512, y: 500 });
    },
  },
])(
  'who $who wakes up, and dreams something else in the next night',
  async ({ end }) => {
    const play = await dream();
    const { mgrDream } = play.game;
    expect([mgrDream.getNextPlayDream(), play.texts().at(-1)]).toEqual([1, '九十块？我可值一百二。']);
    await end(play);
    await play.until('the morning', itIsMorning(play), 120);
    expect([mgrDream.isPlayedDream(1), mgrDream.getNextPlayDream()]).toEqual([true, 2]);
  },
  60_000,
);

it('who is torn out of a dream wakes up all the same', async () => {
  const play = await dream();
  play.closeAll();
  await play.until('the morning', itIsMorning(play), 120);
}, 60_000);
