/*
 * Checks the rules of the farm by calling `mgrFarm` in a headless game. `play` is set anew before
 * each test, on day 9 at 8 o'clock; the tests then move the clock, write fields of a bed directly
 * and trigger checks such as `tryChangeGridState` by hand. Random numbers, weather and the stage
 * of the flood are forced where a result depends on them. Several tests turn on the calendar: day
 * 58 is the last of winter, so a plant that is fine then may be dead two days later.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { cropOf } from '#content/goods/crops';
import type { Play } from '@/headless';
import { ItemConst } from '@/zvframework/ItemConst';
import { mornings } from '../../../test/sameMorning';
import { grid_state, grid_type, seed_stage } from './codes';
import type { FarmGrid } from './record';

const { bud, mature, withered } = seed_stage;
const { planted, dry, pest } = grid_state;
const { yellow_soil, blue_soil } = grid_type;
const [cabbage, tomato] = [cropOf('白菜'), cropOf('番茄')];

let play: Play;
/**
 * Functions rather than constants, because `play` is replaced before each test and a stored
 * manager would belong to the previous game.
 */
const farm = () => play.game.mgrFarm;
const has = (itemId: number) => play.game.mgrBag.getItemAmount(itemId);

const begin = mornings({ slot: 1, day: 9, hour: 8 });
beforeEach(async () => {
  play = await begin();
});

it('a bed is sold once, a coupon takes a fifth off, and the player needs the whole price', () => {
  const { mgrBag } = play.game;
  const { ITEM_ID_DISCOUNT_COUPON: COUPON } = ItemConst;
  mgrBag.addItemAmount(COUPON, 1, '');
  // With the coupon the bed costs 240 - 48 = 192 元. The 200 would cover that, yet the sale is
  // refused and the coupon stays.
  play.gold += 200;
  expect({ unlocked: farm().unlockGrid(1, 4, true), gold: play.gold, coupon: has(COUPON) }).toEqual({ unlocked: false, gold: 200, coupon: 1 });
  // Now the full 240 are there: 192 are taken, 48 remain and the coupon is used up.
  play.gold += 40;
  expect({ unlocked: farm().unlockGrid(1, 4, true), gold: play.gold, coupon: has(COUPON) }).toEqual({ unlocked: true, gold: 48, coupon: 0 });
  expect([farm().unlockGrid(1, 4, true), play.gold]).toEqual([false, 48]);
  // The third argument asks for a coupon, and the only one is gone, so this other bed is refused
  // and the gold stays.
  expect(farm().unlockGrid(1, 1, true)).toBe(false);
  expect([play.tips.at(-1), play.gold]).toEqual(['折扣券数量不足!', 48]);
});

/**
 * `before` is written over the freshly sown plant, and `after` names only the fields to compare.
 */
interface Case {
  what: string;
  before?: Partial<FarmGrid>;
  rain?: boolean;
  chance?: number[];
  after: Partial<FarmGrid>;
}
/** Changes of a cabbage within a day. `chance`: forced random numbers; 0 first is bad luck, and the second chooses the trouble. */
const cases: Case[] = [
  { what: 'is lucky', chance: [0.99], after: { state: planted, seedStage: seed_stage.grow } },
  { what: 'thirsts', chance: [0, 0], after: { state: dry } },
  { what: 'is eaten', chance: [0, 0.99], after: { state: pest } },
  { what: 'was watered: then it is eaten', before: { wateringEffEndTime: [10, 0] }, chance: [0, 0], after: { state: pest } },
  { what: 'stands in the rain: then it is eaten', rain: true, chance: [0, 0], after: { state: pest } },
  {
    what: 'was watered and sprayed',
    before: { wateringEffEndTime: [10, 0], disinsectionEffEndTime: [10, 0] },
    chance: [0, 0],
    after: { state: planted },
  },
  { what: 'stands on blue soil', before: { type: blue_soil }, chance: [0, 0], after: { state: planted } },
  { what: 'stood dry too long', before: { state: dry, seedStage: mature }, after: { seedStage: withered } },
  { what: 'stood dry, and it rains', before: { state: dry }, rain: true, after: { state: planted, seedStage: seed_stage.grow } },
  { what: 'was eaten too long, also in the rain', before: { state: pest }, rain: true, after: { seedStage: withered } },
  { what: 'is a tomato in winter', before: { seedId: tomato.seedId }, after: { seedStage: withered } },
];
it('plants grow, dry out, get pests and wither by their soil, care and weather', () => {
  farm().unlockGrid(1, 1, false, true);
  const grid = farm().getGridInfo(1, 1)!;
  for (const { what, before, rain = false, chance = [], after } of cases) {
    // One bed serves all cases, so its soil is reset and the plant of the previous case dug up
    // before sowing.
    farm().plow(0, Object.assign(grid, { type: yellow_soil, state: planted }), true);
    farm().seeding(cabbage.seedId, grid, true);
    // Written after sowing, so that the plant counts as a day old. `before` comes last and can
    // override these fields, or swap the seed for a tomato.
    Object.assign(grid, { stageStartTime: [8, 8], stateStartTime: [8, 8] }, before);
    // Set in each round, or the rain of one case would last into the next.
    Object.assign(play.game.mgrWeather, { isRain: () => rain });
    play.machine.force(...chance);
    farm().tryChangeGridState();
    // The name of the case stands on both sides, so that a failure shows which one it was.
    expect([what, grid]).toEqual([what, expect.objectContaining(after)]);
  }
});

