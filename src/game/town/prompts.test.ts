/*
 * Checks when `Prompts` lets a feature open its dialog. The tests replace features from its list
 * with stubs that open a prompt and count it, finish the opening guide, and then let time pass.
 * The waits are chosen around the limits in `Prompts`: 3 ticks of pause, 12 ticks of looking
 * round, and noon. Other features that could open a screen first are silenced, since each open
 * screen starts the pause anew.
 */
import { expect, it } from 'vitest';
import { GUIDE } from '@/cfgIds';
import { newGame } from '@/headless';
import { ItemConst } from '@/zvframework/ItemConst';

it('asks one thing at a time with a pause between, and nothing while the player arrives or sleeps', async () => {
  const play = await newGame({ slot: 1 });
  const { mgrGuide, mgrTip } = play.game;
  let asked = 0;
  const ask = () => {
    asked++;
    mgrTip.alertPrompt('提示', String(asked), '好');
  };
  // Two features want to ask something.
  play.game.mgrAd.tryHelpOut = ask;
  play.game.mgrSecondHand.tryGetSecondHandCar = ask;
  await play.live({ seconds: 8 });
  expect(asked).toBe(0);
  mgrGuide.forceFinishGuide(GUIDE.opening);
  await play.live({ seconds: 6 });
  expect(asked).toBe(1);
  await play.tap('vPromptDialog/button2');
  await play.live({ seconds: 2 });
  expect(asked).toBe(1);
  // The pause swallows three ticks, one a second, and the fourth may ask. So 2 seconds after the
  // tap there is no new question, and after 6 there is.
  await play.live({ seconds: 4 });
  expect(asked).toBe(2);
  // In the dark the player wouldn't see a question.
  play.game.mgrDay.bInLight = true;
  await play.tap('vPromptDialog/button2');
  await play.live({ seconds: 8 });
  expect(asked).toBe(2);
});

it('offers no gift before the player has looked round in the morning, and no tap on the street takes it', async () => {
  const play = await newGame({ slot: 1, day: 10 });
  const { mgrGuide, mgrTip, mgrTimeNews } = play.game;
  // Both stand before the gifts in the list of prompts and would open their dialogs first.
  Object.assign(mgrTimeNews, { tryShowTimesChange: () => {}, tryShowQuickReport: () => {} });
  let bNew = true;
  play.game.mgrGame.tryAlphaTestGift = () => {
    if (bNew) mgrTip.alertPrompt('内测礼', '?', '好');
    bNew = false;
  };
  mgrGuide.forceFinishGuide(GUIDE.opening);
  await play.live({ seconds: 8 });
  // Gifts are skipped while `looked` is below 12, so 8 seconds are too few.
  expect(bNew).toBe(true);
  await play.until('it comes', () => !bNew, 20);
  // The place is measured once and tapped twice: the first tap comes right after the dialog opened
  // and must not close it, the same tap a second later must.
  const button = play.view('vPromptDialog').button2.node.toWorld();
  await play.tap(button);
  expect(play.dialogs()).toEqual(['vPromptDialog']);
  await play.live({ seconds: 1 });
  await play.tap(button);
  expect(play.dialogs()).toEqual([]);
});

it('the second gift of a day waits for the afternoon', async () => {
  const play = await newGame({ slot: 1, day: 10, hour: 9 });
  const { mgrGuide, mgrTip, mgrTimeNews, mgrGameTimer } = play.game;
  Object.assign(mgrTimeNews, { tryShowTimesChange: () => {}, tryShowQuickReport: () => {} });
  play.game.mgrPlot.isSeriesTaskCanStart = () => false;
  const shown: string[] = [];
  const once = (name: string) => () => {
    // A stub that has had its turn opens nothing, so the loop over the prompts goes on to the next
    // one.
    if (shown.includes(name)) return;
    shown.push(name);
    mgrTip.alertPrompt(name, '?', '好');
  };
  play.game.mgrAnniversary2023.tyrUpdate = once('永兴节');
  play.game.mgrGame.tryAlphaTestGift = once('内测礼');
  mgrGuide.forceFinishGuide(GUIDE.opening);
  await play.until('the first', () => shown.length > 0, 30);
  await play.closeAll();
  await play.live({ seconds: 20 });
  expect(shown).toHaveLength(1);
  // This is 12:30 on the same day. `bGifted` is still set, as only a new day clears it; the hour
  // alone lets the second gift through.
  mgrGameTimer.setDayAndTime(10, 12.5 * 3600);
  await play.until('the second', () => shown.length > 1, 20);
});

