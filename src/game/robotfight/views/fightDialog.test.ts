import { beforeEach, expect, it } from 'vitest';
import type { Play } from '@/headless';
import { closePage, putAway, reopen } from '../../../../test/closedPage';
import { mornings } from '../../../../test/sameMorning';

const COIN = 133_000_001;
let play: Play;
const hall = () => play.game.mgrHappyFight;
const isInHall = () => play.dialogs().some((name) => name.startsWith('vHappyFight'));
/** Closes the dialog after its animation. */
const close = async () => {
  await play.live({ seconds: 1 });
  await play.tap('vHappyFightDialog/buttonClose');
  await play.live({ seconds: 1 });
};
const coins = () => play.game.mgrBag.getItemAmount(COIN);

const begin = mornings({ slot: 1, day: 60, hour: 9 });
beforeEach(async () => {
  play = await begin();
  await play.closeAll();
  hall().receiveRobot(1);
}, 60_000);

it('a training fight is paid once, and the player may play again or leave', async () => {
  hall().tryEnterTrain();
  await play.appears('vHappyFightDialog/buttonTrain', 20);
  expect(hall().getRestTrainCount()).toBe(5);
  const before = play.game.mgrGameTimer.getCurTime();
  await play.tap('vHappyFightDialog/buttonTrain');
  // The fight can't be left any more.
  expect([play.shows('vHappyFightDialog/buttonTrain'), play.shows('vHappyFightDialog/buttonClose')]).toEqual([false, false]);
  await play.appears('vHappyFightTrainOverDialog/buttonAgain', 300);
  const won = coins();
  expect(won).toBeGreaterThan(3);
  expect(hall().getRestTrainCount()).toBe(4);
  await play.tap('vHappyFightTrainOverDialog/buttonAgain');
  await play.appears('vHappyFightDialog/buttonTrain', 20);
  // The town's clock has stood still.
  expect(play.game.mgrGameTimer.getCurTime()).toBe(before);
  await close();
  expect(isInHall()).toBe(false);
  expect([coins(), hall().getRestTrainCount()]).toEqual([won, 4]);
}, 120_000);

it('a player who skips a training fight gets the result in a few seconds, with pay', async () => {
  hall().tryEnterTrain();
  await play.appears('vHappyFightDialog/buttonTrain', 20);
  await play.tap('vHappyFightDialog/buttonTrain');
  await play.tap('vHappyFightDialog/跳过');
  await play.appears('vHappyFightTrainOverDialog/buttonAgain', 12);
  expect(coins()).toBeGreaterThan(3);
}, 60_000);

it("a training fight doesn't count if the page closes before the first blow", async () => {
  hall().enterNextDay();
  hall().tryEnterTrain();
  await play.appears('vHappyFightDialog/buttonTrain', 20);
  await play.tap('vHappyFightDialog/buttonTrain');
  expect(hall().getRestTrainCount()).toBe(4);
  for (const _start of [1, 2]) {
    play = await reopen(closePage(play));
    await putAway(play);
    expect([isInHall(), hall().getRestTrainCount()]).toEqual([false, 5]);
  }
});

it('tells the player when no training fights are left today', async () => {
  for (let i = 0; i < 5; i++) hall().useRestTrainCount();
  hall().tryEnterTrain();
  await play.live({ seconds: 1 });
  expect([isInHall(), play.tips.at(-1)]).toEqual([false, '今日训练次数不足！']);
});

it('a ranked fight moves the rank by one step, and leaving before it begins by none', async () => {
  const robot = (robotLevel: number) => ({ base64Name: '', robotId: 1, robotLevel, props: hall().getHaveProps() });
  const enter = async () => {
    play.game.mgrDirector.openDialog('vHappyFightDialog', { myRobotData: robot(20), enemyRobotData: robot(1), bJoinRank: true });
    await play.appears('vHappyFightDialog/buttonStart', 20);
  };
  await enter();
  await close();
  expect([isInHall(), hall().getRankLevel()]).toEqual([false, 1]);
  await enter();
  await play.tap('vHappyFightDialog/buttonStart');
  await play.until('the fight is over', () => hall().getRankLevel() === 2, 300);
}, 120_000);

it('after a ranked fight the player is back at the search, one step higher or lower', async () => {
  await play.open('vHappyFightFindEnemyDialog');
  await play.live({ seconds: 1 });
  await play.tap('vHappyFightFindEnemyDialog/buttonFindEnemy');
  await play.appears('vHappyFightFindEnemyDialog/buttonStartFight', 10);
  await play.tap('vHappyFightFindEnemyDialog/buttonStartFight');
  await play.appears('vHappyFightDialog/buttonStart', 20);
  await play.tap('vHappyFightDialog/buttonStart');
  await play.appears('vHappyFightRankOverDialog/buttonOk', 300);
  expect([hall().getRobotExp(), hall().getRestRankExpCount()]).toEqual([20, 4]);
  await play.tap('vHappyFightRankOverDialog/buttonOk');
  await play.live({ seconds: 2 });
  expect(play.dialogs().filter((name) => name.startsWith('vHappyFight'))).toEqual(['vHappyFightFindEnemyDialog']);
  expect(play.shows('vHappyFightFindEnemyDialog/buttonFindEnemy')).toBe(true);
}, 120_000);

it('a won floor counts once for each fight, and the next floor is shown', async () => {
  hall().addRobotExp(1e6);
  await play.open('vHappyFightTowerDialog');
  await play.live({ seconds: 1 });
  await play.tap('vHappyFightTowerDialog/buttonStart');
  await play.appears('vHappyFightDialog/buttonStart', 20);
  await play.tap('vHappyFightDialog/buttonStart');
  await play.appears('vHappyFightTowerOverDialog/buttonOk', 300);
  await play.tap('vHappyFightTowerOverDialog/buttonOk');
  await play.live({ seconds: 2 });
  expect(play.dialogs().filter((name) => name.startsWith('vHappyFight'))).toEqual(['vHappyFightTowerDialog']);
  expect([hall().getTowerPassCount(1), play.view('vHappyFightTowerDialog').curTowerId]).toEqual([1, 2]);
}, 120_000);

it('exchanges the robot for a video and shows the new one; rank and props stay', async () => {
  const before = hall().getHaveProps();
  hall().upgradeRankStar();
  await play.open('vHappyFightReceiveRobotDialog');
  await play.live({ seconds: 1 });
  // The first robot shown is the player's own.
  await play.tap('vHappyFightReceiveRobotDialog/buttonChangeRobot');
  expect([hall().getRobotId(), play.tips.at(-1)]).toEqual([1, '当前已经是你的伙伴！无需更换']);
  await play.tap('vHappyFightReceiveRobotDialog/buttonLeft');
  await play.live({ seconds: 1 });
  await play.tap('vHappyFightReceiveRobotDialog/buttonChangeRobot');
  await play.appears('vHappyFightRobotInfoDialog', 60);
  expect({ robotId: hall().getRobotId(), rankLevel: hall().getRankLevel(), haveProps: hall().getHaveProps() }).toEqual({
    robotId: 2,
    rankLevel: 2,
    haveProps: before,
  });
}, 60_000);
