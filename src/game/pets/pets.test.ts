/*
 * Plays the life of the player's own pets in a headless game, from adoption and feeding to levels,
 * gene fusion, skills and coats. A new game on day 30 with 1000 gold comes before each test, so no
 * test builds on another. Pets mostly arrive by a direct call to the pet manager; the test then
 * taps dialogs or signs and compares the manager, the bag, the tips or the gold. Where the world
 * has to act by itself, the test first lets it run or sets the clock.
 */
import { beforeEach, expect, it } from 'vitest';
import { BONE } from '#content/goods/pets';
import { newGame, type Play } from '@/headless';
import { PET_ID, type PetId } from './rows';
import type { FollowPet } from './world/FollowPet';

const [DRIED_FISH, FACTOR_PRICE] = [4001, 200];
const SECOND_HEART = 225_004_030;
let play: Play;
const pets = () => play.game.mgrNewPet;
const actor = (name: string) => [...play.world.actorsMap.values()].find((one) => one.name === name) as FollowPet;
const has = (itemId: number) => play.game.mgrBag.getItemAmount(itemId);
/** The same as a tap on the sign over the animal. */
async function touch(name: string, says: string): Promise<void> {
  const action = () => play.game.mgrHud.actionOf(actor(name));
  // The wait is for the wording, not just for a sign, and the action is read anew each time
  // because it can change while the world runs.
  await play.until(says, () => action()?.says === says, 30);
  action()!.run();
  await play.live({ seconds: 0.5 });
}

beforeEach(async () => {
  play = await newGame({ slot: 1, day: 30, hour: 8, gold: 1000 });
  // Several tests compare the whole list of open dialogs, which a story that starts by itself
  // would upset.
  Object.assign(play.game.mgrPlot, { isSeriesTaskCanStart: () => false });
  play.closeAll();
});

it('a cat is adopted for five fish, follows the player, is fed anywhere, and brings a box a day', async () => {
  play.game.mgrBag.addItemAmount(DRIED_FISH, 6, '');
  play.game.GameProxy.useOption({ id: 1, name: '', effects: [{ do: 'act', verb: 'pet.adopt', petId: PET_ID.CAT, price: [DRIED_FISH, 5] }] });
  await play.appears('vPetFosterDialog');
  play.closeAll();
  // Six fish less the price of five leave one, and the first pet follows without being told to.
  expect([has(DRIED_FISH), pets().getFollowPetId()]).toEqual([1, PET_ID.CAT]);
  play.game.mgrPlot.unlockNewTaskId(SECOND_HEART);
  play.game.mgrPlot.leadToTask(SECOND_HEART);
  expect(play.dialogs()).toEqual(['vBagDialog']);
  play.closeAll();
  await touch('petCatBox', '打开');
  expect([pets().isShowCatBox(), pets().getCatBoxItem()]).toEqual([false, false]);
  // The box belongs to a day: once opened it is gone until the date changes, here to day 31 at
  // 09:00.
  play.game.mgrGameTimer.setDayAndTime(31, 9 * 3600);
  await play.until('the next box', () => pets().isShowCatBox(), 30);
});

it('a second pet is shown when the player adopts it, and can follow at once', async () => {
  // The cat already follows, so the bird doesn't take its place until the button is tapped.
  pets().getPet(PET_ID.CAT);
  play.game.mgrBag.addItemAmount(DRIED_FISH, 5, '');
  play.game.GameProxy.useOption({ id: 1, name: '', effects: [{ do: 'act', verb: 'pet.adopt', petId: PET_ID.BIRD, price: [DRIED_FISH, 5] }] });
  await play.appears('vPetFosterDialog');
  await play.tap('vPetFosterDialog/跟 随');
  expect(pets().getFollowPetId()).toBe(PET_ID.BIRD);
});

