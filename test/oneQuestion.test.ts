import { expect, it } from 'vitest';
import { newGame, type Play } from '@/headless';
import { meal } from './Rider';

const BATH = 14;
const TINGER = 11;
const NOODLES = '手里的热汤面等不了60分钟，一单赔50块。';
const DINNER = '婷儿还饿着呢，等你忙完就太晚了。';
const BED = '今晚还没有床，等忙完，怕赶不上宾馆关门。';

type Risk = 'work' | 'friend' | 'bed';
/** Opens the counter of the bath at eight in the evening and taps to buy a bath, when the player would lose all `risks` over it. */
async function beforeBath(risks: readonly Risk[]): Promise<Play> {
  const play = await newGame({ slot: 1, day: 20, hour: 19, gold: 300 });
  const { mgrDelivery, mgrGameTimer, mgrHotel, mgrLove, mgrPlot } = play.game;
  mgrPlot.isSeriesTaskCanStart = () => false;
  mgrLove.findMeeting = () => undefined;
  play.closeAll();
  await play.standBeside('BuildingBath');
  if (!risks.includes('bed')) mgrHotel.setTodaySelectType(1);
  if (risks.includes('friend')) mgrLove.startTreat(TINGER);
  if (risks.includes('work')) {
    mgrDelivery.isOrderMutex = () => true;
    mgrDelivery.startTakingOrder();
    mgrDelivery.getAllOrders().push(meal({ orderState: 3, leftDuration: 5 - play.table('delivery_db')[101]!.maxTimeoutMins }));
  }
  mgrGameTimer.setDayAndTime(20, 19.9 * 3600);
  await play.open('vGeneralShopDialog', { type: BATH });
  await play.tap('buttonBuy');
  return play;
}

it.each<[risks: Risk[], title: string, says: string[], keep: string, lose: string]>([
  [['work'], '手里还有活', [NOODLES], '先干活', '不管了'],
  [['friend'], '先忙这个？', [DINNER, '婷儿想去'], '一起吃', '先忙'],
  [['bed'], '今晚还没有床', ['等忙完，怕赶不上宾馆关门，只剩长椅。', '好再来宾馆还有空床'], '去宾馆', '先忙这个'],
  [['bed', 'friend'], '先想想', [BED, DINNER], '去宾馆', '不管了'],
  [['work', 'bed'], '先想想', [NOODLES, BED], '先干活', '不管了'],
  [['work', 'bed', 'friend'], '先想想', [NOODLES, BED, DINNER], '先干活', '不管了'],
])('a player who would lose %j by taking a bath is asked once about all of it', async (risks, title, says, keep, lose) => {
  const play = await beforeBath(risks);
  const { labelTitle, labelContent, labelBtn1, labelBtn2 } = play.view('vPromptDialog');
  expect([labelTitle, labelBtn1, labelBtn2].map(({ string }) => string)).toEqual([title, keep, lose]);
  expect(labelContent.string.split('\n')).toEqual(says.map((line) => expect.stringContaining(line)));
  const before = play.gold;
  const { price } = Object.values(play.table('npc_shop_db')).find(({ type }) => type === BATH)!;
  const fine = risks.includes('work') ? 50 : 0;
  await play.tap(`vPromptDialog/${lose}`);
  expect([play.shows('vPromptDialog'), before - play.gold]).toEqual([false, price + fine]);
  expect(play.game.mgrGameTimer.getHour()).toBeCloseTo(20.9, 1);
});

it.each<[Risk[], string]>([
  [['friend'], '一起吃'],
  [['bed', 'friend'], '去宾馆'],
])('the other answer takes no money and leads to the most urgent of %j', async (risks, keep) => {
  const play = await beforeBath(risks);
  const { mgrGame, mgrLove } = play.game;
  await play.tap(`vPromptDialog/${keep}`);
  await play.step(0.2);
  const goal = keep === '一起吃' ? mgrLove.wayToMeal() : mgrGame.getWayTo('BuildingHotel');
  expect([play.gold, play.dialogs(), play.world.role!.target]).toEqual([300, [], goal]);
});

it('the question also names a friend whose dinner the player could no longer pay', async () => {
  const play = await beforeBath(['friend']);
  play.closeAll();
  play.game.mgrGameTimer.setDayAndTime(20, 18 * 3600);
  const { price } = Object.values(play.table('npc_shop_db')).find(({ type }) => type === BATH)!;
  Object.assign(play, { gold: price + 1 });
  await play.open('vGeneralShopDialog', { type: BATH });
  await play.tap('buttonBuy');
  expect(play.texts().join()).toContain(`婷儿还饿着呢，拿出${price}块就请不起了。`);
});

it('a bath that is refused anyway, for the day or the price, brings no question', async () => {
  const play = await beforeBath(['friend', 'bed']);
  const bath = Object.values(play.table('npc_shop_db')).find(({ type }) => type === BATH)!;
  const asks = async () => {
    play.closeAll();
    await play.open('vGeneralShopDialog', { type: BATH });
    await play.tap('buttonBuy');
    return play.shows('vPromptDialog');
  };
  const before = await asks();
  play.game.mgrOptions.use({ id: bath.id, once: 'day' });
  const had = [await asks(), play.tips.at(-1)];
  play.game.mgrOptions.isUsed = () => false;
  Object.assign(play, { gold: bath.price - 1 });
  expect([before, had, await asks()]).toEqual([true, [false, bath.enough], false]);
});

/**
 * Purchases that are refused for another reason than money. The player could pay for them, but not also for tonight's bed. `ask`: opens the shop and
 * returns the price and the button.
 */
