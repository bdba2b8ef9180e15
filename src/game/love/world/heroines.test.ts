import { beforeEach, expect, it, vi } from 'vitest';
import { newGame, type Play } from '@/headless';
import type { Actor } from '@/world/actors/Actor';
import { readStory } from '../../../../test/readStory';
import type { Heroine } from './Heroine';

const [QIYUE, TINGER, YUYAN] = [4, 11, 18];
const [GARLAND, LOLLIPOP] = [5010, 104001303];
let play: Play;
const on = (name: string): Heroine => play.world.allNpcs[name]![0] as unknown as Heroine;
const near = async ({ x, y }: { x: number; y: number }): Promise<void> => {
  play.world.transmitToPos(x - 50, y);
  await play.settle();
  await play.step(1);
};

beforeEach(async () => {
  play = await newGame({ slot: 1, day: 20, hour: 10, gold: 300 });
  // No other invitations.
  play.game.mgrPlot.isSeriesTaskCanStart = () => false;
  vi.spyOn(play.game.mgrPerform, 'isSeenToday').mockReturnValue(true);
  // The player has met all three.
  for (const npcId of [QIYUE, TINGER, YUYAN]) play.game.mgrLove._debugSetLoveStage(npcId, 3);
});

it('comes running with something to drink after bricks, once a day, and goes back to where she was', async () => {
  const { mgrMoveBrick, mgrLove } = play.game;
  const yuyan = on('NPCGuDaVuz');
  const home = { ...yuyan.position };
  vi.spyOn(mgrMoveBrick, 'canBrickDrink').mockReturnValue(true);
  for (const npcId of [QIYUE, TINGER]) vi.spyOn(mgrLove.getLoverInfo(npcId)!, 'bBreaking', 'get').mockReturnValue(true);
  // During work in the streets no talk begins.
  const atWork = vi.spyOn(play.game.mgrSecondHand, 'isInSecondHand').mockReturnValue(true);
  await play.live({ seconds: 12 });
  expect([yuyan.acting, play.dialogs()]).toEqual([null, []]);
  atWork.mockRestore();
  await play.until('she is there', () => play.dialogs().includes('vStoryDialog'), 30);
  const role = play.world.role!;
  expect(Math.hypot(role.x - yuyan.x, role.y - yuyan.y)).toBeLessThan(150);
  play.closeAll();
  await play.live({ seconds: 3 });
  expect([yuyan.acting === null, yuyan.position]).toEqual([true, home]);
  await play.live({ seconds: 20 });
  expect(play.dialogs()).toEqual([]);
});

it('tells what is on her mind when she is tapped, and greets by how far the two are', async () => {
  const { mgrLove } = play.game;
  mgrLove.tryUpdate();
  const tinger = on('NPCTingEr');
  await near(tinger);
  await play.tap('婷儿');
  await play.appears('vStoryDialog/婷儿');
  await play.step(2);
  expect(play.texts().some((text) => text.includes('昨天有半寸'))).toBe(true);
  play.closeAll();
  await play.live({ seconds: 1 });
  // 雨烟 tells the story of her task only when the talk offers nothing else.
  expect(on('NPCGuDaVuz').tells(true, 2)).toEqual({ storyId: mgrLove.getLoverProgressConfig(YUYAN)!.baseStoryId, bAlone: false });
  expect(on('NPCGuDaVuz').tells(true, 1)?.bAlone).toBe(true);
});

