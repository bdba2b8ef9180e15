import { expect, it, vi } from 'vitest';
import type { Point } from '@/engine/geometry';
import { newGame, type Play } from '@/headless';
import { E_JOB_ID, type JobId } from '@/zvframework/Const';
import { closePage, reopen } from '../../../test/closedPage';
import { answerCall } from '../../../test/readStory';
import type { TaskRecord } from '../tasks/taskRecord';
import { TRIGGER } from './rows';

/** Step in which the player saves for the first debt. */
const FARES = 1058;

/** Strikes a box this many times, without haste. */
async function hammer(play: Play, blows: number): Promise<void> {
  await play.open('vInertialClickDialog');
  for (let i = 0; i < blows && play.shows('vInertialClickDialog/buttonOpen'); i++) {
    await play.tap('vInertialClickDialog/buttonOpen');
    await play.step(0.4);
  }
}

it('a box opens after a few calm blows, and pays at once', async () => {
  const play = await newGame({ slot: 1, day: 3 });
  const got: unknown[][] = [];
  const { addItemAmount } = play.game.mgrBag;
  play.game.mgrBag.addItemAmount = (...item) => {
    got.push(item);
    return addItemAmount.apply(play.game.mgrBag, item);
  };
  await hammer(play, 8);
  await play.appears('vInertialRewardDialog');
  expect(got).toEqual([[expect.any(Number), expect.any(Number), '52320']]);
  await play.tap('vInertialRewardDialog/buttonSure');
  await play.step(1);
  expect([play.dialogs(), got.length]).toEqual([[], 1]);
});

it('the player may leave the box once the bar has run empty', async () => {
  const play = await newGame({ slot: 1, day: 3 });
  await hammer(play, 2);
  expect(play.shows('vInertialClickDialog/buttonClose')).toBe(false);
  await play.step(2);
  await play.tap('vInertialClickDialog/buttonClose');
  await play.step(1);
  expect(play.dialogs()).toEqual([]);
});

it('a box appears behind things that the player picks up, but not at once and not twice in a row', async () => {
  const play = await newGame();
  await play.scene('town');
  await play.step(1);
  const { mgrCop, mgrGarbage } = play.game;
  // Removes the chance, so that a box always comes unless the pause between two boxes forbids it.
  mgrCop.setRemoteValue('inerticial_click_ratio', '200');
  const pickUp = async (minutesLater: number, beside?: Point) => {
    play.machine.setDate(play.machine.now() + minutesLater * 60_000);
    const { x, y } = play.world.role!;
    mgrGarbage.addGarbage(x + 20, y, 101, 1);
    await play.step(1);
    await play.tap('buttonAction');
    await play.step(1.5);
    if (beside) await play.tap(beside);
    await play.step(2.5);
    const found = play.shows('vInertialClickDialog');
    await play.closeAll();
    return found;
  };
  expect({ atOnce: await pickUp(0), tenMinutesLater: await pickUp(11), rightAfterBox: await pickUp(1), afterRest: await pickUp(16) }).toEqual({
    atOnce: false,
    tenMinutesLater: true,
    rightAfterBox: false,
    afterRest: true,
  });
  // No box comes beside a reward that the player has just earned.
  const TWO_THINGS = 206_101_040;
  play.game.mgrPlot.unlockNewTaskId(TWO_THINGS);
  play.game.mgrTask.commitData('MSG_TAKE_GARBAGE', 1);
  expect([await pickUp(16), play.game.mgrPlot.isToClaim(TWO_THINGS)]).toEqual([false, true]);
  await play.live({ seconds: 10 });
  // No box comes either if the player has tapped somewhere else by then.
  expect([await pickUp(16, { x: 300, y: 150 }), await pickUp(16)]).toEqual([false, true]);
});

it('a find asks the player what to do with it, and does what they choose, once', async () => {
  const play = await newGame({ slot: 1, day: 3 });
  const { mgrBag, mgrSpecialEvent } = play.game;
  const before = mgrBag.getItemAmount(2);
  mgrSpecialEvent.showEvent(11);
  await play.settle();
  await play.tap('vPromptDialog/收下');
  expect([mgrBag.getItemAmount(2) - before, play.dialogs()]).toEqual([5, []]);
  mgrSpecialEvent.showEvent(11);
  await play.settle();
  await play.tap('vPromptDialog/追上去还');
  await play.settle();
  expect([mgrBag.getItemAmount(2) - before, play.texts().join()]).toEqual([5, expect.stringContaining('这一样已经办好了')]);
});