it("a tap on the upper edge of the bone over a hungry dog feeds the dog, and doesn't open the shop behind", async () => {
  pets().getPet(PET_ID.DOG2);
  play.game.mgrBag.addItemAmount(BONE, 1, '');
  const { x, y } = play.game.mgrGame.getWayTo('BuildingFurnitureShop')!;
  // The player stands at the shop, so a tap that misses the sign would reach the building.
  play.world.transmitToPos(x, y - 20);
  const sign = () => play.world.overlay.children.find(({ name }) => name === `title ${actor('petDog2').interactiveName}`)?.children.at(-1);
  await play.until('the bone', () => sign() !== undefined, 30);
  await play.live({ seconds: 1 });
  const { x: left, y: foot, width, height } = sign()!.worldBounds;
  // The y axis points up, so foot + height is the upper edge and the tap lands 4 units inside it.
  await play.tap({ x: left + width / 2, y: foot + height - 4 });
  await play.live({ seconds: 1 });
  expect(play.dialogs()).toEqual(['vBagDialog']);
});

it('a calf lies down for a coin every third day, and the coin is paid once', async () => {
  pets().getPet(PET_ID.CATTLE);
  // The first coin was due long ago.
  expect({ due: pets().isCanGenerateCoin(), paid: pets().onClikCattleCoin(), dueAgain: pets().isCanGenerateCoin() }).toEqual({
    due: true,
    paid: true,
    dueAgain: false,
  });
  const { mgrGameTimer } = play.game;
  const day = mgrGameTimer.getCurDayIndex();
  // Two days after the payment is too early even at 16:00 (57,600 seconds); the third day is
  // enough.
  mgrGameTimer.setDayAndTime(day + 2, 16 * 3600);
  expect(pets().isCanGenerateCoin()).toBe(false);
  mgrGameTimer.setDayAndTime(day + 3, 16 * 3600);
  play.closeAll();
  await play.live({ seconds: 1 });
  const before = play.gold;
  await touch('petCattle', '收工钱');
  expect(play.gold).toBeGreaterThanOrEqual(before + 20);
  // The tap has already collected the coin, so a direct call must pay nothing more.
  expect([pets().onClikCattleCoin(), pets().isCanGenerateCoin()]).toEqual([false, false]);
});

// A level needs both affection and materials. The first two rows each lack one of them, so each
// refusal has a single cause; the third row has both.
it.each([
  { says: '好感度未满!', exp: 0, items: true, level: 1 },
  { says: '材料不足!', exp: 40, items: false, level: 1 },
  { says: '突破成功!', exp: 40, items: true, level: 2 },
])('raising a pet to the next level: $says', async ({ says, exp, items, level }) => {
  pets().getPet(PET_ID.DOG2);
  pets().addPetExp(PET_ID.DOG2, exp);
  const { upgradeNeedItems } = pets().getPetLevelConfig(PET_ID.DOG2, 1)!;
  if (items) for (const [itemId, amount] of upgradeNeedItems) play.game.mgrBag.addItemAmount(itemId, amount, '');
  await play.open('vPetUpgradeDialog', {});
  await play.tap('vPetUpgradeDialog/buttonUpgrade');
  expect([play.tips.includes(says), pets().getPetInfo(PET_ID.DOG2).level]).toEqual([true, level]);
});

it('the player is told when the affection of a pet is full, so that no more food is wasted', () => {
  const { needExp } = pets().getPetLevelConfig(PET_ID.DOG2, 1)!;
  pets().getPet(PET_ID.DOG2);
  // With 7 points missing, the first bone must not fill the affection and the second must, so a
  // bone has to give at least 3.5 and less than 7.
  pets().addPetExp(PET_ID.DOG2, needExp - 7);
  const told = () => play.tips.filter((tip) => tip.includes('小叶')).length;
  // Each entry counts the notices so far, so [0, 1] means that the only one came with the second
  // meal.
  const meals = [1, 2].map(() => {
    pets().feedPet(PET_ID.DOG2, BONE);
    return told();
  });
  expect(meals).toEqual([0, 1]);
});

