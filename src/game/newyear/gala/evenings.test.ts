/*
 * Plays whole shows in a headless game and checks the rewards by comparing `worth` before and
 * after. One test runs evenings 1 to 8, with and without answers. The other saves in the middle of
 * a show, loads the same storage into a new game and adds up what both parts gave.
 */
import { expect, it } from 'vitest';
import { newGame, type Play } from '@/headless';
import { atShow, feastOf, toTheEnd, worth } from '../../../../test/galaShow';

it.each([1, 2, 3, 4, 5, 6, 7, 8])(
  'on evening %i of the gala a player who answers gets exactly the rewards that are shown, and a silent one none',
  async (evening) => {
    const silent = await atShow(evening);
    const before = worth(silent);
    await toTheEnd(silent);
    expect(worth(silent)).toBe(before);

    const play = await atShow(evening);
    let shown = 0;
    play.game.mgrTip.addGotItemsTip = (items) => void (shown += items.reduce((sum, { amount }) => sum + amount, 0));
    const poor = worth(play);
    // `evening % 3` varies the answer with the evening: evening 1 taps option 1, evening 2 option
    // 2 and evening 3 option 0.
    await toTheEnd(play, () => play.shows('nodeHuDong') && feastOf(play).nodeWuTai!.clickOption(evening % 3));
    // A show that gave and announced nothing would match as well, so `shown > 0` is checked too.
    expect([worth(play) - poor, shown > 0]).toEqual([shown, true]);
  },
  60_000,
);

it('a show interrupted by closing the page plays once more, and gives no reward twice', async () => {
  /** Watches the show and answers its questions until `isOver`. */
  const watch = async (play: Play, isOver: () => boolean): Promise<void> => {
    play.game.mgrTip.addGotItemsTip = () => {};
    for (let seconds = 0; !isOver() && seconds < 240; seconds += 0.5) {
      if (play.shows('nodeHuDong')) feastOf(play).nodeWuTai!.clickOption(1);
      await play.live({ seconds: 0.5 });
    }
  };
  const whole = await atShow();
  const poor = worth(whole);
  await watch(whole, () => !feastOf(whole).isPerforming());
  const play = await atShow();
  await watch(play, () => worth(play) > poor);
  const given = worth(play) - poor;
  play.game.mgrRecord.forceRecord();
  const next = await newGame({ storage: play.machine.storage, now: new Date(2027, 1, 5, 20, 5).getTime() });
  await next.tap('vGameRoleSelectDialog/buttonContinue1');
  await next.appears('vHud', 60);
  await next.step(2);
  const feast = feastOf(next);
  expect({ performing: feast.isPerforming(), seat: feast.mySeatId, inTown: next.shows('vHud/buttonBag') }).toEqual({
    performing: false,
    seat: 0,
    inTown: true,
  });
  next.closeAll();
  next.world.transmitToPos(20_200, 280);
  // `onLoad` has deleted the mark of the interrupted evening, so it is due again and script 1
  // starts anew.
  await next.until('the same evening', () => feast.curPlayingScript === 1, 60);
  // Measured once the replay runs, so that its gain can be added to `given`. Parts listed in
  // `givenAtShow` are refused by `mayGive`.
  const before = worth(next);
  await watch(next, () => !feast.isPerforming());
  expect({ givenBefore: given > 0, givenInAll: given + worth(next) - before, played: feast.isTimeScriptPlayed(1) }).toEqual({
    givenBefore: true,
    givenInAll: worth(whole) - poor,
    played: true,
  });
});