it('comes along to eat, says yes or no once, and never no to all', async () => {
  const { mgrLove, mgrBag } = play.game;
  const qiyue = on('NPCqiaoqiyue');
  // When she is angry, she wants noodles from a cart.
  mgrLove.getLoverInfo(QIYUE)!.mood = 1;
  mgrLove.startTreat(QIYUE);
  const places = mgrLove.probablyRestaurants.map(({ favority }) => favority);
  expect(places.length).toBeGreaterThan(2);
  const role = play.world.role!;
  const noodles = play.game.mgrGame.getPathPointData('NPCNoodles')!;
  play.world.transmitToPos(noodles.x - 60, noodles.y);
  await play.settle();
  await play.until('she has followed', () => Math.hypot(role.x - qiyue.x, role.y - qiyue.y) < 120, 60);
  // The large button means her before the cook, because she stands beside the player.
  await play.until('she can be asked', () => play.game.mgrHud.action?.says === '询问', 6);
  expect(mgrBag.getItemAmount(LOLLIPOP)).toBe(1);
  for (const place of mgrLove.probablyRestaurants) place.ratio = -1;
  for (const [i, favority] of places.entries()) {
    qiyue.enquireAboutTreatRestaurant({ interactiveName: favority } as Actor);
    expect(mgrLove.probablyRestaurants[i]).toMatchObject(i < places.length - 1 ? { bRejected: true } : { bReceived: true });
    await play.live({ seconds: 3 });
  }
  const door = mgrLove.isRestaurantCanTreat(places.at(-1)!, QIYUE)!;
  expect([mgrLove.isRestaurantCanTreat(places[0]!, QIYUE), mgrLove.isRestaurantCanTreat(places.at(-1)!, YUYAN)]).toEqual([undefined, undefined]);
  const favour = play.game.mgrPlot.getFavorite(QIYUE);
  play.game.GameProxy.playStory(door.storyId);
  await play.settle();
  const bill = () => play.texts().find((text) => text.startsWith('我请['));
  for (let turns = 0; !bill() && turns < 30; turns++) {
    await play.tap({ x: 512, y: 100 });
    await play.live({ seconds: 0.5 });
  }
  await play.tap(`vStoryDialog/${bill()!}`);
  await readStory(play);
  expect({ treating: mgrLove.isTreating(), paid: mgrBag.getItemAmount(2) < 300, favourRose: play.game.mgrPlot.getFavorite(QIYUE) > favour }).toEqual({
    treating: false,
    paid: true,
    favourRose: true,
  });
  await play.live({ minutes: 2 });
  expect(qiyue.x).toBeCloseTo(play.game.mgrGame.npcDatas[1]!.NPCqiaoqiyue![0]!.x, 0);
});

it('can be asked about each place nearby, one after the other', async () => {
  const { mgrLove, mgrGame, mgrHud } = play.game;
  const yuyan = on('NPCGuDaVuz');
  mgrLove.findMeeting = () => undefined;
  mgrLove.startTreat(YUYAN);
  for (const place of mgrLove.probablyRestaurants) place.ratio = -1;
  const { x, y } = mgrGame.getPathPointData('NPCNoodles')!;
  play.world.transmitToPos(x, y);
  const asked = vi.spyOn(yuyan, 'enquireAboutTreatRestaurant');
  for (let i = 0; i < 2; i++) {
    await play.until('she can be asked', () => mgrHud.action?.says === '询问', 60);
    mgrHud.action!.run();
    // Her words are gone by now, and what she meant can still be read.
    await play.step(2.1);
    expect(play.texts()).toContain('她摇头了，换一家再问问');
    await play.live({ seconds: 3 });
  }
  expect(asked.mock.calls.map(([{ interactiveName }]) => interactiveName)).toEqual(['NPCNoodles', 'BuildingNightMarket']);
});

it('has an answer to every place where two can eat, and goes home hungry before the night', async () => {
  const { mgrLove, mgrGameTimer } = play.game;
  await near(on('NPCGuDaVuz'));
  mgrLove.startTreat(YUYAN);
  const places = Object.values(play.table('fix_NPC_feedback_db')).filter(({ category }) => category.includes('LOVE_FOOD'));
  expect(places.map(({ npcTag }) => npcTag).sort()).toEqual(mgrLove.probablyRestaurants.map(({ favority }) => favority).sort());
  mgrGameTimer.setDayAndTime(20, 20.6 * 3600);
  await play.until('she has gone', () => !mgrLove.isTreating(), 20);
  expect(play.texts().some((text) => text.startsWith('太晚啦'))).toBe(true);
});

