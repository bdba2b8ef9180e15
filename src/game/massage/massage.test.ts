/*
 * Plays visits to the parlour in the headless game by tapping the real dialogs and letting time
 * pass. Most tests start with 500 gold, book through `visit`, wait until `nodeComfort` shows that
 * the hands are at work, and then compare gold, mood, favour or comfort with the expected numbers.
 * Where chance would decide what happens, a test calls the bed dialog's own methods, such as
 * `useEffect` and `talk`.
 */
import { beforeEach, expect, it } from 'vitest';
import type { Play } from '@/headless';
import { closePage, reopen } from '../../../test/closedPage';
import { mornings } from '../../../test/sameMorning';
import { ST_CUPPING_SETTLEMENT, ST_MASSAGE_SETTLEMENT } from './states';

let play: Play;
/**
 * Looked up anew on each call, because each test has its own `play` and opens its own dialog.
 */
const bed = () => play.view('vMassageDialog');

const begin = mornings({ slot: 1, day: 30, hour: 10, gold: 500 });
beforeEach(async () => {
  play = await begin();
  // No story may interrupt a visit.
  Object.assign(play.game.mgrPlot, { isSeriesTaskCanStart: () => false });
  await play.closeAll();
});

/** Opens the parlour, then chooses a masseur and a service. */
async function visit(card: 1 | 2, service: 1 | 2): Promise<void> {
  await play.open('vMassageDialog');
  await play.appears('vMassageTherapistSelectDialog', 10);
  await play.tap(`vMassageTherapistSelectDialog/buttonTherapist${card}`);
  // The second button is the one that agrees, here to the booking and further below to leaving.
  await play.tap('vPromptDialog/button2');
  await play.appears('vMassageServiceSelectDialog', 10);
  await play.tap(`vMassageServiceSelectDialog/buttonItem${service}`);
}
/**
 * Lets the game run second by second and takes the first answer whenever one is offered, until the
 * view `until` shows. A line with answers goes on only after a tap, so without this the talk would
 * stand still. After `seconds` rounds it gives up, and the expectation fails.
 */
async function talkOn(until: string, seconds = 200): Promise<void> {
  for (let i = 0; i < seconds && !play.shows(until); i++) {
    await play.live({ seconds: 1 });
    if (play.shows('vMassageDialog') && bed().nodeDialogue.active && bed().buttonOption1.node.active) await play.tap('vMassageDialog/buttonOption1');
  }
  expect(play.shows(until)).toBe(true);
}

it.each([
  { what: 'a massage by 龙哥', card: 1, service: 1, price: 60 },
  { what: 'cups by 梅姐', card: 2, service: 2, price: 80 },
] as const)(
  '$what costs the price on its card, raises the mood and ends by itself',
  async ({ card, service, price }) => {
    const { mgrPlayerState, mgrMassage, mgrGameTimer } = play.game;
    mgrPlayerState.setStateByType(1, 40);
    await visit(card, service);
    await talkOn('vMassageSettlementDialog');
    expect(bed().labelTime.string, 'he has had all his time').toBe('00:00');
    // The second number is 2 after a single visit, because `getTheRapistUsedCount` tells the
    // number of the next visit, not of those made.
    expect([500 - play.gold, mgrMassage.getTheRapistUsedCount(card)]).toEqual([price, 2]);
    expect(play.body.feel).toBeGreaterThan(40);
    await play.until('the way out', () => play.dialogs().length === 0, 60);
    // The visit starts at 10, so more than 54 game minutes must have passed by the end.
    expect(mgrGameTimer.getHour()).toBeGreaterThan(10.9);
  },
  90_000,
);

