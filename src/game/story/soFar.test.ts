/*
 * Starts headless games with a chosen life, day and purse, brings them into a state through the
 * game's managers, and compares the summary of the player's life with literal lines. The first
 * tests leave a game and enter it again through the role screen, so they cover when the summary
 * appears, that it holds the clock, and what closes it. The later ones skip the screen and read
 * the lines from `tellSoFar()` directly, often twice in one game, before and after a single
 * change.
 */
import { expect, it } from 'vitest';
import { ITEM_REASON_DB_ID, PAID_FOR } from '@/cfgIds';
import { newGame, type Play } from '@/headless';
import { E_JOB_ID } from '@/zvframework/Const';

/**
 * Milliseconds, for the machine's clock. The game's own clock is set in seconds, as in `8 * 3600`.
 */
const HOURS = 3_600_000;

/**
 * Leaves `before` and continues it in a second game that shares its storage and whose clock starts
 * `after` milliseconds later. `life` must be the slot with which `before` was made, because it
 * picks the button to continue.
 */
async function comeBack(before: Play, life: 1 | 2, after: number): Promise<Play> {
  await before.live({ seconds: 4 });
  before.game.mgrRecord.forceRecord();
  const play = await newGame({ storage: before.machine.storage, now: before.machine.now() + after });
  await play.tap(`vGameRoleSelectDialog/buttonContinue${life}`);
  await play.appears('vWarpSceneNode/正在进城……');
  expect(play.shows('vWarpSceneNode/nodeTown'), 'the title stays, and no other street comes between').toBe(false);
  await play.appears('vHud');
  return play;
}

it('a player who comes back the next day first reads a summary of their life, undisturbed', async () => {
  const before = await newGame({ slot: 2, day: 70, hour: 8, gold: 7161 });
  for (const id of [30_000_000, 206_201_020, 30_000_340, 30_000_400, 30_000_450]) before.game.mgrPlot.finishSeriesTask(id);
  before.game.mgrPlot.unlockNewTaskId(30_000_520);
  before.game.mgrHouseBuy.addDailyIncome(300, ITEM_REASON_DB_ID.bricks);
  before.game.mgrGameTimer.setDayAndTime(71, 8 * 3600);

  // Five minutes away are too short for a summary. The same `before` is then recorded again and
  // continued after twelve hours.
  const soon = await comeBack(before, 2, HOURS / 12);
  expect(soon.shows('vSoFar')).toBe(false);

  const play = await comeBack(before, 2, 12 * HOURS);
  await play.step(1);
  const { game } = play;
  const hour = game.mgrGameTimer.getHour();
  expect(play.texts().slice(-8)).toEqual([
    '你带着弟弟小满离开婶婶家，在永兴自己过。',
    '婶婶的账还清了。爸妈的老屋，你想买回来。',
    '近来的饭碗：搬砖。',
    '眼下：手里攒到 7161/12000 元',
    expect.stringMatching(/^老屋的墙还差\d+块，等到第82天，今天再攒/),
    '有人也想买老屋，拿去盖猪圈。',
    expect.stringContaining('再晚就搬走'),
    '点一下收起',
  ]);
  // With nothing pressed, the summary is still there after four more steps and the hour hasn't
  // moved. Within another 30 seconds it goes away by itself.
  const isFree = () => game.mgrOpening.isRemembering() === false;
  await play.step(4);
  expect([isFree(), game.mgrGameTimer.getHour()]).toEqual([false, hour]);
  await play.live({ seconds: 30 });
  expect([isFree(), play.shows('vSoFar')]).toEqual([true, false]);
  // Nobody calls before the player has taken some steps.
  await play.step(5);
  // Read before the key press, so that the pair shows the change from looking round to walking.
  const looks = [game.mgrOpening.isLookingRound()];
  await play.key('a', 1);
  await play.step(2);
  expect([...looks, game.mgrOpening.isLookingRound()]).toEqual([true, false]);
});

it.each([
  ['walks', (play: Play) => play.key('d', 4)],
  ['opens a screen', (play: Play) => play.open('vSettingDialog')],
  ['taps the words away', (play: Play) => play.tap('vSoFar')],
])('the summary closes when the player %s', async (_, busy) => {
  const before = await newGame({ slot: 1, day: 70, hour: 8 });
  const play = await comeBack(before, 1, 12 * HOURS);
  await play.step(1);
  // Without this check the test would also pass if no summary had come at all.
  expect(play.shows('vSoFar')).toBe(true);
  await busy(play);
  await play.step(1);
  expect(play.game.mgrOpening.isRemembering()).toBe(false);
});

