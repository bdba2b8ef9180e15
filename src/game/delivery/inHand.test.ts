import { expect, it } from 'vitest';
import { GUIDE } from '@/cfgIds';
import { newGame, type Play } from '@/headless';
import { E_JOB_ID } from '@/zvframework/Const';
import { hasBrought, meal } from '../../../test/Rider';

const BOXED_LUNCH = 104001017;

/** Starts a game on duty, with noodles to deliver. */
async function carrying(slot: 1 | 2, hour: number): Promise<Play> {
  const play = await newGame({ slot, day: 9, hour, gold: 200 });
  const { mgrDelivery, mgrGuide, mgrJob } = play.game;
  mgrGuide.forceFinishGuide(GUIDE.rider);
  mgrJob.unlockJob(E_JOB_ID.delivery);
  play.closeAll();
  mgrDelivery.isOrderMutex = () => true;
  mgrDelivery.startTakingOrder();
  mgrDelivery.getAllOrders().push(meal({ orderState: 3, leftDuration: 60 }));
  return play;
}

interface Deed {
  slot?: 1 | 2;
  hour?: number;
  minutes: number;
  /** Does everything up to the tap that begins the activity. */
  begin(play: Play): Promise<void>;
  /** Whether the activity has begun. */
  isOn(play: Play): boolean;
}
const hungry = (play: Play) => {
  play.game.mgrBag.addItemAmount(BOXED_LUNCH, 1 - play.game.mgrBag.getItemAmount(BOXED_LUNCH), '');
  play.body.full = 20;
};
const hasEaten = (play: Play) => play.game.mgrBag.getItemAmount(BOXED_LUNCH) === 0;
const deeds: Record<string, Deed> = {
  'his own lunch out of the bag': {
    minutes: 30,
    async begin(play) {
      hungry(play);
      await play.open('vBagDialog', { itemId: BOXED_LUNCH });
      await play.tap('vBagDialog/吃掉');
    },
    isOn: hasEaten,
  },
  'his lunch out of the pocket': {
    minutes: 30,
    async begin(play) {
      hungry(play);
      play.game.mgrQuickPocket.putInQuickPocket({ itemId: BOXED_LUNCH, amount: 1 });
      await play.step(0.5);
      if (!play.shows('vQuickPocketItem/buttonUse')) await play.tap('vQuickPocketItem/buttonCell');
      await play.tap('vQuickPocketItem/buttonUse');
    },
    isOn: hasEaten,
  },
  'half of it for her brother': {
    slot: 2,
    minutes: 10,
    async begin(play) {
      hungry(play);
      play.game.mgrBrother.setBrotherState('follow');
      await play.open('vBagDialog', { itemId: BOXED_LUNCH });
      await play.tap('vBagDialog/和小满分');
    },
    isOn: hasEaten,
  },
  'supper at home': {
    hour: 18.5,
    minutes: 30,
    async begin(play) {
      await play.open('vOwnRoomDialog');
      await play.until('the room', () => play.shows('开饭'), 20);
      await play.tap('开饭');
      await play.appears('vStoryDialog/buttonOption1', 10);
      await play.tap('vStoryDialog/buttonOption1');
    },
    isOn: (play) => play.game.mgrAtHome.hasSupped(),
  },
  'a game of chess': {
    minutes: 40,
    async begin(play) {
      const { x, y } = play.game.mgrGame.getNpcPos('NPCChessTable', 1);
      play.world.transmitToPos(x, y - 60);
      await play.step(1);
      await play.tap(play.world.camera.toScreen({ x, y: y + 20 }));
      await play.appears('vStoryDialog', 10);
      await play.tap('下棋(5块)');
      await play.step(3);
    },
    isOn: (play) => play.dialogs().includes('vChineseChessDialog'),
  },
  'the notes of a lesson': {
    minutes: 30,
    async begin(play) {
      play.game.mgrLearn.canLookMaterial = () => true;
      await play.open('vLearnDialog');
      await play.tap('vLearnItem/buttonMaterial');
      await play.step(0.5);
    },
    isOn: (play) => play.dialogs().includes('vLearnMaterialDialog'),
  },
};

it.each(Object.entries(deeds))(
  'a rider with a meal in hand is asked before %s, unless the meal can wait',
  async (_, { slot = 1, hour = 10, minutes, begin, isOn }) => {
    const play = await carrying(slot, hour);
    const [order] = play.game.mgrDelivery.getAllOrders();
    // The customer would still wait now, but not until after the activity.
    order!.leftDuration = minutes / 2 - play.table('delivery_db')[order!.orderId]!.maxTimeoutMins;
    const before = play.gold;
    await begin(play);
    expect(play.texts().join()).toContain(`等不了${minutes}分钟，一单赔50块`);
    await play.tap('vPromptDialog/先干活');
    expect([isOn(play), play.gold]).toEqual([false, before]);
    play.closeAll();
    order!.leftDuration = 300;
    await begin(play);
    expect([isOn(play), play.shows('vPromptDialog')]).toEqual([true, false]);
  },
);

it.each([
  ['would cost him money', 0, { leftDuration: 13.5 }, 23, '等不了23分钟，一单赔10块'],
  ['would cost a part of his pay', 0, { leftDuration: 19 }, 23, '等不了23分钟，一单少5块'],
  ['would only get cold', 0, { leftDuration: 28, coolsAt: 9 }, 23, ''],
  ['would end a long row of hot ones', 13, { leftDuration: 28, coolsAt: 9 }, 23, '等不了23分钟，少赏29块'],
  ['would still be hot', 13, { leftDuration: 28, coolsAt: 1 }, 23, ''],
  ['gets cold anyway', 13, { leftDuration: 28, coolsAt: 26 }, 23, ''],
  ['comes as late anyway', 0, { leftDuration: -4 }, 0.5, ''],
])('before an activity a rider is asked only about a meal that loses more than a tip: one that %s', async (_, brought, how, minutes, asks) => {
  const play = await carrying(1, 10);
  const { mgrDelivery } = play.game;
  hasBrought(play, brought);
  Object.assign(mgrDelivery.getAllOrders()[0]!, how);
  mgrDelivery.getWayOf = () => ({ toStop: 3, toDoor: 9 });
  expect(mgrDelivery.tellMissed(minutes)).toBe(asks && `手里的热汤面${asks}。`);
});

it('for a meal that is delivered second, the way to the first customer counts as well', async () => {
  const { game } = await carrying(1, 10);
  const { mgrDelivery } = game;
  const [first] = mgrDelivery.getAllOrders();
  const second = meal({ orderId: 103, orderState: 3, serialNumber: 2 });
  const asks = (...left: [number, number?]) => {
    const orders = [first!, second].slice(0, left.length);
    for (const [i, order] of orders.entries()) order.leftDuration = left[i]!;
    mgrDelivery.getAllOrders().splice(0, 2, ...orders);
    return mgrDelivery.tellMissed(10);
  };
  const { toStop } = mgrDelivery.getWayOf(first!);
  const left = 10 + toStop + 1;
  expect([asks(left), asks(left, left)]).toEqual(['', expect.stringContaining('等不了10分钟')]);
});

it("a rider on duty can't be hired as a chess partner", async () => {
  const play = await carrying(1, 10);
  const { mgrChessCommunicationPart: chess, mgrDelivery } = play.game;
  const ask = () => chess.verbs['chess.takeJob'].test!({ verb: 'chess.takeJob' }, { npcTag: '' });
  const onDuty = ask();
  mgrDelivery.endTakingOrder();
  expect([onDuty, ask()]).toEqual(['你正在送外卖!', null]);
});
