/*
 * Plays the route job in a headless game and checks the drawn line, the saved plan and the pay. A
 * new game with the dialog of map 1 open is made before each test, so no plan or count carries
 * over. The tests draw with real drags through `pull`, or hand a lane straight to the manager
 * where drawing doesn't matter. Game time moves by `play.pass`, and `loadRecord` shows what
 * survives in the saved record.
 */
import { beforeEach, expect, it } from 'vitest';
import { newGame, type Play } from '@/headless';

let play: Play;
const plan = () => play.view('vJinrenLaneDialog');
const jinren = () => play.game.mgrJinren;

beforeEach(async () => {
  play = await newGame({ slot: 1, day: 46, hour: 10, gold: 100 });
  play.game.mgrAd.AD_VIDEO_VALID_COUNT = 0;
  // Marks the explanation as shown before the dialog opens.
  jinren().openExplain();
  play.game.mgrDirector.openDialog('vJinrenLaneDialog', { stageId: 1 });
  await play.appears('vJinrenLaneDialog/buttonFinish');
  await play.settle();
});

/**
 * Must match the cell width in lane/grid.ts, as -306 and -254 below must match the plan's lower
 * left corner there.
 */
const CELL = 47;
/** Drags the end of the route on by this many cells, with a quick finger. */
async function pull(cells: { x: number; y: number }): Promise<void> {
  const panel = plan();
  // Before anything is drawn there is no last cell, so the drag begins at the start point.
  const last = panel.lineGrids.at(-1) ?? panel.getStartGrid();
  // Aims at the middle of the cell: cell (0, 0) gives -306 + 23.5 = -282.5 and -254 + 23.5 =
  // -230.5.
  const from = Reflect.get(panel, 'nodeMap').toWorld({ x: -306 + (last.x + 0.5) * CELL, y: -254 + (last.y + 0.5) * CELL });
  await play.drag(from, { x: cells.x * CELL, y: cells.y * CELL }, 0.15);
}
/**
 * Nine straight pulls with 27 steps in all, which makes 28 cells with the start. Later tests count
 * on both numbers.
 */
async function drawGoodWay(): Promise<void> {
  for (const [x, y] of [
    [4, 0],
    [0, 3],
    [1, 0],
    [0, 2],
    [3, 0],
    [0, 4],
    [4, 0],
    [0, -3],
    [-3, 0],
  ] as const)
    await pull({ x, y });
}

it('the route follows the finger, also back, and ends when the battery is empty', async () => {
  await pull({ x: 4, y: 0 });
  // The start cell is counted too, so four steps give five cells.
  expect([plan().lineGrids.length, plan().getRestPower()]).toEqual([5, 80]);
  await pull({ x: -2, y: 0 });
  expect(plan().lineGrids.length).toBe(3);
  // The line does not go through a house.
  await pull({ x: 0, y: 2 });
  expect(plan().lineGrids.length).toBe(3);
  await pull({ x: 10, y: 0 });
  await pull({ x: 0, y: 9 });
  await pull({ x: -12, y: 0 });
  expect(plan().getRestPower()).toBeLessThan(5);
  expect(play.tips).toContain('电力不足,请谨慎规划路线!');
  await play.tap('vJinrenLaneDialog/buttonClean');
  await play.tap('vJinrenLaneDialog/buttonPlan');
  await play.tap('vJinrenLaneDialog/buttonFinish');
  // Tapping the finish button has not started a run with this route.
  expect(jinren().getPlanedInfo()).toBeNull();
});

it('a route is driven while its dialog is closed, and is paid once', async () => {
  await drawGoodWay();
  await play.tap('vJinrenLaneDialog/buttonFinish');
  expect(jinren().getPlanedInfo()?.gridInfos.length).toBe(28);
  await play.tap('vJinrenLaneDialog/buttonClose');
  await play.pass({ hours: 5 });
  await play.closeAll();
  // Five hours have passed and about 17 remain, so this route takes about 22 hours of game time.
  expect(jinren().whyClosed()?.says).toMatch(/^车还在扫街，17小时/);
  play.game.mgrGameTimer.tryOpenNewDay();
  await play.pass({ hours: 2 });
  expect(jinren().whyClosed()).toBeUndefined();
  // The record alone brings the route back.
  jinren().loadRecord();
  const before = play.gold;
  // Has to be read before the pay is collected, because collecting removes the plan that the sum
  // is made from.
  const { money } = jinren().getRewardInfo(true);
  play.game.mgrDirector.openDialog('vJinrenLaneDialog');
  await play.appears('vJinrenLaneDialog/buttonReward');
  await play.settle();
  await play.tap('vJinrenLaneDialog/buttonReward');
  // The plan is gone after the first payment, so a second call pays nothing.
  expect(jinren().receiveReward(() => {})).toBe(false);
  expect({ goldGained: play.gold - before, rounds: jinren().getPlayedCount(), plan: jinren().getPlanedInfo() }).toEqual({
    goldGained: money,
    rounds: 1,
    plan: null,
  });
  // Keeps the comparison of gold from passing with a pay of zero.
  expect(money).toBeGreaterThan(5);
});