// The cabbage is sown on day 8 at 10, 17 or 18 o'clock. The first two ripen on day 9 at 7, the
// last at 17, and `getRipeTime` must name the same hours.
it('a plant ripens at the announced time: in the morning, or in the afternoon if sown late', () => {
  farm().unlockGrid(1, 1, false, true);
  const grid = farm().getGridInfo(1, 1)!;
  const { mgrGameTimer } = play.game;
  const grownAfter = (sownAt: number) => {
    mgrGameTimer.setDayAndTime(8, sownAt * 3600);
    farm().plow(0, grid, true);
    farm().seeding(cabbage.seedId, grid, true);
    const [day, hour] = farm().getRipeTime(grid);
    // Goes in quarter hours through day 8 from the sowing on, then through day 9 from 7 o'clock.
    // The first step at which the plant is mature counts.
    for (const today of [8, 9])
      for (let at = today === 8 ? sownAt : 7; at < 21; at += 0.25) {
        mgrGameTimer.setDayAndTime(today, at * 3600);
        farm().tryChangeGridState();
        if (grid.seedStage === mature) return { said: [day, Math.floor(hour)], ripe: [today, Math.floor(at)] };
      }
    return undefined;
  };
  // A high number, as in the lucky case above, keeps drought and pests out of the way.
  play.machine.force(0.99);
  expect([10, 17, 18].map(grownAfter)).toEqual([7, 7, 17].map((hour) => ({ said: [9, hour], ripe: [9, hour] })));
});

it('asks before it digs up a living plant, whose rare crop is lost then', async () => {
  farm().unlockGrid(1, 1, false, true);
  const grid = farm().getGridInfo(1, 1)!;
  // `preCheckPlayerCanPlow` is given no bed, so the player has to stand on one.
  farm().stayGrid(1, 0, 0);
  play.game.mgrBag.addItemAmount(111_006_001, 1, '');
  Object.assign(grid, { seedId: cabbage.seedId, seedStage: mature, state: planted, specialItemId: 111_003_002 });
  let asked = 0;
  farm().preCheckPlayerCanPlow(111_006_001, () => asked++);
  // The callback waits behind the dialog, so `asked` is still 0.
  expect([asked, play.dialogs()]).toEqual([0, expect.arrayContaining(['vPromptDialog'])]);
  farm().plow(111_006_001, grid);
  farm().seeding(cropOf('萝卜').seedId, grid, true);
  // `specialItemId` isn't cleared by hand, so the harvest shows whether digging removed it; the
  // ratio of 0 keeps a new rare crop out.
  Object.assign(grid, { seedStage: mature, specialRatio: 0 });
  expect(farm().harvest(grid, 0, false)!.itemId).toBe(cropOf('萝卜').itemId);
});

it('mixing crops gives the announced seeds, and uses up only crops that are there', () => {
  const { mgrBag } = play.game;
  mgrBag.addItemAmount(cabbage.itemId, 7, '');
  // Eight are asked for and seven are there, so nothing may be used up.
  expect([farm().seedSynthesis([{ itemId: cabbage.itemId, amount: 8 }]), has(cabbage.itemId)]).toEqual([false, 7]);
  expect(farm().getPredictedOutput([{ itemId: cabbage.itemId, amount: 7 }])).toEqual([{ itemId: cabbage.seedId, amount: 3 }]);
  // The real mixing must match the prediction: seven cabbages become three seeds.
  expect(farm().seedSynthesis([{ itemId: cabbage.itemId, amount: 7 }])).toBe(true);
  expect([has(cabbage.itemId), has(cabbage.seedId)]).toEqual([0, 3]);
});