it('the strength drifts to one side, and a press brings it back', async () => {
  await visit(1, 1);
  await play.until('hands', () => bed().nodeComfort.active, 20);
  const comfort = () => bed().getConditionValue('comfort')!;
  // On the scale of `StrengthGauge.comfort`, each hundredth away from 0.5 costs 2 points, so above
  // 90 the strength is still within about 0.05 of the middle.
  expect(comfort()).toBeGreaterThan(90);
  // A first visitor is told which button helps.
  await play.until('advice', () => play.texts().some((text) => /喊“[轻重]一点”/.test(text)), 12);
  await play.live({ seconds: 3 });
  const drifted = comfort();
  // At 0.02 a second comfort falls by about 4 points a second. Five seconds bring the strength to
  // 0.6 or 0.4 and comfort to about 80, so this needs a little more time than that without a
  // press.
  expect(drifted).toBeLessThan(80);
  // A needle right of the middle means a strength above 0.5, so the hands must ease. One press
  // takes back 0.1 and also turns the drift around.
  await play.tap(`vMassageDialog/${bed().nodeNeedle.x > 0 ? 'buttonEaseStrength' : 'buttonAddStrength'}`);
  await play.live({ seconds: 0.5 });
  expect(comfort()).toBeGreaterThan(drifted);
});

it("a player with too little money can't book a massage, and leaving the parlour costs nothing", async () => {
  // Leaves 30 gold, less than the 60 on the first card. The tap must then neither open the
  // question nor take any money.
  play.gold -= 470;
  await play.open('vMassageDialog');
  await play.appears('vMassageTherapistSelectDialog', 10);
  await play.tap('vMassageTherapistSelectDialog/buttonTherapist1');
  expect([play.shows('vPromptDialog'), play.gold]).toEqual([false, 30]);
  await play.tap('vMassageTherapistSelectDialog/buttonBack');
  await play.tap('vPromptDialog/button2');
  await play.live({ seconds: 1 });
  expect(play.dialogs()).toEqual([]);
});

it('the strength stays the same while an oil is chosen', async () => {
  await visit(1, 1);
  await play.until('hands', () => bed().nodeComfort.active, 20);
  const comfort = () => bed().getConditionValue('comfort')!;
  // Code 9 of `answerEffects` asks for an oil, so no talk has to lead there first.
  bed().useEffect(9);
  await play.appears('vMassageOilSelectDialog', 10);
  const before = comfort();
  // A drift of 0.02 would move the strength by 0.6 in this time, enough to reach an end of the
  // scale. An unchanged comfort therefore shows that the gauge stands still.
  await play.live({ seconds: 30 });
  expect([comfort(), play.shows('vMassageSettlementDialog')]).toEqual([before, false]);
});

it('a refund during a massage is paid only once', async () => {
  await visit(1, 1);
  await play.until('hands', () => bed().nodeComfort.active, 20);
  expect(play.gold).toBe(440);
  bed().useEffect(6);
  // The refund is the difference to `initGold`, 500 − 440 = 60. The kept shift has to be gone as
  // well, or `settleShift` could pay the same 60 again from its `paid`.
  expect([play.gold, play.game.mgrShift.kept('mgrMassage')]).toEqual([500, undefined]);
});

it('closing the game during a massage refunds it and undoes the effects of oil and answers', async () => {
  const { id: MASSEUSE, npcTag } = Object.values(play.table('plot_npc_db')).find(({ name }) => name === '婷儿')!;
  play.game.mgrPlot.addWechat(MASSEUSE);
  // The day's account before any payment. `giveBack` also calls `bringBack`, so after the refund
  // the account must read the same as now.
  const bill = play.game.mgrHouseBuy.tellToday();
  const OIL = 3;
  const { globalBuffId } = play.table('massage_oil_db')[OIL]!;
  play.game.mgrAd.preCheckCanTriggerAdEvent = () => false;
  await visit(1, 1);
  await play.until('hands', () => bed().nodeComfort.active, 20);
  bed().useEffect(9);
  await play.appears(`vMassageOilSelectDialog/buttonUse${OIL}`, 10);
  await play.tap(`vMassageOilSelectDialog/buttonUse${OIL}`);
  if (play.shows('vPromptDialog')) await play.tap('vPromptDialog/button2');
  await play.live({ seconds: 1 });
  // Measured just before the answer, so that the last check shows whether exactly the favour it
  // brought is taken away again.
  const favour = play.game.mgrSocialize.getFavorite(npcTag);
  bed().useEffect(11, MASSEUSE, 3);
  expect([play.game.mgrBuff.isHaveBuffId(globalBuffId!), play.game.mgrSocialize.getFavorite(npcTag) > favour]).toEqual([true, true]);
  const later = await reopen(closePage(play));
  await later.live({ seconds: 3 });
  // The full 500 means that the price of the oil came back too, along with the 60 for the massage.
  expect([later.gold, later.game.mgrBuff.isHaveBuffId(globalBuffId!), later.game.mgrSocialize.getFavorite(npcTag)]).toEqual([500, false, favour]);
  expect(later.game.mgrHouseBuy.tellToday()).toBe(bill);
});

