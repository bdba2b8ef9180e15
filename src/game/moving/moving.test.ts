import { beforeEach, describe, expect, it } from 'vitest';
import { newGame, type Play } from '@/headless';
import { closePage, reopen } from '../../../test/closedPage';
import { arrive, goUp, rightWord, ring, role, scene, trip, walk } from '../../../test/HouseMover';
import { PLAYER } from './mgrHouseMoving';
import { FLAT, flatAt } from './scene/places';

const [HELPER, CAPTAIN] = [4, 1];
const HIGHEST = 4;
let play: Play;
const manager = () => play.game.mgrHouseMoving;
const task = () => manager().getCurTaskInfo();
const begin = async (options: object = {}) => {
  play = await newGame({ slot: 1, day: 26, hour: 9, fps: 20, ...options });
  await play.closeAll();
};

describe('in the flats', () => {
  beforeEach(() => begin());

  it('furniture never blocks the way out, and every family can be moved even without helpers', async () => {
    while (manager().curLevel < HIGHEST) manager().addExp(10_000);
    const families = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13];
    for (const taskId of families) {
      await arrive(play, taskId, [PLAYER, 1, 2]);
      await ring(play, rightWord());
      const way = taskId % 2 ? 'lift' : 'stairs';
      for (let i = 0; i < 12 && !scene().bOver; i++) {
        await trip(play, way);
        if (scene().bOver || scene().buttonEarlyEnd.node.active) break;
        await goUp(play);
      }
      if (!scene().bOver) {
        await play.tap('vHouseMovingDialog/收工');
        await play.tap('vPromptDialog/确定');
      }
      await play.appears('vHouseMovingOverDialog', 10);
      expect([taskId, scene().houseMovingController!.getRestItems().length <= 3]).toEqual([taskId, true]);
      await play.tap('vHouseMovingOverDialog/buttonOk');
      await play.live({ seconds: 1 });
      play.game.mgrGameTimer.setDayAndTime(26, 9 * 3600);
      await play.closeAll();
    }
  }, 120_000);

  it('a move with helpers ends by itself after the last piece, and is paid once', async () => {
    await arrive(play, 1, [CAPTAIN, PLAYER, HELPER]);
    await ring(play, rightWord());
    const before = play.gold;
    for (let i = 0; i < 12 && !scene().bOver && scene().houseMovingController!.getRestItems().length > 0; i++) {
      await trip(play, 'lift');
      if (!scene().bOver && scene().houseMovingController!.getRestItems().length > 0) await goUp(play);
    }
    await play.appears('vHouseMovingOverDialog', 60);
    const { houseMovingController: controller, row } = scene();
    const [mine, his] = [PLAYER, HELPER].map((id) => controller!.getMoveItemWeight(id)) as [number, number];
    expect(mine + his).toBe(row.things.reduce((sum, [, weight]) => sum + weight, 0));
    // The wage is rounded to whole 元, as on the bill.
    expect(play.gold - before).toBe(Math.round((row.reward * mine) / (mine + his)));
    scene().settlement();
    await play.tap('vHouseMovingOverDialog/buttonOk');
    await play.live({ seconds: 1 });
    // The wage is rounded to whole 元, as on the bill.
    expect(play.gold - before).toBe(Math.round((row.reward * mine) / (mine + his)));
    expect({ exp: manager().curExp, hour: Math.floor(play.game.mgrGameTimer.getHour()), sceneOpen: play.shows('vHouseMovingDialog') }).toEqual({
      exp: 200,
      hour: 13,
      sceneOpen: false,
    });
  }, 30_000);

  it('the player walks to a tapped place, and stops at a wall', async () => {
    await arrive(play, 2);
    // Waits until the camera stands still, or the tapped point would move.
    await play.live({ seconds: 3 });
    const { x, y } = role().node;
    await play.tap(role().node.parent!.toWorld({ x: x - 120, y: y - 20 }));
    await play.live({ seconds: 2 });
    expect([Math.abs(role().node.x - x + 120), Math.abs(role().node.y - y + 20)].every((off) => off < 16)).toBe(true);
    role().walkTo({ x, y: 900 });
    await play.live({ seconds: 4 });
    const place = role().node.position;
    await play.live({ seconds: 0.5 });
    expect([role().node.position, place.y < 100]).toEqual([place, true]);
  });

  it('a tap on the light at the stairs leads the player to the stairwell, and they stay there', async () => {
    await arrive(play, 2);
    await ring(play, rightWord());
    const { x, y } = flatAt(2);
    await walk(play, { x, y: y + 84 });
    role().walkTo({ x: x + FLAT.stairs.x, y: y + FLAT.stairs.y });
    await play.live({ seconds: 4 });
    expect(scene().isInCorridor()).toBe(true);
  });

  it("a sixth box isn't taken, fragile pieces break when strength runs out, and the cart can't use the stairs", async () => {
    await arrive(play, 2);
    await ring(play, rightWord());
    const books = scene().items.filter(({ itemId }) => itemId === 1);
    for (const book of books) book.carryItem();
    expect({ carried: role().getItemNum(), canTakeSixth: role().canShowTake(1), canTakeCart: role().canShowTake(5) }).toEqual({
      carried: 5,
      canTakeSixth: false,
      canTakeCart: false,
    });
    role().putAllItems();
    expect(role().isHaveItem()).toBe(false);

    role().takeItem({ ...books[0]!.structure, itemId: 3, weight: 10, bFragile: true });
    const { x, y } = flatAt(2);
    await walk(play, { x, y: y + 84 });
    await walk(play, { x: x + FLAT.stairs.x, y: y + FLAT.stairs.y }, 4);
    await play.live({ seconds: 0.3 });
    expect(scene().isInCorridor()).toBe(true);
    role().curPowerValue = 1;
    await play.key('d', 0.5);
    expect(play.tips.at(-1)).toBe('太累了，得休息一下');
    const before = scene().houseMovingController!.getMoveItemWeight(PLAYER);
    role().putAllItems();
    expect(scene().houseMovingController!.getMoveItemWeight(PLAYER)).toBe(before);

    role().useHandCart();
    await play.live({ seconds: 6 });
    await play.key('a', 3);
    await walk(play, { x: x + 200, y: y + 84 });
    await walk(play, { x: x + FLAT.stairs.x, y: y + FLAT.stairs.y }, 4);
    expect([scene().isInCorridor(), play.tips.at(-1)]).toEqual([false, '持有手推车，还是去坐电梯把']);
  });

  it('a wrong password at the door costs the job, and an hour without offers', async () => {
    await arrive(play, 3);
    await ring(play, '你是姐姐');
    await play.live({ seconds: 1 });
    expect({ sceneOpen: play.shows('vHouseMovingDialog'), task: task(), working: manager().bInExcution }).toEqual({
      sceneOpen: false,
      task: null,
      working: false,
    });
    await play.pass({ minutes: 55 });
    manager().tryGenerateTask();
    expect(task()).toBeNull();
    await play.pass({ minutes: 10 });
    manager().tryGenerateTask();
    expect(task()?.taskState).toBe(1);
  });
});

