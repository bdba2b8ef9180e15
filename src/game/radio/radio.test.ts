/*
 * Checks the radio in a headless game, from the numbers it changes to the dialogs, the money rain
 * and the runaway cattle. Tests choose a piece of news with `setNews`, or let it be drawn, and
 * then read the result from the manager, the screen or the world. Time passes in three ways:
 * `setDayAndTime` moves the clock, a replaced `getCurTime` holds it at a chosen second, and
 * `play.live` or `play.until` lets the game run. A replaced method stays replaced for the rest of
 * that game, so the order of the steps within a test matters.
 */
import { expect, it } from 'vitest';
import { news, newsId } from '#content/goods/news';
import { newGame, type Play } from '@/headless';
import { DAY, HOUR } from '@/zvframework/tools/time';
import { mornings } from '../../../test/sameMorning';

/**
 * Starts at 9 o'clock on day 20 unless `more` says otherwise: it is spread last, so `{ day: 9 }`
 * wins over the 20. The news is set after the game has begun and so replaces what was current
 * until then.
 */
const week = async (key: keyof typeof news, more: Parameters<typeof newGame>[0] = {}): Promise<Play> => {
  const play = await newGame({ slot: 1, day: 20, hour: 9, ...more });
  play.game.mgrRadioStation.setNews(newsId(key));
  return play;
};

/**
 * The same slot, day and hour as in `week`, but with no news chosen, so that each caller sets its
 * own.
 */
const monday = mornings({ slot: 1, day: 20, hour: 9 });
// `is` is what `settlement` makes of `of`: with mussels in the news 120 falls by 5 percent to 114.
// For `hands` the number stays 1 although the effect holds, because this effect is asked for with
// `isNewsHaveCurEffect` and not settled. `quiet` is the row in which the effect doesn't hold at
// all.
it.each([
  { in: 'mussels', effect: 'MUSSEL_PRICE', of: 120, is: 114 },
  { in: 'mussels', effect: 'MUSSEL_RATIO', of: 10, is: 12 },
  { in: 'growth', effect: 'CROP_GROW_SPEED', of: 24, is: 19.2 },
  { in: 'harvest', effect: 'CROP_HARVEST_AMOUNT', of: 4, is: 5 },
  { in: 'fish', effect: 'FISHING_AMOUNT', of: 1, is: 2 },
  { in: 'chess', effect: 'CHESS_EARNINGS', of: 50, is: 70 },
  { in: 'tailwind', effect: 'DELIVERY_WORK_SPEED', of: 160, is: 184 },
  { in: 'headwind', effect: 'DELIVERY_WORK_SPEED', of: 160, is: 144 },
  { in: 'headwind', effect: 'DELIVERY_WORK_EARNINGS', of: 20, is: 25 },
  { in: 'treasures', effect: 'SECONDHAND_SUCCEED', of: 0.5, is: 0.6 },
  { in: 'treasures', effect: 'SECONDHAND_PRICE', of: 100, is: 115 },
  { in: 'scrap', effect: 'GARBAGE_COLLECTION_PRICE', of: 10, is: 13 },
  { in: 'hands', effect: 'GARBAGE_COLLECTION_SPEED', of: 1, is: 1 },
  { in: 'quiet', effect: 'FISHING_AMOUNT', of: 1, is: 1 },
] as const)('with news of $in, $effect changes $of to $is', async ({ in: key, effect, of, is }) => {
  const { game } = await monday();
  game.mgrRadioStation.setNews(newsId(key));
  // Compared loosely, because results such as 19.2 have no exact binary form.
  expect(game.mgrRadioStation.settlement(effect, of)).toBeCloseTo(is);
  expect(game.mgrRadioStation.isNewsHaveCurEffect(effect)).toBe(key !== 'quiet');
});

