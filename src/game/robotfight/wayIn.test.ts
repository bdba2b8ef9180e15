/*
 * Plays headless games to check how a player gets a robot and reaches the fights. The first test
 * walks the whole way through the building and its dialogs, using enter. The other two call
 * receiveRobot directly, which lets them check how the tasks react when a robot is taken without
 * those dialogs.
 */
import { expect, it } from 'vitest';
import { newGame, type Play } from '@/headless';

const hall = (play: Play) => play.game.mgrHappyFight;
async function enter(play: Play, option: string): Promise<void> {
  await play.closeAll();
  const { x, y } = play.game.mgrGame.getPathPointData('BuildingRobotFight')!;
  play.world.transmitToPos(x, y);
  await play.step(1);
  await play.tap('机甲格斗馆');
  await play.appears('vStoryDialog', 10);
  // Skips story text for up to 12 rounds until the option is on screen. A failed skip is ignored,
  // but the tap after the loop isn't, so a missing option still fails the test.
  for (let i = 0; i < 12 && !play.texts().includes(option); i++) {
    await play.tap('vStoryDialog/跳过').catch(() => {});
    await play.live({ seconds: 1 });
  }
  await play.tap(option);
  await play.live({ seconds: 1 });
}

it('小光 invites the player, who chooses a robot and can then play ranked fights', async () => {
  const play = await newGame({ slot: 1, day: 60, hour: 10 });
  await play.until('小光 asks', () => play.texts().includes('没人要的冰箱'), 20);
  await play.tap('现在就去');
  await play.live({ seconds: 1 });
  await enter(play, '我的机器人');
  expect(play.dialogs()).toContain('vHappyFightReceiveRobotDialog');
  await play.tap('vHappyFightReceiveRobotDialog/buttonRight');
  await play.live({ seconds: 1 });
  await play.tap('vHappyFightReceiveRobotDialog/buttonReceive');
  await play.appears('vHappyFightRobotInfoDialog', 10);
  // One turn to the right brings the last of the five robots to the front.
  expect(hall(play).getRobotId()).toBe(5);
  await enter(play, '排位赛');
  expect(play.dialogs()).toContain('vHappyFightFindEnemyDialog');
}, 120_000);

it("a player who has chosen a robot alone isn't sent to 小光, and can train it from its page", async () => {
  const play = await newGame({ slot: 1, day: 60, hour: 10 });
  await play.until('小光 asks', () => play.texts().includes('没人要的冰箱'), 20);
  await play.tap('现在就去');
  await play.live({ seconds: 1 });
  const { mgrPlot } = play.game;
  expect(mgrPlot.wayOf(233_001_010)[0]).toBe('BuildingRobotFight');
  hall(play).receiveRobot(2);
  // Taking the robot is enough to finish the task; the building was never entered.
  expect(mgrPlot.isTaskFinished(233_001_010)).toBe(true);
  await play.open('vHappyFightRobotInfoDialog');
  await play.tap('vHappyFightRobotInfoDialog/buttonTrain');
  await play.appears('vHappyFightDialog', 10);
  // The exact list also proves that the robot's page has closed.
  expect(play.dialogs()).toEqual(['vHappyFightDialog']);
}, 60_000);

it('a player who took a robot before the invitation goes on with the first fight', async () => {
  const play = await newGame({ slot: 1, day: 30, hour: 10 });
  // The task must not be held yet, or the check after receiveRobot would prove nothing.
  expect(play.game.mgrPlot.isTaskObtain(233_001_020)).toBe(false);
  hall(play).receiveRobot(2);
  expect(play.game.mgrPlot.isTaskExecuting(233_001_020)).toBe(true);
});