it('汤婶 offers her voucher once: not while the player has it, and not after the barber has learned from it', async () => {
  const play = await newGame({ slot: 1, day: 9, hour: 10 });
  const { mgrBag, mgrHaircut, mgrGameTimer } = play.game;
  const [VOUCHER, STYLE] = [9007, 9010];
  vi.spyOn(play.game.mgrGuide, 'isGuiding').mockReturnValue(false);
  // Removes the chance, so that the event comes whenever its other conditions hold.
  const { condition } = play.table('special_event_db')[113]!;
  play.changeRow('special_event_db', 113, { condition: condition.replace(/&&RANDOM.*/, ''), weight: 1e9 });
  play.gold = 100;
  const mayCome = async () => {
    mgrGameTimer.setDayAndTime(mgrGameTimer.getCurDayIndex() + 10, 36_000);
    await play.open('vGeneralShopDialog', { type: 6 });
    await play.tap('buttonPack');
    await play.settle();
    const came = play.texts().includes('我拿去教他');
    if (came) await play.tap('vPromptDialog/我拿去教他');
    play.closeAll();
    return came;
  };
  expect({ came: await mayCome(), cameAgain: await mayCome(), vouchers: mgrBag.getItemAmount(VOUCHER) }).toEqual({
    came: true,
    cameAgain: false,
    vouchers: 1,
  });
  mgrHaircut.tryOpenHairStyleBook(VOUCHER);
  expect([await mayCome(), mgrHaircut.doHaircut(STYLE)]).toEqual([false, true]);
});

it('only a player who has carried bricks finds the note in the gloves, and not again for ten days', async () => {
  const play = await newGame({ slot: 1, day: 9, hour: 10 });
  const { mgrJob } = play.game;
  // Removes the condition, so that the event doesn't depend on chance.
  play.changeRow('special_event_db', 121, { condition: '' });
  const finds = async (jobId: JobId) => {
    play.closeAll();
    mgrJob.finishedJob(jobId);
    await play.settle();
    return play.texts().join().includes('手套里有张纸条');
  };
  expect([await finds(E_JOB_ID.netManager), await finds(E_JOB_ID.moveBrick)]).toEqual([false, true]);
  expect(await finds(E_JOB_ID.moveBrick), 'the same note again on that day').toBe(false);
  play.game.mgrGameTimer.setDayAndTime(19, 36_000);
  expect(await finds(E_JOB_ID.moveBrick), 'when it is forgotten').toBe(true);
});

it('only what the player could pay for at a counter can bring a surprise', async () => {
  const play = await newGame({ slot: 1, day: 9, hour: 10 });
  const heard = vi.spyOn(play.game.mgrSpecialEvent, 'getType2SpecialEventConfig');
  const bought = () => heard.mock.calls.filter(([type]) => type === TRIGGER.bought).length;
  vi.spyOn(play.game.mgrGuide, 'isGuiding').mockReturnValue(false);
  await play.open('vGeneralShopDialog', { type: 1 });
  play.gold = 0;
  await play.tap('buttonBuy');
  const withoutMoney = bought();
  play.gold = 10;
  await play.tap('buttonBuy');
  await play.tap('buttonPack');
  expect([withoutMoney, bought()]).toEqual([0, 2]);
});