it.each([
  { life: 1, day: 2, done: [], says: ['你二十岁，一个人从白马村来，挣钱养家。', '老家遭了泥石流，爸爸伤了腿，等着你寄钱。'] },
  { life: 1, day: 110, done: [], bFlood: true, says: ['大水淹过永兴。你留下来，跟街坊一起修房子。', '爸妈和小禾在山上，都平安，等着有个家回。'] },
  {
    life: 2,
    day: 101,
    done: [30_000_500, 30_000_510, 30_000_600, 30_000_650, 30_000_700],
    says: ['老屋买回来租给了老乡，你和小满在永兴租房住。', '小满的单子办完了。最后一行空着，留给你。'],
  },
] as const)('on day $day of life $life the summary tells what is true then', async ({ life, day, done, says, ...more }) => {
  const { game } = await newGame({ slot: life, day, hour: 8 });
  // The listed ids are looked up in `map2Start` first, because here `finishSeriesTask` is given
  // the start of each series.
  for (const id of done) game.mgrPlot.finishSeriesTask(game.mgrPlot.map2Start.get(id)!);
  if ('bFlood' in more) game.mgrCataclysm2.setNewStartDay();
  expect(game.mgrOpening.tellSoFar().slice(0, 2)).toEqual(says);
});

it('the summary names a debt that is due today only once', async () => {
  const { game } = await newGame({ slot: 1, day: 7, hour: 8, gold: 749 });
  game.mgrPlot.unlockNewTaskId(1058);
  game.mgrTask.getMainTaskPoltTaskId = () => 1058;
  // Keeps every line that mentions the debt, so a second mention would make the list longer and
  // fail. With 749 in the purse, 900 - 749 = 151 are missing.
  const said = game.mgrOpening.tellSoFar().filter((line) => line.includes('900块'));
  expect(said).toEqual(['眼下：今晚还老乡900块，还差151块']);
});

it("the summary doesn't ask the player to rent a room if they already have one", async () => {
  const { game } = await newGame({ slot: 2, day: 7, hour: 7, gold: 28 });
  const RENT = 30_000_130;
  game.mgrPlot.unlockNewTaskId(RENT);
  const next = () => game.mgrOpening.tellSoFar().find((line) => line.startsWith('眼下：'));
  const before = next();
  // Only the answer about the room changes. The task stays unlocked, so the different line can't
  // come from the story.
  game.mgrRentHouse.getRentHoseId = () => 1;
  expect([before, next()]).toEqual([expect.stringContaining('租下'), expect.not.stringContaining('租下')]);
});

it('the summary names no work for which the player still has to pass an exam', async () => {
  const { game } = await newGame({ slot: 1, day: 20, hour: 8 });
  for (const [sum, reason] of [
    [300, ITEM_REASON_DB_ID.delivery],
    [200, ITEM_REASON_DB_ID.bricks],
  ] as const)
    game.mgrHouseBuy.addDailyIncome(sum, reason);
  game.mgrGameTimer.setDayAndTime(21, 8 * 3600);
  // The third line, after the two about the story, names the work.
  const living = () => game.mgrOpening.tellSoFar()[2];
  const before = living();
  game.mgrJob.unlockJob(E_JOB_ID.delivery);
  expect([before, living()]).toEqual(['近来的饭碗：搬砖。', '近来的饭碗：外卖骑手、搬砖。']);
});

it('after the flood the summary names only work that the player has done since', async () => {
  const { game } = await newGame({ slot: 1, day: 97, hour: 8 });
  const { mgrGameTimer, mgrHouseBuy, mgrCataclysm2, mgrOpening } = game;
  const living = () => mgrOpening.tellSoFar()[2];
  mgrHouseBuy.addDailyIncome(900, ITEM_REASON_DB_ID.project);
  mgrGameTimer.setDayAndTime(98, 8 * 3600);
  expect(living()).toBe('近来的饭碗：带队搬砖。');
  // The player wakes up after the flood.
  mgrCataclysm2.setNewStartDay();
  // The line keeps its place but is empty: the 900 earned on day 97 no longer count. On day 100
  // only the 120 for rebuilding are named.
  expect(living()).toBe('');
  mgrHouseBuy.addDailyIncome(120, PAID_FOR.rebuilding);
  mgrGameTimer.setDayAndTime(100, 8 * 3600);
  expect(living()).toBe('近来的饭碗：重建。');
});
