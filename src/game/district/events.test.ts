/*
 * Checks the events that disturb the district: how they arrive each morning, what an answer costs
 * and changes, what happens if none is given, and how the phone and the fight scene present them.
 * Most tests open one shop, add a chosen event and compare the guests or the till before and
 * after. Time passes either by the clock or by moving the start of an event back, followed by an
 * update that lets it take effect. Where chance would decide, the result is passed in or the
 * random numbers are forced. The last test checks the table of events itself.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { districtEvents } from '#content/goods/districtEvents';
import { GUIDE } from '@/cfgIds';
import { newGame, type Play } from '@/headless';
import { HOUR } from '@/zvframework/tools/time';
import { hearInvitation } from '../../../test/hearInvitation';
import { onNoScreen, Townsman } from '../../../test/Townsman';

const BATTERY = 104003013;
const APP_STEP = 215_001_052;
/** `BATH`: the shop with the most expensive goods, so that a change of a few percent shows in whole 元. `STARS`: its goods. */
const [BATH, STARS] = [8, 715_001_085];
/** Results of an event that a test chooses instead of chance. */
const [GOOD1, GOOD2, BAD2] = [1, 2, 4];
/**
 * Finds events by their title, so a title changed in the table makes the setup of this file fail.
 */
const named = (name: string) => districtEvents.find((row) => row.name === name)!;
const [TOUR, LAMPS, PIGEONS, FIGHT] = ['走错的旅行团', '路灯罢工', '鸽子开大会', '您先，您先'].map((name) => named(name).id) as [
  number,
  number,
  number,
  number,
];

/**
 * Replaced before each test, and again by the test that loads a save.
 */
let play: Play;
const events = () => play.game.mgrMapEvent;
const street = () => play.game.mgrMapBuild;
const at = (day: number, hour: number) => play.game.mgrGameTimer.setDayAndTime(day, hour * HOUR);
/**
 * Opens one shop at once, without its building time, and returns its uid, which is 1 in a new
 * game.
 */
function openShop(): number {
  // Uses up the events of this day, so that no other one interferes.
  events().doRefreshEvents();
  street()._debugAddBuildNeed(BATH);
  street().tryDoCreateBuild(1, 0, 0, BATH);
  const [info] = street().getAreaBuildInfos(1);
  // Skips the building time. The clock stays where it is, so that no event grows older meanwhile.
  Object.assign(info!, { bBuildIng: false });
  return info!.uid;
}
/** Sells one piece. Returns the 元 that the till got for it. */
function sellOne(uid: number): number {
  const info = street().getBuildInfo(uid)!;
  const now = play.game.mgrGameTimer.getCurTime();
  // A piece with its progress already at 1 is sold by the next update without any time passing. So
  // effects that last a day are still there.
  info.goods = [{ itemId: STARS, countStock: 5, countSelled: 0, sellProgress: 1, lastUpdateTime: now }];
  const before = info.income;
  street().tryUpdate(1);
  return info.income - before;
}

/** Opens the district, after the player has answered the morning's invitation. */
async function beginDay(): Promise<void> {
  play.game.mgrGuide.forceFinishGuide(GUIDE.opening);
  await hearInvitation(play);
  // Unlocks all buttons, as they are by day 60.
  play.game.mgrTimeNews.setCurStageTip();
  for (const id of Object.values(play.game.mgrGame.HAVE_CONDITION_BTNS)) play.game.mgrGame.setLockButtonssTate(id);
  Object.assign(street(), { isOpenNewMap: () => true });
}

beforeEach(async () => {
  play = await newGame({ slot: 1, day: 60, hour: 9, gold: 0 });
});

