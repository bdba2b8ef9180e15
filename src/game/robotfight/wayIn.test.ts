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
  for (let i = 0; i < 12 && !play.texts().includes(option); i++) {
    await play.tap('vStoryDialog/跳过').catch(() => {});
    await play.live({ seconds: 1 });
  }
  await play.tap(option);
  await play.live({ seconds: 1 });
}

it('小光 has a fridge to give away, and the hall opens its door', async () => {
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
  // After one turn of the carousel the last of the five stands in front.
  expect(hall(play).getRobotId()).toBe(5);
  await enter(play, '排位赛');
  expect(play.dialogs()).toContain('vHappyFightFindEnemyDialog');
}, 120_000);

it('sends no player to 小光 who has chosen by himself, and leads from the robot to the mattress', async () => {
  const play = await newGame({ slot: 1, day: 60, hour: 10 });
  await play.until('小光 asks', () => play.texts().includes('没人要的冰箱'), 20);
  await play.tap('现在就去');
  await play.live({ seconds: 1 });
  const { mgrPlot } = play.game;
  expect(mgrPlot.wayOf(233_001_010)[0]).toBe('BuildingRobotFight');
  hall(play).receiveRobot(2);
  expect(mgrPlot.isTaskFinished(233_001_010)).toBe(true);
  await play.open('vHappyFightRobotInfoDialog');
  await play.tap('vHappyFightRobotInfoDialog/buttonTrain');
  await play.appears('vHappyFightDialog', 10);
  expect(play.dialogs()).toEqual(['vHappyFightDialog']);
}, 60_000);

it('goes on with the first fight for a player who took a robot before he was asked to', async () => {
  const play = await newGame({ slot: 1, day: 30, hour: 10 });
  expect(play.game.mgrPlot.isTaskObtain(233_001_020)).toBe(false);
  hall(play).receiveRobot(2);
  expect(play.game.mgrPlot.isTaskExecuting(233_001_020)).toBe(true);
});