it('a damaged record is read as usable beds', async () => {
  const { mgrGameTimer } = play.game;
  farm().unlockGrid(1, 1, false, true);
  // Noted before the damage, to compare with the soil after loading.
  const { type } = farm().getGridInfo(1, 1)!;
  // Day 99 lies in the future, so after loading the stage must begin at the current day and hour
  // instead.
  Object.assign(farm().getGridInfo(1, 1)!, { type: 99, seedId: cabbage.seedId, seedStage: bud, state: planted, stageStartTime: [99, 5] });
  farm().getLevelInfo().level = Number.NaN;
  farm().getGridInfo(1, 2)!.bUnlock = 'yes' as unknown as boolean;
  farm().saveRecord();
  // Damaged in the stored data after the save, so that `onLoad` reads the wrong type back.
  Object.assign(mgrGameTimer.getData<object>('mgrFarm')!, { orderRefrshCount: 'many' });
  farm().onLoad();
  expect(farm().getOrderRefrshCount()).toBe(farm().baseConfig.originOrderRefreshCount);
  expect(farm().getGridInfo(1, 1)!.stageStartTime).toEqual([mgrGameTimer.getCurDayIndex(), mgrGameTimer.getHour()]);
  expect({ level: farm().getLevelInfo().level, secondOpen: farm().isUnlockGrid(1, 2), firstOpen: farm().isUnlockGrid(1, 1) }).toEqual({
    level: 1,
    secondOpen: false,
    firstOpen: true,
  });
  // On an unknown soil nothing would grow.
  expect(farm().getGridInfo(1, 1)!.type).toBe(type);
});

it('a seed out of season names the next season in which it can be sown', () => {
  const { mgrFarm, mgrGameTimer } = play.game;
  const { seedId } = cropOf('萝卜');
  // 36,000 seconds are 10 o'clock. The result is undefined if the seed can be sown in the current
  // season.
  const next = (day: number) => {
    mgrGameTimer.setDayAndTime(day, 36_000);
    return mgrFarm.nextSeasonOf(seedId);
  };
  // This seed grows in winter and autumn.
  expect({ winter: next(5), summer: next(190), autumn: next(280) }).toEqual({ winter: undefined, summer: 3, autumn: undefined });
});

// Days 149 and 150 mark the border: a radish sown on 149 gets no warning, one sown a day later
// does, because summer comes before it is ripe.
it.each([
  { what: 'in its season', day: 9, stage: 0, says: '' },
  { what: 'in summer', day: 190, stage: 0, says: '萝卜要等秋天' },
  { what: 'on the last day of autumn, for it likes winter, too,', day: 333, stage: 0, says: '' },
  { what: 'on the last day of spring', day: 150, stage: 0, says: '夏天就要来了，萝卜等不到熟' },
  { what: 'on the day before that', day: 149, stage: 0, says: '' },
  { what: 'while the land rests after the flood', day: 9, stage: 3, says: '镇上开过大会' },
])('a player who sows a radish $what is warned at most once', ({ day, stage, says }) => {
  const { mgrBag, mgrCataclysm, mgrGameTimer, mgrTip } = play.game;
  vi.spyOn(mgrCataclysm, 'getCataclysmStage').mockReturnValue(stage);
  // Answers at once like a player who sows anyway, so `sown` reaches 2 with or without a warning.
  const asked = vi.spyOn(mgrTip, 'alertLoss').mockImplementation((_title, _content, _keep, _lose, onLose) => onLose() as never);
  mgrGameTimer.setDayAndTime(day, 36_000);
  const { seedId } = cropOf('萝卜');
  mgrBag.addItemAmount(seedId, 2, '');
  farm().unlockGrid(1, 1, false, true);
  const grid = farm().getGridInfo(1, 1)!;
  grid.state = grid_state.turned;
  farm().stayGrid(grid.id, 0, 0);
  let sown = 0;
  // The callback only counts and sows nothing, so the second try meets the same bed; the warning
  // mustn't come again.
  for (let i = 0; i < 2; i++) farm().preCheckPlayerCanSeeding(seedId, () => sown++);
  expect([sown, asked.mock.calls.length, asked.mock.calls[0]?.[1] ?? '']).toEqual([2, says ? 1 : 0, expect.stringContaining(says)]);
});

it.each([dry, pest])('a plant in trouble (%i) survives the rest after the flood, and then has a day to be helped', (state) => {
  const { mgrCataclysm, mgrWeather, mgrGameTimer } = play.game;
  farm().unlockGrid(1, 1, false, true);
  const grid = farm().getGridInfo(1, 1)!;
  farm().plow(0, grid, true);
  farm().seeding(cabbage.seedId, grid, true);
  grid.state = state;
  // Rain would cure the dry plant, as in the cases above, and hide the effect of the rest.
  Object.assign(mgrWeather, { isRain: () => false, isSnow: () => false });
  const stage = vi.spyOn(mgrCataclysm, 'getCataclysmStage').mockReturnValue(3);
  // Without the rest this would kill the plant: in the cases above a single day in trouble was
  // enough.
  for (let day = 0; day < 3; day++) {
    mgrGameTimer.tryOpenNewDay();
    farm().tryChangeGridState();
  }
  // Growth is on again at stage 4. The first check mustn't count the days of rest against the
  // plant.
  stage.mockReturnValue(4);
  farm().tryChangeGridState();
  expect(grid).toMatchObject({ state, seedStage: seed_stage.grow });
});