// Goes through 21 mornings, days 17 to 37. The four entries expected in `seen` are the news of the
// start and one change for each of the three weeks. A change is noticed by its id, so a draw that
// repeats the current news would leave the list too short.
it('the news changes each week, and a hint in the street announces it once', async () => {
  const play = await newGame({ slot: 1, day: 16, hour: 9 });
  const { mgrRadioStation: radio, mgrGameTimer } = play.game;
  const seen = [radio.curNewId];
  for (let day = 0; day < 21; day++) {
    mgrGameTimer.setDayAndTime(17 + day, 9 * 3600);
    radio.tryGenerateWeeklyNews();
    if (seen.at(-1) !== radio.curNewId) {
      // Checked before the radio is opened: new news must be announced and still count as unread.
      expect({ newsShown: radio.isShowNewsInfor(), stations: radio.getRadionStationNum(), newsRead: radio.bLookOutNew }).toEqual({
        newsShown: true,
        stations: 1,
        newsRead: false,
      });
      seen.push(radio.curNewId);
      // The player opens the radio and hears the news each time, so that nothing is left to
      // announce when the loop ends.
      radio.oppenRadioStation();
      radio.lookOutNew();
    }
  }
  expect(seen).toHaveLength(4);
  expect([radio.isShowNewsInfor(), radio.getRadionStationNum()]).toEqual([false, 0]);
});

it('the news is read line by line, opens at its end the next time, and changes after a video', async () => {
  const play = await week('rain', { day: 9 });
  const heard = play.game.mgrRadioStation.curNewId;
  await play.open('vRadioStationDialog');
  // Starts at 1, because the first line is there as soon as the radio opens: a talk of four lines
  // needs three taps. The last line needs none, and the news then counts as heard by itself.
  for (let line = 1; line < news.rain!.says.length; line++) {
    await play.until('the line stands there', () => play.shows('vRadioStationDialog/buttonContinue'), 8);
    await play.tap('vRadioStationDialog/buttonContinue');
  }
  await play.until('it is over', () => play.game.mgrRadioStation.bLookOutNew, 8);
  expect(play.texts()).toContain(news.rain!.desc);
  await play.tap('vRadioStationDialog/buttonBack');
  await play.settle();

  await play.open('vRadioStationDialog');
  // News that has been heard isn't read again: the last line stands there without a tap.
  expect(play.texts()).toContain(news.rain!.says.at(-1)![1]);
  expect(await play.faults()).toEqual([]);
  await play.tap('vRadioStationDialog/buttonRefreshNows');
  // The video's success arrives as a message, after which the dialog draws other news. That news
  // must begin as unread, though the piece before it had been heard.
  await play.until('other news', () => play.game.mgrRadioStation.curNewId !== heard, 60);
  expect(play.game.mgrRadioStation.bLookOutNew).toBe(false);
});

it('money rains for six minutes and ten coins, then not for three hours', async () => {
  const play = await week('rain');
  const { mgrRadioStation: radio, mgrGameTimer, mgrGarbage } = play.game;
  let coins = 0;
  // Only counts the coins and puts none into the street.
  mgrGarbage.addGarbage = () => ++coins;
  const begun = mgrGameTimer.getCurTime() + DAY;
  // Holds the clock at a second after `begun` and asks whether it rains. The question isn't
  // neutral: it also begins a rain that is due, so the order of the calls counts.
  const at = (seconds: number) => {
    mgrGameTimer.getCurTime = () => begun + seconds;
    return radio.isCanRainMoney();
  };
  expect(at(0)).toBe(true);
  // Asks for a coin 299 times, once a second, and stays within the 360 seconds of the first rain.
  for (let second = 1; second < 300; second++) {
    at(second);
    radio.randomGenerateMoney();
  }
  expect(coins).toBe(10);
  // The properties are evaluated from top to bottom, so the clock only moves forward. The rain
  // ends at second 360 and the rest lasts 10,800 seconds more: at 11,160 it still holds, and at
  // 11,161 the next rain begins.
  expect({ beforeEnd: at(359), atEnd: at(360), whileItRests: at(360 + 3 * HOUR), afterRest: at(361 + 3 * HOUR) }).toEqual({
    beforeEnd: true,
    atEnd: false,
    whileItRests: false,
    afterRest: true,
  });
  // The clock still stands at a second at which it has just rained, so the stage of the flood
  // alone makes the difference.
  play.game.mgrCataclysm.getCataclysmStage = () => 3;
  expect(radio.isCanRainMoney()).toBe(false);
});