/** A step that leads to litter in the street. */
const LITTER = 214_030_041;
// The second row is the only one in which an offer comes; each of the others differs from it in
// one condition that must hold the offer back.
it.each([
  { paid: false, collects: false, comes: false },
  { paid: true, collects: false, comes: true },
  { paid: true, collects: true, comes: false },
  { paid: true, collects: false, leads: LITTER, comes: false },
  { paid: true, collects: false, claims: true, comes: false },
  { paid: true, collects: false, wakes: true, comes: false },
])(
  'debt paid: $paid, on a round: $collects, led: $leads, reward waits: $claims, woken here: $wakes; one new offer comes: $comes',
  async ({ paid, collects, leads, claims = false, wakes = false, comes }) => {
    const day = 10;
    const play = await newGame({ slot: 1, day, hour: 9 });
    const { mgrGuide, mgrTip, mgrTimeNews, mgrGameTimer, mgrTask, mgrPlot, mgrGarbage } = play.game;
    Object.assign(mgrTimeNews, { tryShowTimesChange: () => {}, tryShowQuickReport: () => {} });
    mgrPlot.isSeriesTaskCanStart = () => false;
    if (paid) mgrTask.finishBaseTask(mgrTask.getDebts()[0]!.baseTaskId);
    if (collects) play.game.mgrSecondHand.tryEnterSecondHandState();
    let shown = 0;
    const offer = () => void mgrTip.alertPrompt(String(++shown), '?', '好');
    // All four are marked both `bGift` and `bNew`, and the stub opens a prompt on every call, so
    // only the limit of one new thing a day can keep the count at 1.
    play.game.mgrSign.tyrUpdate = offer;
    play.game.mgrWarOrder.tryOpenPreviewDialog = offer;
    play.game.mgrGame.tryUnlockButtons = offer;
    play.game.mgrBuff.tryTipAdAddTrial = offer;
    mgrGuide.forceFinishGuide(GUIDE.opening);
    if (wakes) {
      play.game.mgrBag.addItemAmount(ItemConst.ITEM_ID_CARD_KEY, 1, '');
      play.world.transmitToFunc('liveType7');
    }
    // With a reward waiting, `alone` falls back to 0 as soon as it reaches 13, so it never passes
    // the 12 seconds that a new offer needs.
    if (claims) mgrPlot.isToClaim = () => true;
    if (leads) {
      mgrPlot.unlockNewTaskId(leads);
      mgrPlot.leadToTask(leads);
      expect(play.world.role!.target).not.toBeNull();
      // Somebody else has picked the litter up.
      for (const { uuid } of Object.values(mgrGarbage.garbages)) mgrGarbage.collect(uuid);
    }
    // A player who has just tapped looks round and is about to tap again, some a minute later.
    if (comes) {
      await play.tap({ x: 512, y: 60 });
      await play.live({ seconds: 50 });
      expect(shown).toBe(0);
    }
    await play.live({ seconds: 30 });
    expect(shown > 0).toBe(comes);
    await play.closeAll();
    // At 13:00 the morning's limit on gifts is over, so a count that stays at 1 shows that new
    // things have a daily limit of their own.
    mgrGameTimer.setDayAndTime(day, 13 * 3600);
    await play.live({ seconds: 30 });
    expect(shown).toBe(comes ? 1 : 0);
  },
);