describe('an answer to an event', () => {
  it.each([
    { what: 'money in the tills', event: LAMPS, option: 2, end: BAD2, till: 'less' },
    { what: 'money in the tills', event: LAMPS, option: 1, end: GOOD1, till: 'more' },
    { what: 'guests', event: TOUR, option: 1, end: GOOD1, guests: 'more' },
    { what: 'guests', event: TOUR, option: 2, end: BAD2, guests: 'less' },
    { what: 'the bag', event: TOUR, option: 2, end: GOOD2, gold: 30 },
  ] as const)('changes $what for a day: event $event, result $end', ({ event, option, end, ...expected }) => {
    // What a row of the table doesn't mention has to stay the same, so each row also proves that
    // nothing else changes.
    const { till, guests, gold = 0 } = { till: 'same', guests: 'same', ...expected };
    const uid = openShop();
    const compare = (now: number, before: number) => (now > before ? 'more' : now < before ? 'less' : 'same');
    // The first sale and the first count of guests are taken before the event exists, as the
    // measure for the later ones.
    const before = [sellOne(uid), street().getBuildFlow(uid)] as const;
    // Three batteries are the price of option 1 of the lamps. The other rows just keep them.
    play.game.mgrBag.addItemAmount(BATTERY, 3, '');
    const info = events()._debugAddEvent(event);
    // The third argument sets the result that chance would choose.
    expect(events().tryDoHandleEvent(info, option, end)).toBe(true);
    expect({ till: compare(sellOne(uid), before[0]), guests: compare(street().getBuildFlow(uid), before[1]), gold: play.gold }).toEqual({
      till,
      guests,
      gold,
    });
    // From day 60, 9:00, to day 61, 10:00, are 25 hours, so the effect of a day is over and the
    // event is gone.
    at(61, 10);
    events().updateEvents();
    expect([compare(street().getBuildFlow(uid), before[1]), events().eventInfos]).toEqual(['same', []]);
  });

  it('costs its price once, and is refused if the player lacks it', () => {
    openShop();
    const info = events()._debugAddEvent(LAMPS);
    play.game.mgrBag.addItemAmount(BATTERY, 2, '');
    // Two batteries are one too few, and the refusal must not take them.
    expect([events().tryDoHandleEvent(info, 1), play.tips.at(-1)]).toEqual([false, '电池不足']);
    play.game.mgrBag.addItemAmount(BATTERY, 4, '');
    expect({
      handled: events().tryDoHandleEvent(info, 1),
      handledAgain: events().tryDoHandleEvent(info, 1),
      handledOtherwise: events().tryDoHandleEvent(info, 2),
    }).toEqual({ handled: true, handledAgain: false, handledOtherwise: false });
    // 2 + 4 - 3 = 3: the price was taken once, although three answers were tried after the
    // refusal.
    expect(play.game.mgrBag.getItemAmount(BATTERY)).toBe(3);
  });
});

describe('events', () => {
  it('begin the day after the first shop opens, and vary during the week', () => {
    // Updates before the opening and on the same day must bring nothing.
    events().tryUpdate();
    openShop();
    events().tryUpdate();
    expect(events().eventInfos).toEqual([]);
    const seen = new Set<number>();
    for (let day = 61; day <= 67; day++) {
      // One minute later each morning, because a whole day has to pass.
      at(day, 10 + day / 60);
      events().tryUpdate();
      // A second update in the same morning must not add events.
      events().tryUpdate();
      const waiting = events().getNeedHandleEventArr();
      // Three events come each morning, one for each round and in this order.
      expect(waiting.map(({ eventId }) => districtEvents.find(({ id }) => id === eventId)!.refreshRound)).toEqual([1, 2, 3]);
      for (const info of waiting) {
        seen.add(info.eventId);
        events().tryDoHandleEvent(info, 2);
      }
    }
    expect(seen.size).toBeGreaterThanOrEqual(10);
    // Seven mornings with three answered events each make 21.
    expect(events().getRedPointCount()).toBe(21);
  });

  it('come each morning, also to a player who never answers', () => {
    openShop();
    events().tryUpdate();
    for (let day = 61; day <= 70; day++) {
      at(day, 10 + day / 60);
      // Holds the event objects themselves and not their ids, so a new event counts even if the
      // same kind is still waiting.
      const before = new Set(events().eventInfos);
      events().tryUpdate();
      expect(
        events().eventInfos.some((info) => !before.has(info)),
        `day ${day}`,
      ).toBe(true);
    }
  });

  // `acts` tells whether the event drives guests away after the answer. An event without an answer
  // stays for another 72 hours, one that was accepted acts for 24 hours, and one that was
  // cancelled with answer 2 disappears at once.
  it.each([
    { answer: null, acts: false, after: 71, left: 1 },
    { answer: null, acts: false, after: 72, left: 0 },
    { answer: 1, acts: true, after: 23, left: 1 },
    { answer: 1, acts: true, after: 24, left: 0 },
    { answer: 2, acts: false, after: 0, left: 0 },
  ] as const)('are missed after a day; if the player then answers $answer, $left is left $after hours later', ({ answer, acts, after, left }) => {
    const uid = openShop();
    const flow = street().getBuildFlow(uid);
    const info = events()._debugAddEvent(PIGEONS);
    // One second short of a day, so it can still be answered. The next step takes that second away
    // and makes it overdue.
    info.startTime -= 24 * HOUR - 1;
    events().updateEvents();
    expect(info.bOverTime).toBe(false);
    info.startTime--;
    events().updateEvents();
    // An overdue event refuses the normal answer, and by itself it doesn't change the guests yet.
    expect({ overdue: info.bOverTime, handled: events().tryDoHandleEvent(info, 2), flow: street().getBuildFlow(uid) }).toEqual({
      overdue: true,
      handled: false,
      flow,
    });
    // Only the first late answer counts.
    if (answer) expect([events().tryDoHandleEventOverTime(info, answer), events().tryDoHandleEventOverTime(info, 2)]).toEqual([true, false]);
    expect(street().getBuildFlow(uid) < flow).toBe(acts);
    // Makes the event older instead of moving the clock, so nothing else in the game ages with it.
    info.startTime -= after * HOUR;
    events().updateEvents();
    expect([events().eventInfos.length, street().getBuildFlow(uid) < flow]).toEqual([left, acts && left > 0]);
  });

  it('are saved, and damaged ones are dropped when the save is loaded', async () => {
    openShop();
    events()._debugAddEvent(TOUR);
    events()._debugAddEvent(FIGHT);
    // A copy of the two fighters, because they have to be the same people after loading.
    const pair = [...events().fightNpcIds];
    // One copy has an id that isn't in the table, the other claims to be answered although it
    // never was. Both have to be dropped, and the two real events have to stay.
    events().eventInfos.push({ ...events().eventInfos[0]!, eventId: 99 }, { ...events().eventInfos[0]!, operate: 1 });
    events().hideAllRedPoint();
    play.game.mgrRecord.forceRecord();
    play = await newGame({ storage: play.machine.storage });
    await play.tap('buttonContinue1');
    await play.appears('vHud', 60);
    expect([events().eventInfos.map(({ eventId }) => eventId), events().fightNpcIds]).toEqual([[TOUR, FIGHT], pair]);
  });
});