const refused: Record<string, { tip: string; ask(play: Play): Promise<{ price: number; button: string }> }> = {
  'the colour that his hair has': {
    tip: '当前已经是这个发色了!',
    async ask(play) {
      const { mgrHaircut, mgrBag } = play.game;
      const dyeId = mgrHaircut.getCurHairDyeId();
      mgrBag.addItemAmount(dyeId, 1, '', true);
      await play.open('vHairDyeDialog');
      await play.tap('vHairDyeDialog/x1');
      return { price: play.table('hair_dye_db')[dyeId]!.cost, button: 'buttonDyeHair' };
    },
  },
  'a ring without its pearls': {
    tip: '加工所需材料不足!',
    async ask(play) {
      await play.open('vMusselComposeDialog');
      const row = Object.values(play.table('pearl_compose_item_db')).find(({ composePrice }) => composePrice > 0);
      await play.tap(`vMusselComposeDialog/${play.table('item_template_db')[row!.id]!.name}`);
      return { price: row!.composePrice, button: 'buttonCompose' };
    },
  },
  'one raw stone too many': {
    tip: '原石太多了，先去切几块吧!',
    async ask(play) {
      const { mgrGambleStones } = play.game;
      await play.open('vBuyStoneInShopDialog');
      for (const { stoneInfor } of Object.values(mgrGambleStones.dailySellStonesInfor)) stoneInfor!.price = 60;
      for (let i = 0; i < 20; i++) mgrGambleStones.addStone(mgrGambleStones.getDailySellStoneInfor(0).stoneInfor);
      await play.tap('vBuyStoneInShopItem');
      return { price: 60, button: 'buttonBuy' };
    },
  },
  'a red packet without a greeting': {
    tip: '请选择祝福语哦!',
    async ask(play) {
      play.game.mgrNewYear2024.setTempInteractivePlayerRank(3);
      await play.open('v2024YearGiveRedPacketDialog');
      play.view('v2024YearGiveRedPacketDialog').pickerMoney.value = 50;
      return { price: 50, button: 'buttonOk' };
    },
  },
};
it.each(Object.keys(refused))("%s is refused without a question about tonight's bed", async (what) => {
  const { tip, ask } = refused[what]!;
  const play = await newGame({ slot: 1, day: 12, hour: 18 });
  play.game.mgrPlot.isSeriesTaskCanStart = () => false;
  play.closeAll();
  const { price, button } = await ask(play);
  play.game.mgrGameTimer.setDayAndTime(12, 18 * 3600);
  Object.assign(play, { gold: price + 17 });
  expect(play.game.mgrHotel.tellRisk(price)).toContain('床钱还差');
  await play.tap(button);
  expect([play.shows('vPromptDialog'), play.tips.at(-1), play.gold]).toEqual([false, tip, price + 17]);
});

it("a player who can't pay for a massage is told so, and isn't warned about the bed", async () => {
  const play = await newGame({ slot: 1, day: 12, hour: 20, gold: 30 });
  play.game.mgrPlot.isSeriesTaskCanStart = () => false;
  play.closeAll();
  await play.standBeside('BuildingHotel');
  await play.open('vMassageTherapistSelectDialog');
  const asks = async (gold: number) => {
    Object.assign(play, { gold });
    play.game.mgrGameTimer.setDayAndTime(12, 20.3 * 3600);
    await play.tap('buttonTherapist1');
    return play.texts().includes('今晚还没有床');
  };
  expect([await asks(30), play.tips.at(-1), await asks(90)]).toEqual([false, '金钱不足!', true]);
});

it.each([
  { what: 'a massage', view: 'vMassageDialog', choose: 'vMassageTherapistSelectDialog/buttonTherapist1', lose: '先忙这个', gold: 90, left: 30 },
  { what: 'alms', view: 'vInvestAlmsDialog', choose: 'vInvestAlmsDialog/buttonSure', lose: '不管了', gold: 18, left: 17 },
] as const)(
  'a player who has chosen $what in spite of the missing bed is not asked the same question again',
  async ({ view, choose, lose, gold, left }) => {
    const play = await newGame({ slot: 1, day: 12, hour: 20, gold });
    play.game.mgrPlot.isSeriesTaskCanStart = () => false;
    play.closeAll();
    await play.standBeside('BuildingHotel');
    await play.open(view);
    await play.appears(choose);
    play.game.mgrGameTimer.setDayAndTime(12, 20.3 * 3600);
    await play.tap(choose);
    await play.tap(`vPromptDialog/${lose}`);
    expect([play.shows('vPromptDialog'), play.gold]).toEqual([false, left]);
  },
);

it('the clock stops during the question, even over an app in which it runs', async () => {
  const play = await newGame({ slot: 1, day: 12, hour: 18 });
  play.game.mgrPlot.isSeriesTaskCanStart = () => false;
  play.closeAll();
  await play.open('vTaobaoDialog');
  await play.step(1.2);
  for (const goods of play.game.mgrStall.getNormalGoods()) Object.assign(goods, { price: 40, discount: 1 });
  play.game.mgrGameTimer.setDayAndTime(12, 18 * 3600);
  const minutesIn = async (seconds: number) => {
    const before = play.game.mgrGameTimer.getHour();
    await play.live({ seconds });
    return 60 * (play.game.mgrGameTimer.getHour() - before);
  };
  const running = await minutesIn(5);
  Object.assign(play, { gold: 41 });
  await play.tap('vTaobaoNormalItem/buttonBuy');
  expect(play.texts().join()).toContain('床钱还差');
  expect([running > 0, await minutesIn(60)]).toEqual([true, 0]);
});