it('no money rains on the first day', async () => {
  const { mgrRadioStation: radio } = (await newGame({ slot: 1 })).game;
  // Draws the news 200 times, so that the result doesn't hang on a single draw that happened to
  // bring no rain.
  const rains = Array.from({ length: 200 }, () => {
    radio.refreshNewsNow();
    return radio.isCanRainMoney();
  });
  expect(rains).not.toContain(true);
});

it.each([
  { stage: 2, never: [] },
  { stage: 3, never: ['rain', 'growth', 'harvest', 'blessing'] },
  { stage: 4, never: ['rain'] },
])('at stage $stage of the flood there is only news that can come true', async ({ stage, never }) => {
  const play = await week('fish');
  play.game.mgrCataclysm._debugEnterStage(stage);
  const heard = new Set<number>();
  // The check works in both directions: news in `never` must not turn up, and each other piece
  // must turn up at least once. The number of draws is high so that a piece with a small weight
  // isn't missed by chance.
  for (let i = 0; i < 400; i++) {
    play.game.mgrRadioStation.refreshNewsNow();
    heard.add(play.game.mgrRadioStation.curNewId);
  }
  const missing = Object.keys(news).filter((key) => !heard.has(newsId(key)));
  // Both lists are sorted, because the order of the keys in `news` has no meaning here.
  expect(missing.sort()).toEqual(never.sort());
});

it('five cattle run away, one an hour, and the rancher pays for each once', async () => {
  const play = await week('cattle', { gold: 0 });
  const { mgrRadioStation: radio, mgrGameTimer } = play.game;
  const now = mgrGameTimer.getCurTime();
  for (let hour = 0; hour < 12; hour++) {
    // One second past each full hour, so that the animal due at that hour is counted. Twelve hours
    // pass, but the number stops at five.
    mgrGameTimer.getCurTime = () => now + hour * HOUR + 1;
    radio.tryUpData();
    radio.tryUpData();
  }
  expect(radio.generateAnimalAmount).toBe(5);
  for (let i = 0; i < 5; i++) radio.caughtCattle();
  // A day later the five that were caught must not be replaced by others. Five payments of 50 make
  // the 250 gold.
  mgrGameTimer.getCurTime = () => now + DAY;
  radio.tryUpData();
  expect([radio.generateAnimalAmount, play.gold]).toEqual([0, 250]);
});

it('a runaway cow bolts once, then stands still and can be caught', async () => {
  const play = await week('cattle', { gold: 0 });
  const { mgrRadioStation: radio, mgrGame } = play.game;
  await play.until('one has run away', () => radio.generateAnimalAmount > 0, 5);
  // Looks the cow up anew on each call, so that it gives the present position, and undefined once
  // the cow has been removed.
  const cow = () =>
    [...play.world.actorsMap.values()].find(({ name }) => name === 'crazyCattle') as { x: number; y: number; touchAmount: number } | undefined;
  const { x, y } = cow()!;
  // Puts the player near enough for the cow to bolt. `touchAmount` rises only when the run has
  // reached its goal, so waiting for it means waiting for the whole run.
  play.world.transmitToPos(x + 60, y);
  await play.until('it has run', () => cow()!.touchAmount > 0, 60);
  // The cow now stands somewhere else, and it can only be taken back from close by.
  play.world.transmitToPos(cow()!.x + 40, cow()!.y);
  await play.live({ seconds: 2 });
  // An open dialog would keep the action button from being tapped.
  await play.closeAll();
  await play.live({ seconds: 1 });
  await play.tap('vHud/buttonAction');
  await play.until('it is gone', () => cow() === undefined, 5);
  expect({ gold: play.gold, animals: radio.generateAnimalAmount, mapId: mgrGame.mapId }).toEqual({ gold: 50, animals: 0, mapId: 1 });
});