it("小盛 installs the events app on the player's phone", async () => {
  await beginDay();
  openShop();
  const { mgrPlot, mgrGame } = play.game;
  mgrPlot.unlockNewTaskId(APP_STEP);
  const guide = mgrGame.getWayTo('NPCxiaosheng')!;
  // Near him but not on the same spot, so the player still has to walk up to him.
  play.world.role!.setPosition(guide.x - 200, guide.y);
  const player = new Townsman(onNoScreen(play));
  await player.ask('NPCxiaosheng', '手机给我一下');
  await player.readStory();
  await play.appears('vPhoneDialog', 10);
  // The new button is the one with id 16. The step of the story may be running or already finished
  // by now, and both are right.
  expect([play.view('vPhoneDialog').btnIds.includes(16), mgrPlot.isTaskFinished(APP_STEP) || mgrPlot.isTaskExecuting(APP_STEP)]).toEqual([
    true,
    true,
  ]);
}, 60_000);

describe('the assistant on the phone', () => {
  it('gives the missing things for a video and answers the event with them', async () => {
    openShop();
    // The bag holds no batteries, so the normal option has to fail before the video is offered.
    events()._debugAddEvent(LAMPS);
    await play.open('vPhoneMapEvent');
    await play.tap('去处理');
    await play.tap('buttonOption1');
    expect(play.tips.at(-1)).toBe('电池不足');
    await play.tap('buttonOptionAd');
    // The reward arrives after the video, so the test waits for the answer itself and not for a
    // fixed time.
    await play.until('it is settled', () => events().eventInfos[0]!.operate === 1, 60);
    await play.step(2);
    // The batteries from the video are used up by the answer, so none is left over.
    expect({ battery: play.game.mgrBag.getItemAmount(BATTERY), buttonOptionAd: play.shows('buttonOptionAd'), 已提交: play.shows('已提交') }).toEqual({
      battery: 0,
      buttonOptionAd: false,
      已提交: true,
    });
    await play.tap('buttonResultSure');
    expect(play.shows('暂无处理事项')).toBe(true);
  });

  it('lets the player cancel the effect of a missed event, or accept it', async () => {
    openShop();
    // 25 hours are more than the day in which an answer is possible, so both events are missed
    // after the update.
    for (const id of [TOUR, PIGEONS]) events()._debugAddEvent(id).startTime -= 25 * HOUR;
    events().updateEvents();
    await play.open('vPhoneMapEvent');
    expect(await play.faults()).toEqual([]);
    await play.tap('消除影响');
    await play.until('one is left', () => events().eventInfos.length === 1, 60);
    expect(play.tips).toContain('已消除影响');
    await play.tap('知道了');
    // The accepted event no longer waits for the player, but it still has its effect. The
    // cancelled one has none.
    expect([play.shows('暂无处理事项'), events().getAllEffectEvent().length]).toEqual([true, 1]);
  });
});