// A needle at 55 is about 0.12 from the middle (55 / 460), while `drift` leaves the middle zone
// beyond 0.15. The second player thus presses late, but with some room left. The two ranges of
// mood don't overlap, so the test fails if pressing without pause becomes as good as pressing when
// needed.
it.each([
  { who: 'calls out all the time', press: () => true, least: 17, most: 19 },
  { who: 'calls when it gets too much, and lets the hands work', press: () => Math.abs(bed().nodeNeedle.x) > 55, least: 25, most: 27 },
])(
  'a player who $who gains $least to $most mood',
  async ({ press, least, most }) => {
    const { mgrPlayerState } = play.game;
    mgrPlayerState.setStateByType(1, 40);
    await visit(1, 1);
    await play.until('hands', () => bed().nodeComfort.active, 20);
    // In each half second, for 200 seconds at most, the player may answer once and press once. The
    // needle is read anew each time, because both the drift and the last press have moved it.
    for (let i = 0; i < 400 && !play.shows('vMassageSettlementDialog'); i++) {
      await play.live({ seconds: 0.5 });
      if (!play.shows('vMassageDialog') || play.shows('vMassageSettlementDialog')) continue;
      if (bed().nodeDialogue.active && bed().buttonOption1.node.active) await play.tap('vMassageDialog/buttonOption1');
      if (!bed().buttonAddStrength.node.active || !press()) continue;
      await play.tap(`vMassageDialog/${bed().nodeNeedle.x > 0 ? 'buttonEaseStrength' : 'buttonAddStrength'}`);
    }
    const gained = play.body.feel - 40;
    expect(gained).toBeGreaterThanOrEqual(least);
    expect(gained).toBeLessThanOrEqual(most);
  },
  90_000,
);

const BUN = 104_001_002;
// Gold is 500 less the price on the card: 440 after the 60 of the first, 420 after the 80 of the
// second. Changing to cups costs another 10, hence 410. Of the two buns put into the bag, one is
// left.
it.each([
  { card: 1, service: 1, says: '十八呢', comes: 'his money back', see: () => play.gold, is: 500 },
  { card: 1, service: 1, says: '我妈来电话', comes: 'an early end', see: () => play.gold, is: 440 },
  { card: 2, service: 1, says: '换罐子', comes: 'cups', see: () => play.gold, is: 410 },
  { card: 2, service: 2, says: '脚趾头', comes: 'a back without cups', see: () => play.gold, is: 420 },
  { card: 1, service: 1, says: '有个包子', comes: 'a bun for a bird', see: () => play.game.mgrBag.getItemAmount(BUN), is: 1 },
  { card: 1, service: 1, says: '街坊聊', comes: 'a number', see: () => Number(play.game.mgrPhone.isHaveWeChat(11)), is: 1 },
] as const)(
  'answering “$says” brings $comes, and the visit still ends',
  async ({ card, service, says, see, is }) => {
    play.game.mgrBag.addItemAmount(BUN, 2, '', true);
    await visit(card, service);
    await play.until('somebody speaks', () => bed().nodeDialogue.active, 30);
    const lines = play.table('massage_event_conversation_db');
    // Finds the event by words of its line, so the test doesn't depend on the ids in the table.
    const event = Object.values(play.table('massage_event_db')).find(({ conversationId }) => lines[conversationId]!.conversation.includes(says))!;
    if (service === 1) bed().massageNormal();
    // Chance has a say in which topics come up, so the wanted one is started directly.
    bed().talk(event.id, service === 1 ? ST_MASSAGE_SETTLEMENT : ST_CUPPING_SETTLEMENT);
    await talkOn('vMassageSettlementDialog');
    expect(see()).toBe(is);
    await play.until('the way out', () => play.dialogs().length === 0, 60);
  },
  90_000,
);