it('a run keeps its length if the tables slow the sweeper down, and a run from an old save is over', async () => {
  await drawGoodWay();
  await play.tap('vJinrenLaneDialog/buttonFinish');
  await play.pass({ hours: 2 });
  const progress = () => [jinren().getRestRunTime(), jinren().getPassedCells()];
  const before = progress();
  // With 90 minutes a cell the 27 steps would take 40.5 hours. Loading takes the earlier of the
  // saved end and the newly reckoned one, so the saved end stays.
  play.changeRow('jinren_base_config_db', 1, { gridTime: 90 });
  jinren().loadRecord();
  expect(progress()).toEqual(before);

  const { mgrGameTimer } = play.game;
  const saved = structuredClone(mgrGameTimer.getData('mgrJinren')) as { planedInfo: { endTime?: number } };
  // A plan without an end time is read as one with end 0: no time remains, and all 27 steps count
  // as passed.
  delete saved.planedInfo.endTime;
  mgrGameTimer.setData('mgrJinren', saved);
  jinren().loadRecord();
  expect([jinren().whyClosed(), jinren().getPassedCells()]).toEqual([undefined, 27]);
  expect(jinren().receiveReward(() => {})).toBe(true);
});

it("no event happens twice in a run, and a run that is called back isn't paid", async () => {
  // Events are drawn per point, so a repeated id would make the set smaller than the list.
  const drawn = Object.values(jinren().generatePointEvent(6));
  expect(new Set(drawn).size).toBe(drawn.length);
  await drawGoodWay();
  await play.tap('vJinrenLaneDialog/buttonFinish');
  jinren().setGameStateToPlan();
  expect([jinren().receiveReward(() => {}), jinren().getPlayedCount()]).toEqual([false, 0]);
});

it('the sweeper is visible on Peace road while it drives a route', async () => {
  await play.closeAll();
  const { world } = play;
  world.transmitToPos(-2240, -520);
  await play.live({ seconds: 3 });
  const lorry = [...play.world.dynamicActors.values()].find(({ name }) => name === 'NPCLaJiChe')!;
  expect(lorry.opacity).toBe(0);
  jinren().setGameStateToRun(1, [{ xCoordinate: 0, yCoordinate: 0 }]);
  // Read before time goes on, so that the second check proves that the lorry moves and isn't just
  // visible.
  const { x } = lorry;
  await play.live({ seconds: 3 });
  expect([lorry.opacity, lorry.x > x]).toEqual([255, true]);
});

it('twenty routes earn the plan of a machine, once', () => {
  const machine = () => play.game.mgrBag.getItemAmountIncludeWarehouse(10000123);
  // With no paid runs the call only shows a tip.
  jinren().receiveCountReward();
  expect(machine()).toBe(0);
  for (let i = 0; i < 20; i++) jinren().addPlayedCount();
  jinren().receiveCountReward();
  // The second call finds the plan among the player's items and adds no other.
  jinren().receiveCountReward();
  expect(machine()).toBe(1);
});

it('the next map differs from the last one, and a run that `restart` drops comes back with the record', () => {
  const drawn = new Set(Array.from({ length: 200 }, () => jinren().getStageId()));
  expect(drawn.size).toBeGreaterThan(3);
  jinren().setGameStateToRun(3, [{ xCoordinate: 0, yCoordinate: 0, pointConfig: jinren().getJinrenConfig(3, 'start') }]);
  // While a plan exists its own map is returned instead of a random one. A lane of one cell has no
  // steps, so its running time is 0.
  expect([jinren().getStageId(), jinren().getRestRunTime() <= 0]).toEqual([3, true]);
  jinren().restart();
  expect([jinren().getPlanedInfo(), jinren().getRunedTime()]).toEqual([null, undefined]);
  // `restart` changes only the copy in memory, and the start of the run was saved, so loading
  // finds it again.
  jinren().loadRecord();
  expect(jinren().getPlanedInfo()?.gridInfos).toEqual([{ x: 0, y: 0, pointId: 'start' }]);
  // Payment stores map 3 as the last one, which bars it from the next draw.
  jinren().receiveReward(() => {});
  expect(Array.from({ length: 100 }, () => jinren().getStageId())).not.toContain(3);
});