it('the last day of a season warns of plants that will die, and before the night of the ripe ones', () => {
  const { mgrGameTimer } = play.game;
  const garlic = cropOf('大蒜');
  // The two garlic plants can't live in spring but the cabbage can, so the warning must count 2.
  for (const [i, seedId] of [garlic.seedId, garlic.seedId, cabbage.seedId].entries()) {
    farm().unlockGrid(1, i + 1, false, true);
    Object.assign(farm().getGridInfo(1, i + 1)!, { seedId, seedStage: mature, state: planted });
  }
  const told = (day: number): string[] => {
    mgrGameTimer.setDayAndTime(day, 25_200);
    const before = play.tips.length;
    farm().tellLastDay();
    return play.tips.slice(before);
  };
  // Cabbages grow in spring too.
  expect([told(57), told(58), told(59)]).toEqual([[], ['明天就是春天，地里有2棵过不去，熟了的今天收'], []]);
  // One garlic is no longer ripe, and the evening text counts only ripe plants, so it names 1.
  farm().getGridInfo(1, 1)!.seedStage = seed_stage.grow;
  const undone = (day: number): string => {
    mgrGameTimer.setDayAndTime(day, 18 * 3600);
    return play.game.mgrDay.tellUndone();
  };
  expect([undone(57), undone(58), undone(59)]).toEqual(['', '明天就是春天，地里熟了的1棵过不去。\n', '']);
  // The warning was right: they wither.
  mgrGameTimer.setDayAndTime(60, 18 * 3600);
  farm().tryChangeGridState();
  expect(farm().getGridInfo(1, 2)!.seedStage).toBe(seed_stage.withered);
});

it('plants whose season ended while the fields rested are announced when growth begins again', () => {
  const { mgrCataclysm, mgrGameTimer, mgrDay } = play.game;
  const grid = farm().getGridInfo(1, 1)!;
  farm().unlockGrid(1, 1, false, true);
  Object.assign(grid, { seedId: cropOf('大蒜').seedId, seedStage: mature, state: planted });
  const stage = vi.spyOn(mgrCataclysm, 'getCataclysmStage').mockReturnValue(3);
  const at = (day: number, hour: number): string[] => {
    mgrGameTimer.setDayAndTime(day, hour * 3600);
    const before = play.tips.length;
    farm().tryChangeGridState();
    return play.tips.slice(before);
  };
  // Winter ends between these two checks, but nothing is said while the fields rest.
  expect([at(58, 9), at(60, 9)]).toEqual([[], []]);
  stage.mockReturnValue(4);
  const told = '已经是春天，地里有1棵过不去，熟了的今天收';
  // The first check after the rest warns, and the one an hour later keeps quiet.
  expect([at(60, 10), at(60, 11)]).toEqual([[told], []]);
  expect([at(60, 18), mgrDay.tellUndone()]).toEqual([[], '已经是春天，地里熟了的1棵过不去。\n']);
  // If growth begins in the evening, the warning comes the next morning.
  grid.stateStartTime = [60, 20];
  mgrGameTimer.setDayAndTime(61, 25_200);
  farm().tellLastDay();
  expect([play.tips.at(-1), farm().getHarvestGridNum()]).toEqual([told, 1]);
  // Called for its check, not for the tips: by 13 o'clock the garlic has withered, and nothing is
  // left to harvest.
  at(61, 13);
  expect([mgrDay.tellUndone(), farm().getHarvestGridNum()]).toEqual(['', 0]);
});

it("on the last day of a season no crop is ordered that can't ripen any more", () => {
  play.game.mgrGameTimer.setDayAndTime(58, 25_200);
  // Sixty orders, ten for each of the first six ids. They are only returned, so the stored orders
  // stay as they are.
  const ordered = Array.from({ length: 60 }, (_, i) => farm().generateOrderInfo(farm().getOrderIds()[i % 6]!)).flatMap(({ needItems }) => needItems);
  // The bed is copied, so the other soil doesn't reach the record. A crop is late if `whyNoCrop`
  // gives a reason.
  const late = ordered.filter(({ itemId }) => farm().whyNoCrop(farm().getSeedIdByRipeItemId(itemId), { ...farm().getGridInfo(1, 1)!, type: 4 }));
  // The count shows that there were crops to check, so the empty list means something.
  expect([ordered.length > 60, late]).toEqual([true, []]);
});
