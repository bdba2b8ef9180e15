/*
 * Plays nights in the hotel without a screen and checks what becomes of the dreams. dream() takes
 * a new game up to the open dream dialog, and the tests that use it end the dream in different
 * ways and wait for the morning. The last test forces a bad night instead and checks that no dream
 * is used up by it. Random draws are forced before the night begins, so that each run goes the
 * same way.
 */
import { expect, it } from 'vitest';
import { newGame, type Play } from '@/headless';

/** Sleeps in the hotel until a dream begins. */
async function dream(): Promise<Play> {
  const play = await newGame({ slot: 2, day: 4, hour: 20, gold: 100, listens: true });
  play.game.mgrHotel.book(1);
  await play.pass({ hours: 14 });
  await play.appears('vPromptDialog', 10);
  // Draws a night without events, because they would keep the player awake.
  play.machine.force(...Array(400).fill(0.99));
  await play.tap('vPromptDialog/button2');
  await play.appears('vBlackDescDialog/buttonClose', 30);
  await play.tap('vBlackDescDialog/buttonClose');
  await play.appears('v2DreamDialog', 30);
  return play;
}
/**
 * The night begins on day 4, so the player has woken up once the day index is 5.
 */
const itIsMorning = (play: Play) => () => play.game.mgrGameTimer.getCurDayIndex() === 5;

it.each([
  { who: 'has put the phone down', end: (play: Play) => play.live({ seconds: 420 }) },
  {
    who: 'taps for the next line',
    // Taps as long as the dialog is open, so the test does not depend on the number of lines.
    end: async (play: Play) => {
      while (play.dialogs().includes('v2DreamDialog')) await play.tap({ x: 512, y: 500 });
    },
  },
])(
  'a player who $who wakes up in the morning and has another dream next time',
  async ({ end }) => {
    const play = await dream();
    const { mgrDream } = play.game;
    await play.live({ seconds: 20 });
    // After 20 seconds this line must still be the last text, and dream 1 must still be the next
    // one. It counts as played only at the end, when the next one becomes 2.
    expect([mgrDream.getNextPlayDream(), play.texts().at(-1)], 'a line waits for slow readers').toEqual([1, '九十块？我可值一百二。']);
    await end(play);
    await play.until('the morning', itIsMorning(play), 120);
    expect([mgrDream.isPlayedDream(1), mgrDream.getNextPlayDream()]).toEqual([true, 2]);
  },
  60_000,
);

// Closing everything takes neither of the two ways above, by waiting or by tapping, and still must
// not leave the player in the night.
it('the morning comes even if the dream is closed from outside', async () => {
  const play = await dream();
  play.closeAll();
  await play.until('the morning', itIsMorning(play), 120);
}, 60_000);

it.each([
  { who: 'lies awake has no dream, and has it in another night', bDreamt: false, text: /没睡踏实/ },
  { who: 'has dreamt of the future has slept', bDreamt: true, text: /梦/ },
])('a player who $who', async ({ bDreamt, text }) => {
  const play = await newGame({ slot: 2, day: 40, hour: 20, gold: 100 });
  const { mgrDream, mgrHotel, mgrWorkingRoad } = play.game;
  mgrHotel.book(1);
  // The only difference between the two cases: the draws are equally bad, but whoever has had this
  // dream must not be told of a poor sleep.
  if (bDreamt) mgrWorkingRoad.enterFutureDream();
  // Read before the night and compared after it. dreamIsLeft makes sure that there was a dream to
  // lose, since otherwise an unchanged number would prove little.
  const next = mgrDream.getNextPlayDream();
  // Draws the worst possible night.
  play.machine.force(...Array(400).fill(0));
  await play.open('v2LightEventHotelDialog', { bIsThere: true });
  await play.until('the morning', () => play.texts().some((one) => text.test(one)), 20);
  expect({ dialogs: play.dialogs(), nextDream: mgrDream.getNextPlayDream(), dreamIsLeft: next > 0 }).toEqual({
    dialogs: ['v2LightEventHotelDialog'],
    nextDream: next,
    dreamIsLeft: true,
  });
  expect(play.texts().some((one) => one.includes('没睡踏实'))).toBe(!bDreamt);
});