describe('offers of moves', () => {
  it('come back after the game was closed in the middle of a move, but not after the pay', async () => {
    const again = async () => {
      await play.live({ seconds: 8 });
      play = await newGame({ storage: play.machine.storage });
      await play.tap('buttonContinue1');
      await play.appears('vHud', 60);
    };
    await begin();
    manager().unlockHouseMoving();
    manager().tryGenerateTask();
    const { taskId, startTime } = task()!;
    await play.live({ seconds: 8 });
    manager().receiveTask();
    await play.appears('vHouseMovingDialog', 20);
    await again();
    expect(task()).toMatchObject({ taskId, startTime, taskState: 1 });

    // Pieces carried before the game was closed are paid, and take their share of the time. The family can still be moved.
    manager().receiveTask();
    await play.appears('vHouseMovingDialog', 20);
    await play.live({ seconds: 1 });
    const { row } = scene();
    const whole = row.things.reduce((all, [, weight]) => all + weight, 0);
    scene().houseMovingController!.addMoveItemWeight(PLAYER, whole / 4);
    const [before, hour] = [play.gold, play.game.mgrGameTimer.getHour()];
    play = await reopen(closePage(play));
    await play.appears('vHouseMovingOverDialog/buttonOk', 20);
    await play.tap('vHouseMovingOverDialog/buttonOk');
    await play.live({ seconds: 1 });
    expect([play.gold - before, play.game.mgrGameTimer.getHour() - hour]).toEqual([
      expect.closeTo(row.reward / 4, 0),
      expect.closeTo(row.needMins / 240, 0),
    ]);
    expect(task()).toMatchObject({ taskId, taskState: 1 });
    play.gold = 0;

    manager().receiveTask();
    await play.appears('vHouseMovingDialog', 20);
    await play.live({ seconds: 1 });
    scene().houseMovingController!.addMoveItemWeight(PLAYER, 10);
    scene().settlement();
    await play.appears('vHouseMovingOverDialog', 10);
    await play.live({ seconds: 1 });
    const paid = play.gold;
    expect(paid).toBeGreaterThan(0);
    await again();
    expect([task()!.taskState, Math.round(play.gold)]).toEqual([3, Math.round(paid)]);
  });

  it('are shown on the phone until other movers have taken them', async () => {
    await begin();
    await play.fill('vPhoneHouseMoveing');
    await play.open('vPhoneHouseMoveing');
    await play.live({ seconds: 1 });
    expect(play.texts()).toEqual(expect.arrayContaining(['一起搬', '1/3']));
    const ANOTHER = 222_013_030;
    const { mgrPlot } = play.game;
    mgrPlot.unlockNewTaskId(ANOTHER);
    expect(mgrPlot.whyTaskWaits(ANOTHER)).toBeUndefined();
    task()!.duration = 0;
    await play.pass({ minutes: 2 });
    manager().tryGenerateTask();
    await play.live({ seconds: 1 });
    expect(play.texts()).toEqual(expect.arrayContaining(['暂无新的任务', '请稍后再来查看', '3/3']));
    expect(play.texts()).not.toContain('一起搬');
    const hour = Number(/^下一家约(\d+)点$/.exec(play.view('vPhoneHouseMoveing').labelHouseNext.string)?.[1]);
    expect(mgrPlot.whyTaskWaits(ANOTHER)).toBe(`下一家约${hour}点`);
    const now = play.game.mgrGameTimer.getHour();
    await play.game.mgrGameTimer.setDayAndTime(play.game.mgrGameTimer.getCurDayIndex(), hour * 3600 + 60);
    manager().tryGenerateTask();
    expect([hour > now, manager().isOffered()], 'whoever looks again then finds a family').toEqual([true, true]);
    expect(await play.faults()).toEqual([]);
  });

  it.each([
    { minutes: 20, says: '下一家约20点半', bTonight: true },
    { minutes: 70, says: '下一家明早', bTonight: false },
  ])(
    'come $minutes minutes after eight only if that is still tonight ($bTonight), as the phone has said: $says',
    async ({ minutes, says, bTonight }) => {
      await begin({ hour: 20 });
      manager().unlockHouseMoving();
      manager().tryGenerateTask();
      manager().failTask();
      task()!.nextTaskCd = minutes;
      expect(manager().tellNext()).toBe(says);
      await play.pass({ minutes: minutes + 1 });
      manager().tryGenerateTask();
      expect(manager().isOffered()).toBe(bTonight);
    },
  );

  it('come again if a save has lost the time of the last offer', async () => {
    await begin();
    manager().unlockHouseMoving();
    manager().tryGenerateTask();
    play.game.mgrGameTimer.setData('mgrHouseMoving', { bUnlocked: true, curTaskInfo: { ...task()!, taskState: 3, endTime: null, nextTaskCd: 'x' } });
    manager().onLoad();
    manager().tryGenerateTask();
    expect(task()!.taskState).toBe(1);
  });

  it('come again as soon as the player has time after hours of other work', async () => {
    await begin();
    manager().unlockHouseMoving();
    await play.live({ seconds: 2 });
    const { startTime } = task()!;
    await play.pass({ hours: 5 });
    manager().tryGenerateTask();
    expect([manager().isOffered(), task()!.startTime > startTime]).toEqual([true, true]);
  });

  it('end after their time, come again, and stop at nine in the evening', async () => {
    await begin({ hour: 19 });
    manager().tryGenerateTask();
    expect(task()).toBeNull();
    manager().unlockHouseMoving();
    manager().tryGenerateTask();
    expect({ state: task()!.taskState, workers: task()!.receivedWorkerIds.length, tipShown: manager().isShowTaskTip() }).toEqual({
      state: 1,
      workers: 1,
      tipShown: true,
    });
    task()!.duration = 30;
    await play.pass({ minutes: 31 });
    manager().tryGenerateTask();
    expect({ state: task()!.taskState, playerIsIn: task()!.receivedWorkerIds.includes(PLAYER), workers: task()!.receivedWorkerIds.length }).toEqual({
      state: 2,
      playerIsIn: false,
      workers: 3,
    });
    manager().generateTask();
    play.game.mgrGameTimer.setDayAndTime(26, 21 * 3600);
    manager().receiveTask();
    expect([play.tips.at(-1), task()!.taskState]).toEqual(['今天太晚了，明天再来做任务吧！', 1]);
    manager().tryGenerateTask();
    expect(manager().isShowTaskTip()).toBe(false);
  });
});

