/*
 * Plays the days up to the third evening with nothing but shifts on the building site, and checks
 * the savings against an expected sum. A day begins at 8 o'clock and has three shifts, with a meal
 * before a shift if the player is hungry. A worker object plays the shift frame by frame until its
 * bill appears. Between days a bed is booked and the states are raised directly, so no night is
 * played.
 */
import { expect, it } from 'vitest';
import { newGame, type Play } from '@/headless';
import { readStory } from './readStory';
import { SteadyWorker } from './SteadyWorker';

/**
 * The worker and the game must advance by the same time, so both get this value in the loop of a
 * shift.
 */
const FRAME = 1 / 20;

/** Works for two hours on the building site, from the dialog before the shift to the pay. */
async function carryBricks(play: Play): Promise<void> {
  await play.open('vMoveBrickStartDialog');
  await play.tap('vMoveBrickStartDialog/buttonStart');
  await play.appears('vMoveBrickGameDialogV2');
  await play.live({ seconds: 1 });
  await play.settle();
  if (play.shows('vGameMoveBrickGuideDialog')) await play.tap('vGameMoveBrickGuideDialog/buttonClose');
  const worker = new SteadyWorker(play.view('vMoveBrickGameDialogV2').gameController);
  // 4000 frames are 200 seconds of play. A shift that hasn't ended by then leaves the loop, and
  // the test goes on to the button of the bill.
  for (let frames = 0; !play.dialogs().includes('vMoveBrickOverDialog') && frames < 4000; frames++) {
    if (play.dialogs().includes('vStoryDialog')) await readStory(play);
    worker.work(FRAME);
    await play.live({ seconds: FRAME });
  }
  await play.tap('vMoveBrickOverDialog/buttonSure');
  await play.live({ seconds: 1 });
}
/** Feeds a hungry player. */
function eat({ game }: Play): void {
  if (game.mgrPlayerState.getStateNumByType(2) < 45) game.GameProxy.useOption({ id: 1, name: '', needCoin: 16, fullNum: 40, effects: [] });
}

it.each([
  { slot: 1, gold: 50, firstDay: 1, has: 850 },
  { slot: 2, gold: 90, firstDay: 2, has: 600 },
] as const)(
  'a player who only carries bricks in life $slot has about $has 元 on the third evening',
  async ({ slot, gold, firstDay, has }) => {
    const play = await newGame({ slot, day: firstDay, gold });
    const { mgrGameTimer, mgrHotel, mgrPlayerState, mgrBag } = play.game;
    play.game.mgrAd.AD_VIDEO_VALID_COUNT = 0;
    // Life 1 starts on day 1 and works 9 shifts. Life 2 starts on day 2 and works 6.
    for (let day = firstDay as number; day <= 3; day++) {
      mgrGameTimer.setDayAndTime(day, 8 * 3600);
      for (let shifts = 0; shifts < 3; shifts++) {
        eat(play);
        await carryBricks(play);
      }
      if (day === 3) break;
      mgrHotel.book(1);
      for (const [state, rest] of [
        [1, 6],
        [2, 4],
        [3, 14],
      ] as const)
        mgrPlayerState.addStateByType(state, rest);
    }
    // The limits are ratios: 850 allows sums between 680 and 1062.5, and 600 allows sums between
    // 480 and 750.
    const part = mgrBag.getItemAmount(2) / has;
    expect(part, `${mgrBag.getItemAmount(2)} 元`).toBeGreaterThan(4 / 5);
    expect(part, `${mgrBag.getItemAmount(2)} 元`).toBeLessThan(5 / 4);
  },
  180_000,
);
