import { expect, it, vi } from 'vitest';
import { PAID_FOR, ITEM_REASON_DB_ID as REASON } from '@/cfgIds';
import { newGame } from '@/headless';

const GOLD = 2;
const SCOOTER = 206_004_220;

it('the purse tells from what the money of a week came, to the last 元, what to save for, and leads there', async () => {
  const play = await newGame({ slot: 2, day: 69, hour: 10 });
  const { mgrBag, mgrPlot, mgrHouseBuy, mgrGameTimer } = play.game;
  mgrPlot.isSeriesTaskCanStart = () => false;
  mgrBag.addItemAmount(GOLD, 310.6, REASON.guardPost);
  mgrBag.addItemAmount(GOLD, 95.7, PAID_FOR.waiter);
  mgrGameTimer.setDayAndTime(70, 10 * 3600);
  mgrHouseBuy.tryEnterNextDay();
  mgrBag.addItemAmount(GOLD, 80.6, REASON.patrol);
  mgrBag.addItemAmount(GOLD, 12.3, '');
  mgrBag.addItemAmount(GOLD, -42, REASON.purchase);
  mgrPlot.unlockNewTaskId(SCOOTER);
  await play.live({ seconds: 2 });
  play.closeAll();
  await play.tap('buttonPurse');
  const { labelEarned, labelSources, labelSums, labelWish1 } = play.view('vPurseDialog');
  const sums = labelSums.string.split('\n').map(Number);
  expect(labelSources.string.split('\n')).toEqual(['保安', '餐厅跑堂', '别的']);
  expect(sums.reduce((all, sum) => all + sum)).toBe(Number(labelEarned.string.split('\n').at(-1)));
  expect(labelWish1.string).toMatch(/^买辆电瓶车，1600块.*还差\d+块，再干约\d+(天|个钟头)\n比自行车还快/);
  expect(await play.faults()).toEqual([]);
  const [, second] = mgrPlot.getWishes();
  const leads = vi.spyOn(mgrPlot, 'leadToTask').mockImplementation(() => {});
  await play.tap('buttonWish2');
  expect([leads.mock.calls, play.dialogs()]).toEqual([[[second]], []]);
  // What has to be paid stands there with its day, the next first.
  play.gold = 700;
  play.game.mgrRentHouse.rentHose(1);
  const loan = { periodPrice: 2000, nextRepayDayIndex: 72, restRepaymentPeriods: 3, sellDayIndex: 0 };
  vi.spyOn(mgrHouseBuy, 'getLoanDue').mockReturnValue(loan as never);
  vi.spyOn(play.game.mgrTask, 'getDebts').mockReturnValue([{ baseTaskId: 1, amount: 600, day: 70, called: '还婶婶' }]);
  await play.tap('buttonPurse');
  const { labelDue, labelToPay, labelOwed } = play.view('vPurseDialog');
  expect([labelDue, labelToPay, labelOwed].map(({ string }) => string.split('\n'))).toEqual([
    ['今晚', '第72天晚上', '第100天'],
    ['还婶婶', '房贷，还剩3期', '下个月房租'],
    ['600', '2,000', '625'],
  ]);
  // Whoever has a better bed owes nothing for the room that stands empty.
  await play.closeAll();
  vi.spyOn(play.game.mgrNight, 'getHome').mockReturnValue('BuildingYongxingXiaoqu');
  await play.open('vPurseDialog');
  expect(play.view('vPurseDialog').labelToPay.string).not.toContain('房租');
});