it('is not seen while she is away, and wears what she was given', async () => {
  const { mgrLove, mgrBag } = play.game;
  const yuyan = on('NPCGuDaVuz');
  await near(yuyan);
  mgrBag.addItemAmount(GARLAND, 1, '');
  mgrLove.sendNpcGift(YUYAN, GARLAND);
  await play.live({ seconds: 1 });
  const flowers = ['garland', 'sakura'].map((name) => yuyan.resNode!.find(name)?.active);
  expect(flowers).toEqual([true, false]);
  mgrLove.disappear(YUYAN);
  await play.live({ seconds: 1 });
  expect([yuyan.extraActive, play.texts().includes('雨烟')]).toEqual([false, false]);
});

it('a player who only taps helps her with the leaflets, from the first word to the last', async () => {
  play = await newGame({ slot: 1, day: 16, hour: 10, gold: 50 });
  const { mgrLove, mgrPlot, mgrPerform } = play.game;
  mgrPlot.isSeriesTaskCanStart = () => false;
  vi.spyOn(mgrPerform, 'isSeenToday').mockReturnValue(true);
  await play.until('the card', () => play.texts().includes('三十张传单'), 20);
  const speak = async (words?: string): Promise<void> => {
    await near(on('NPCGuDaVuz'));
    await play.tap('雨烟');
    await play.appears('vStoryDialog');
    if (words) {
      await play.until(words, () => play.texts().includes(words), 20);
      await play.tap(`vStoryDialog/${words}`);
    }
    await readStory(play);
    await play.live({ seconds: 2 });
  };
  await speak();
  expect(mgrLove.getLeftFlyerAmount()).toBe(30);
  for (let i = 0; i < 10; i++) mgrLove.countFlyer('finish');
  await speak('传单的事');
  expect({
    progress: mgrLove.getLoveProgress(YUYAN),
    cycleInfos: mgrLove.getCycleInfos(YUYAN).length,
    onPhone: play.game.mgrPhone.isHaveWeChat(YUYAN),
  }).toEqual({ progress: 2, cycleInfos: 1, onPhone: true });
});

it('is given a present out of the bag, and says what she thinks of it', async () => {
  const { mgrLove, mgrBag, mgrPlot } = play.game;
  const LAMP = 104002211;
  mgrBag.addItemAmount(LAMP, 1, '');
  await near(on('NPCGuDaVuz'));
  await play.tap('雨烟');
  await play.until('the choice', () => play.texts().includes('送你个东西'), 20);
  const favour = mgrPlot.getFavorite(YUYAN);
  await play.tap('vStoryDialog/送你个东西');
  await play.appears('vBagDialog');
  await play.settle();
  await play.tap('vBagDialog/赠送给她');
  await play.appears('vStoryDialog');
  await readStory(play);
  expect({ lamps: mgrBag.getItemAmount(LAMP), favourGained: mgrPlot.getFavorite(YUYAN) - favour, dialogs: play.dialogs() }).toEqual({
    lamps: 0,
    favourGained: mgrLove.getLoverInfo(YUYAN)!.giftScore,
    dialogs: [],
  });
});

it('a passer-by who has refused a leaflet says so again to a player who insists', () => {
  const owner = play.world.allNpcs.NPCHotel![0]! as Actor & { tryLeafletEnd(): void };
  const { mgrGame } = play.game;
  mgrGame.npcConfigs.set('NPCHotel', { ...mgrGame.getNpcFeedbackConfig('NPCHotel')!, receiveFlyerRatio: 0 });
  const said = vi.spyOn(owner, 'playBubble').mockImplementation(() => {});
  for (let i = 0; i < 3; i++) owner.tryLeafletEnd();
  expect(said.mock.calls.slice(1).map(([words]) => words)).toEqual(['我不是已经拒绝你了吗!', '我不是已经拒绝你了吗!']);
});