it('a gene fusion costs factors and money even if it fails, and nothing if there are too few factors', async () => {
  const FACTOR = 125_000_001;
  pets().getPet(PET_ID.BIRD);
  await play.open('vPetGeneFusionDialog', {});
  // The bag holds no factors yet. The refusal has to come before any payment, which is why the
  // gold must still be 1000.
  await play.tap('vPetGeneFusionDialog/buttonMax');
  await play.tap('vPetGeneFusionDialog/buttonGeneFusion');
  expect([play.tips.at(-1), play.gold]).toEqual(['遗传因子不足哦！先去获取吧！', 1000]);
  play.game.mgrBag.addItemAmount(FACTOR, 5, '');
  await play.tap('vPetGeneFusionDialog/buttonGeneFusion');
  // The player has a debt to pay soon, so the game asks first.
  await play.tap('vPromptDialog/不管了');
  await play.appears('vPetGeneFusionResultDialog');
  // All five factors are spent and 1000 - 200 leaves 800. Success isn't checked, because it
  // depends on chance.
  expect([has(FACTOR), play.gold]).toEqual([0, 1000 - FACTOR_PRICE]);
});

it('the skill of a pet helps only while that pet follows the player', async () => {
  const helps = (petId: PetId) =>
    play.game.mgrBuff.isHaveBuffId(
      pets().getPetLevelConfig(petId, 1)
        ? pets().petSkillConfig[1]!.find(({ id }) => id === pets().getPetLevelConfig(petId, 1)!.skillId)!.skillValue!
        : 0,
    );
  // Order matters: the bird comes first and becomes the follower, while the lion is merely owned.
  for (const petId of [PET_ID.BIRD, PET_ID.LION] as const) pets().getPet(petId);
  await play.live({ seconds: 1.5 });
  expect([helps(PET_ID.BIRD), helps(PET_ID.LION)]).toEqual([true, false]);
  pets().setFollowPetId(PET_ID.LION);
  await play.live({ seconds: 1.5 });
  expect([helps(PET_ID.BIRD), helps(PET_ID.LION)]).toEqual([false, true]);
});

it('a pet wears its coat again outside the building district, where all pets wear helmets', async () => {
  const { mgrBag, mgrNewPet } = play.game;
  const { CAT } = PET_ID;
  const coats = Object.values(play.table('pet_skin_db')).filter(({ petId }) => petId === CAT);
  const coat = coats.at(-1)!;
  // A coat is also an item with the same id, so the player has to own that item.
  mgrBag.addItemAmount(coat.id, 1, '', true);
  mgrNewPet.getPet(CAT);
  mgrNewPet.setPetSkin(coat);
  const worn = [mgrNewPet.getPetSkin(CAT)];
  mgrNewPet.tryNewMapShapeshift(CAT);
  worn.push(mgrNewPet.getPetSkin(CAT));
  // This brings back the chosen coat, so the helmet must not overwrite the stored choice.
  mgrNewPet.checkPetSkinState();
  worn.push(mgrNewPet.getPetSkin(CAT));
  expect(worn).toEqual([coat.skinName, 'normal+helmet', coat.skinName]);
});

it('a pet can wear a helmet everywhere if the player owns one, until it is given a coat', async () => {
  const { mgrBag, mgrNewPet } = play.game;
  const { CAT } = PET_ID;
  mgrNewPet.getPet(CAT);
  await play.open('vPetFosterDialog', { petId: CAT });
  const putOn = async () => {
    await play.step(1);
    const cells = play.inReach().filter(({ name }) => name.endsWith('buttonSkin'));
    await play.tap(cells.at(-1)!.at);
    // The check would take off a helmet worn only for the district, so it runs after each tap to
    // prove that an owned one stays on.
    mgrNewPet.checkPetSkinState();
    return mgrNewPet.getPetSkin(CAT);
  };
  expect([await putOn(), play.tips.at(-1)]).toEqual(['normal', '当前缺少变身道具，请参与主线任务获取']);
  mgrBag.addItemAmount(125_000_201, 1, '', true);
  expect(await putOn()).toBe('normal+helmet');
  mgrNewPet.setPetSkin(play.table('pet_skin_db')[play.table('pet_db')[CAT]!.skinId]!);
  expect(mgrNewPet.getPetSkin(CAT)).toBe('normal');
});