it('a damaged record begins as new', async () => {
  const play = await newGame({ slot: 1, day: 20, hour: 9 });
  const { mgrGameTimer, mgrRadioStation: radio } = play.game;
  // Each field is spoilt in its own way: text, null, an object and NaN where numbers belong.
  // `onLoad` has to replace them all.
  mgrGameTimer.setData('mgrRadioStation', { curNewId: 'rain', _generateAnimalAmount: null, lastRefreshNewsTime: {}, curGeneraTeAmount: Number.NaN });
  radio.onLoad();
  expect(radio.generateAnimalAmount).toBe(0);
  expect(radio.settlement('FISHING_AMOUNT', 1)).toBeGreaterThan(0);
  expect(radio.curNewId).toBeGreaterThan(0);
  // At most five animals come into the street, whatever the record says.
  mgrGameTimer.setData('mgrRadioStation', { _generateAnimalAmount: 1e15 });
  // The limit matters beyond the record, because the world adds one cow for each animal counted
  // when it is populated.
  radio.onLoad();
  expect(radio.generateAnimalAmount).toBe(5);
});

it('the radio leads a player who has heard of the cattle to their pasture', async () => {
  const play = await week('cattle');
  const pasture = play.game.mgrGame.getWayTo('BuildingCrazyCattleArea')!;
  const away = () => Math.hypot(play.world.role!.x - pasture.x, play.world.role!.y - pasture.y);
  const before = away();
  // Heard news opens at its end, and only there does the button that leads to the pasture appear.
  play.game.mgrRadioStation.lookOutNew();
  await play.open('vRadioStationDialog');
  await play.tap('vRadioStationDialog/buttonGo');
  await play.live({ seconds: 2 });
  expect(away()).toBeLessThan(before - 50);
});

it("after the flood the radio shows how far the town is rebuilt, once the week's news has been heard", async () => {
  const play = await week('fish');
  play.game.mgrCataclysm._debugEnterStage(3);
  play.closeAll();
  // Opens the radio and tells which of two groups is shown: the progress of the rebuilding, and
  // the summary of the changes.
  const radio = async () => {
    await play.open('vRadioStation2Dialog');
    await play.step(1);
    const { nodeRebuilding, nodeStart } = play.view('vRadioStation2Dialog');
    return { progress: nodeRebuilding.active, changes: nodeStart.active };
  };
  const first = await radio();
  // Hearing the news while the dialog is open must not switch it to the progress, because the
  // dialog decides that once, when it begins. Only the next opening shows it.
  play.game.mgrRadioStation.lookOutNew();
  await play.step(1);
  expect(play.view('vRadioStation2Dialog').nodeRebuilding.active).toBe(false);
  play.closeAll();
  const again = await radio();
  expect({ first, again }).toEqual({ first: { progress: false, changes: false }, again: { progress: true, changes: true } });
  expect(await play.faults()).toEqual([]);
});

it("the flood replaces news that can't come true any more", async () => {
  const { game } = await monday();
  const { mgrCataclysm, mgrRadioStation: radio, mgrStory } = game;
  // Keeps the flood's stories from playing, since only the news matters here.
  mgrStory.playStory = () => null;
  for (const key of ['rain', 'growth', 'harvest', 'blessing'] as const) {
    radio.setNews(newsId(key));
    // Begins each round with an empty record, because the round before has already entered stage
    // 3.
    game.mgrGameTimer.setData('mgrCataclysm2', {});
    game.mgrCataclysm2.onLoad();
    mgrCataclysm._debugEnterStage(3);
    expect(['rain', 'growth', 'harvest', 'blessing'].map((gone) => newsId(gone))).not.toContain(radio.curNewId);
  }
});