it('helping a friend move pays nothing, makes her like the player more, and can be broken off and begun again', async () => {
  await begin();
  const before = play.gold;
  const { GameProxy, mgrPlot } = play.game;
  const row = Object.values(play.table('fix_NPC_option_db')).find(
    ({ effects: [first] }) => first?.do === 'act' && first.verb === 'moving.help' && first.id === 2,
  )!;
  const offer = { ...row, Condition: '' };
  const { npcId } = play.table('love_house_moving_db')[2]!;
  const favour = mgrPlot.getFavorite(npcId);
  GameProxy.useOption(offer);
  await play.appears('vHouseMovingDialog', 20);
  // Until the end of the move the offer stays, so that closing the page doesn't lose it.
  expect([GameProxy.isOffered(offer), mgrPlot.getFavorite(npcId) - favour]).toEqual([true, 0]);
  await play.live({ seconds: 1 });
  // A player who leaves early can come back.
  await play.tap('vHouseMovingDialog/buttonClose');
  await play.tap('vPromptDialog/先走');
  await play.live({ seconds: 1 });
  expect([play.dialogs(), GameProxy.isOffered(offer), mgrPlot.getFavorite(npcId) - favour]).toEqual([[], true, 0]);
  GameProxy.useOption(offer);
  await play.appears('vHouseMovingDialog', 20);
  await play.live({ seconds: 1 });
  // A friend accepts a second try at the password.
  await ring(play, '你们好');
  await ring(play, rightWord());
  for (let i = 0; i < 12 && scene() && !scene().bOver && scene().houseMovingController!.getRestItems().length > 0; i++) {
    await trip(play, 'stairs');
    if (scene().houseMovingController!.getRestItems().length > 0) await goUp(play);
  }
  await play.until('she has said thank you', () => !play.shows('vHouseMovingDialog'), 90);
  expect({ gold: play.gold, hour: Math.floor(play.game.mgrGameTimer.getHour()), task: task() }).toEqual({ gold: before, hour: 9, task: null });
  expect([GameProxy.isOffered(offer), mgrPlot.getFavorite(npcId) - favour]).toEqual([false, 6]);
});