it.each([
  { gold: 2000, saved: 0, answer: '续一个月', left: 31, pays: 625 },
  { gold: 700, saved: 650, answer: '续一个月', left: 31, pays: 0 },
  { gold: 100, saved: 0, answer: '这就去凑', left: 1, pays: 0 },
  // The family is on its way, and will need a larger home.
  { gold: 2000, saved: 0, answer: '还是续，六百二十五', left: 31, pays: 625, slot: 1 },
  { gold: 100, saved: 0, answer: '到时候再说', left: 1, pays: 0, slot: 1 },
  // The player still has the room tonight.
  { gold: 100, saved: 0, answer: '明天去订张床', left: 1, pays: 0 },
  { gold: 100, saved: 0, answer: '明天去订张床', left: 1, pays: 0, slot: 1 },
  // Paying for the room would leave too little for tonight's debt.
  { gold: 1000, saved: 0, asks: '还是续，六百二十五', answer: '明天去订张床', left: 1, pays: 0, slot: 1 },
  { gold: 1050, saved: 1000, asks: '还是续，六百二十五', answer: '明天去订张床', left: 1, pays: 0, slot: 1 },
] as { gold: number; saved: number; asks?: string; answer: string; left: number; pays: number; slot?: 1 | 2 }[])(
  'the landlord calls on the last evening of a room: with $gold 元, $saved of them in the bank, $left nights are left after “$answer”',
  async ({ gold, saved, asks, answer, left, pays, slot = 2 }) => {
    const play = await newGame({ slot, day: 10, hour: 10, gold: 625 });
    if (slot === 1) play.game.mgrPlot.unlockNewTaskId(20_000_152);
    if (asks) play.game.mgrGameTimer.getData<TaskRecord>('mgrTask')!.mainTaskPoltId = FARES;
    const { mgrRentHouse, mgrBag, mgrBank, mgrGameTimer, mgrPlot, mgrTask } = play.game;
    vi.spyOn(mgrPlot, 'isSeriesTaskCanStart').mockReturnValue(false);
    // The player owes nothing else.
    for (const { baseTaskId } of asks ? [] : mgrTask.getDebts()) {
      mgrTask.unlockBaskTaskId(baseTaskId);
      mgrTask.finishBaseTask(baseTaskId);
    }
    mgrRentHouse.rentHose(1);
    mgrBag.addItemAmount(2, gold, '');
    if (saved) {
      mgrBank.openAccount();
      mgrBank.deposit(saved);
    }
    mgrGameTimer.setDayAndTime(39, 50_000);
    await play.live({ seconds: 4 });
    expect(play.dialogs()).toEqual([]);
    mgrGameTimer.setDayAndTime(39, 61_300);
    await play.appears('vMobileDialog', 20);
    expect(play.texts()).toContain('房东');
    await play.live({ seconds: 1 });
    await play.tap('vMobileDialog/nodeCall');
    await play.until('his question', () => play.texts().includes(answer), 20);
    if (asks) {
      await play.tap(`vChatDialog/${asks}`);
      expect(play.texts().join()).toContain('今晚要还900块，拿出');
      await play.tap('vPromptDialog/先留着');
    }
    await play.tap(`vChatDialog/${answer}`);
    await play.appears('vChatDialog/收起手机', 20);
    await play.tap('vChatDialog/收起手机');
    await play.until('the street', () => play.dialogs().length === 0, 20);
    expect([mgrRentHouse.getLeftRentDay(), mgrBag.getItemAmount(2)]).toEqual([left, gold - saved - pays]);
    await play.live({ seconds: 20 });
    expect([play.dialogs(), play.world.role!.isLed]).toEqual([[], false]);
  },
);

it("the landlord also calls a player who rents a room alone because the flood took the family's flat", async () => {
  const play = await newGame({ slot: 1, day: 96, hour: 8, gold: 5000 });
  const { mgrCataclysm, mgrGameTimer, mgrHouseBuy, mgrPlot, mgrRentHouse } = play.game;
  mgrPlot.isSeriesTaskCanStart = () => false;
  mgrHouseBuy.enterFirstPhase();
  mgrCataclysm._debugEnterStage(3);
  const day = mgrGameTimer.getCurDayIndex();
  mgrRentHouse.rentHose(1);
  mgrGameTimer.setDayAndTime(day + 29, 61_300);
  await play.closeAll();
  expect(mgrRentHouse.getLeftRentDay()).toBe(1);
  await play.until('the landlord', () => play.texts().includes('房东'), 30);
});

it('苗姐 calls a player in a low mood once, and sends them to the sugar blower', async () => {
  const play = await newGame({ slot: 1, day: 2, hour: 14, gold: 1000 });
  const { mgrPlayerState, mgrGameTimer, mgrPlot } = play.game;
  vi.spyOn(mgrPlot, 'isSeriesTaskCanStart').mockReturnValue(false);
  const SUGAR = 206_301_010;
  mgrPlayerState.setStateByType(1, 55);
  await play.appears('vMobileDialog', 20);
  await answerCall(play);
  expect(mgrPlot.isTaskExecuting(SUGAR)).toBe(true);
  mgrGameTimer.setDayAndTime(3, 50_400);
  await play.live({ seconds: 10 });
  expect(play.dialogs()).toEqual([]);
});

it('a call rings again if the page closes over it, but not once it was answered', async () => {
  let play = await newGame({ slot: 1, day: 2, hour: 14, gold: 1000 });
  const inPeace = () => vi.spyOn(play.game.mgrPlot, 'isSeriesTaskCanStart').mockReturnValue(false);
  const again = async () => {
    play = await reopen(closePage(play));
    inPeace();
  };
  inPeace();
  play.game.mgrPlayerState.setStateByType(1, 55);
  await play.appears('vMobileDialog', 20);
  await again();
  await play.appears('vMobileDialog', 20);
  await answerCall(play);
  await again();
  await play.live({ seconds: 20 });
  expect(play.dialogs()).toEqual([]);
});