describe('the fight between two polite people', () => {
  // A function, because the place belongs to the game of the current test.
  const spot = () => play.game.mgrGame.getPathPointData(events().config.fightEventPoints[0]!)!;
  const setOut = async () => {
    await beginDay();
    openShop();
    events()._debugAddEvent(FIGHT);
    // Far enough away that the fight can't begin before the player walks there.
    play.world.role!.setPosition(spot().x - 500, spot().y);
  };

  it('begins when the player stands beside them, and the phone shows its result', async () => {
    await setOut();
    // The first shop of a new game has uid 1.
    const flow = street().getBuildFlow(1);
    await play.open('vPhoneMapEvent');
    await play.tap('去处理');
    await play.tap('过去看看');
    // The phone has to close by itself, as the player now walks to the fight.
    await play.until('the phone is away', () => !play.shows('vPhoneDialog'), 5);
    await play.appears('vMapFightDialog/buttonLeft', 120);
    expect(Math.hypot(play.world.role!.x - spot().x, play.world.role!.y - spot().y)).toBeLessThan(150);

    await play.until('both are in the cloud', () => play.view('vMapFightDialog').state === 'FIGHTING_STAGE1', 30);
    await play.settle();
    // Chance now gives 0 for the next eight draws, which makes the attempt succeed. Since all
    // eight are equal, it doesn't matter which of them decides.
    play.machine.force(...Array.from({ length: 8 }, () => 0));
    await play.tap('劝 架');
    await play.until('they have gone', () => !play.shows('vMapFightDialog'), 30);
    expect(play.tips).toContain('劝架成功');
    await play.appears('vPhoneMapEventHandle/buttonResultSure', 10);
    await play.step(1);
    expect(play.texts()).toEqual(expect.arrayContaining([named('您先，您先').goodDesc1, '全街客流 +16%，管一天']));
    // After the result the two fighters are released and the fight is closed, while its effect on
    // the guests goes on.
    expect({ flowRose: street().getBuildFlow(1) > flow, fighters: events().fightNpcIds, fightOpen: events().isFightOpen() }).toEqual({
      flowRose: true,
      fighters: [],
      fightOpen: false,
    });
    expect(await play.faults()).toEqual([]);
    await play.tap('好的');
    expect(play.shows('暂无处理事项')).toBe(true);
  }, 60_000);

  // 劝架 is the left button and 拱火 the right one. A draw of 0.99 fails with either of them and ends
  // with 3, while 0 lets 拱火 succeed and ends with 1.
  it.each([
    { button: 'buttonLeft', chance: 0.99, tip: '劝架失败', result: 3 },
    { button: 'buttonRight', chance: 0, tip: '拱火成功', result: 1 },
    { button: 'buttonRight', chance: 0.99, tip: '拱火失败', result: 3 },
  ])(
    '$tip is shown once and counts as $result',
    async ({ button, chance, tip, result }) => {
      // Brings the two people without an event, so only the fight scene itself is tested here.
      events().callFighters();
      // Collects every code that the dialog reports, so a second report would be noticed as well.
      const heard: number[] = [];
      await play.open('vMapFightDialog', { fOnCloseCb: (code: number) => heard.push(code) });
      await play.until('both are in the cloud', () => play.view('vMapFightDialog').state === 'FIGHTING_STAGE1', 30);
      await play.settle();
      // Forced only after the scene has settled, so that its beginning doesn't use up the draws.
      play.machine.force(...Array.from({ length: 8 }, () => chance));
      await play.tap(`vMapFightDialog/${button}`);
      await play.until('they have gone', () => !play.shows('vMapFightDialog'), 30);
      expect([heard, play.tips.filter((one) => one === tip)]).toEqual([[result], [tip]]);
    },
    60_000,
  );

  it('is over if the player comes too late', async () => {
    await setOut();
    // A minute of waiting must not end the fight: it is still ready, as the player hasn't come
    // near.
    await play.live({ seconds: 60 });
    expect(events().isReadyToFight()).toBe(true);
    // Makes the event a day old while the player is away. Standing on the spot afterwards must no
    // longer open the fight.
    events().eventInfos[0]!.startTime -= 24 * HOUR;
    play.world.role!.setPosition(spot().x, spot().y);
    await play.live({ seconds: 5 });
    expect([play.shows('vMapFightDialog'), events().isFightOpen()]).toEqual([false, false]);
  }, 60_000);
});

it('there are at least ten events, and no text is used twice', () => {
  expect(districtEvents.length).toBeGreaterThanOrEqual(10);
  // Gathers all six texts of each event into one list, so a text shared by two events or by two
  // results of the same event is found too.
  const words = districtEvents.flatMap((row) => [row.eventDesc, row.goodDesc1, row.goodDesc2, row.badDes1, row.badDes2, row.bypassDesc]);
  expect(new Set(words).size).toBe(words.length);
});
