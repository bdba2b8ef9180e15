/*
 * Plays the stray dog and the stray cat from the first meal to what they give in return. The tests
 * move the player next to an animal, wait for the sign over it, run its action and feed it from
 * the bag dialog. Since a stray dog eats once a day and the cat's box comes the day after a meal,
 * the clock is set forward between steps. Other tests call the feeding methods directly, to check
 * how tasks count a meal and when the dog's bowl goes away.
 */
import { beforeEach, expect, it } from 'vitest';
import { newGame, type Play } from '@/headless';
import { PET_ID } from './rows';
import type { Cat } from './world/Cat';
import type { Dog } from './world/Dog';

const [BONE, CARP] = [125_000_011, 126_002_002];
let play: Play;
const actor = <T>(name: string): T => [...play.world.actorsMap.values()].find((one) => one.name === name) as T;
const has = (itemId: number) => play.game.mgrBag.getItemAmount(itemId);
const morning = (day: number) => play.game.mgrGameTimer.setDayAndTime(day, 9 * 3600);

/** The same as a tap on the sign over the animal. */
async function touch(who: Cat | Dog): Promise<void> {
  const action = () => play.game.mgrHud.actionOf(who);
  await play.until('a sign over its head', () => action() !== undefined, 20);
  action()!.run();
}

beforeEach(async () => {
  play = await newGame({ slot: 1, day: 30, hour: 9 });
});

/** How often feeding an animal counts for tasks about the dog, the cat, any stray, and an animal of the player's own. */
it.each([
  { who: 'the dog in the street', feed: () => play.game.mgrPet.feedDog(BONE), counts: [1, 0, 1, 0] },
  { who: 'the dog at home', feed: () => play.game.mgrPet.feedDog(BONE), bOwn: true, counts: [1, 0, 1, 1] },
  { who: 'the cat at the river', feed: () => play.game.mgrPet.feedCat(CARP), counts: [0, 1, 1, 0] },
  { who: 'a bird at home', feed: () => play.game.mgrNewPet.feedPet(PET_ID.BIRD, 0), counts: [0, 0, 0, 1] },
])('feeding $who counts once for each task that asks for it', ({ feed, bOwn = false, counts }) => {
  const { mgrPet, mgrTask } = play.game;
  // The dog joins at the fifth meal. feedDog itself doesn't look at the day, so the meals can
  // follow each other at once, and they come before the reset below so that they don't count.
  if (bOwn) while (!mgrPet.isAdoptDog()) mgrPet.feedDog(BONE);
  const rows = Object.values(play.table('base_task_db')).filter(({ exeMsg }) => exeMsg.startsWith('MSG_FEED_'));
  for (const { id } of rows) {
    mgrTask.resetBaseTaskId(id);
    mgrTask.unlockBaskTaskId(id);
  }
  feed();
  // Each key is a message and its parameter: 1 is the dog, 2 the cat, and * any animal. A dog that
  // has joined sends both messages, hence the counts [1, 0, 1, 1].
  const counted = ['MSG_FEED_STRAY 1', 'MSG_FEED_STRAY 2', 'MSG_FEED_STRAY *', 'MSG_FEED_PET *'].map((asked) =>
    rows.filter(({ exeMsg, param }) => `${exeMsg} ${param}` === asked).map(({ id }) => mgrTask.getBaseTaskProgress(id)[0]),
  );
  // A feeding task with some other parameter would fall into no group and fail here, instead of
  // going unnoticed.
  expect(counted.flat()).toHaveLength(rows.length);
  // The set reduces a group to its distinct values, so all its tasks must agree. An empty group
  // fails too, because [] is not [0].
  expect(counted.map((tasks) => [...new Set(tasks)])).toEqual(counts.map((count) => [count]));
});

it('a hungry dog keeps its bowl on its head while it moves, until it is fed', async () => {
  const home = play.game.mgrPet.getDogInitPos()!;
  play.world.transmitToPos(home.x + 40, home.y);
  const dog = actor<Dog>('dog');
  await play.until('the dog', () => dog.bShowFeed, 60);
  const bowl = () => dog.resNode!.spine!.skeleton.getAttachment('bowl') !== null;
  // The bowl has to survive a change of motion, so it is looked up again after each one.
  const worn = ['hungry', 'run', 'wo'].map((motion) => {
    dog.act(motion);
    return bowl();
  });
  play.game.mgrPet.feedDog(BONE);
  dog.act('run');
  expect([...worn, bowl()]).toEqual([true, true, true, false]);
});

it('a dog that got a bone on five days follows the player, and brings things from the street', async () => {
  const home = play.game.mgrPet.getDogInitPos()!;
  play.world.transmitToPos(home.x + 40, home.y);
  await play.until('the dog to be hungry', () => actor<Dog>('dog').bShowFeed, 60);
  await play.closeAll();
  // The bag holds no bones yet, so this first tap must only bring the hints.
  await touch(actor<Dog>('dog'));
  await play.live({ seconds: 3 });
  expect(play.tips).toEqual(expect.arrayContaining(['没有物品可以喂食', '它爱吃大骨头、火腿肠']));
  play.game.mgrBag.addItemAmount(BONE, 6, '');
  // Five meals on days 30 to 34 make the dog join. Of six bones, 35 - day are left: 5 after the
  // first meal and 1 after the last.
  for (let day = 30; day < 35; day++) {
    morning(day);
    play.world.transmitToPos(home.x + 40, home.y);
    const dog = actor<Dog>('dog');
    await play.until('the dog to be here and hungry', () => dog.bShowFeed, 60);
    await play.closeAll();
    await touch(dog);
    await play.appears('vBagDialog');
    const role = play.world.role!;
    expect(Math.hypot(dog.x - role.x, dog.y - role.y), 'beside him, not in him').toBeGreaterThan(44);
    await play.tap('vBagDialog/喂食');
    await play.live({ seconds: 3 });
    // On the last day the dog has just joined, so isShowFeedBtn asks mgrNewPet instead of
    // comparing days; the answer must still be false.
    expect([has(BONE), play.game.mgrPet.isShowFeedBtn()]).toEqual([35 - day, false]);
  }
  await play.closeAll();
  expect([play.game.mgrPet.isAdoptDog(), play.game.mgrNewPet.getFollowPetId()]).toEqual([true, PET_ID.DOG]);

  const bottles = has(101);
  play.world.transmitToPos(home.x + 800, home.y);
  // The bottle lies 60 units from the player, who stands still, so it is the dog that has to fetch
  // it.
  play.game.mgrGarbage.addGarbage(home.x + 860, home.y, 101, 1);
  await play.until('a bottle in the bag', () => has(101) > bottles, 60);
});

it("a stray cat can be fed with a fish from the player's bag", async () => {
  play.game.mgrBag.addItemAmount(CARP, 1, '');
  const cat = actor<Cat>('cat');
  play.world.transmitToPos(cat.x + 20, cat.y);
  await play.closeAll();
  await touch(cat);
  await play.appears('vBagDialog');
  await play.tap('vBagDialog/喂食');
  await play.live({ seconds: 1 });
  expect([has(CARP), play.game.mgrPet.isTodayFedCat()]).toEqual([0, true]);
});

it('a stray cat that got a fresh fish brings a box the next day, which can be opened once', async () => {
  // The player has just caught a carp.
  await play.scene('strayCat');
  await play.appears('vHud');
  const cat = actor<Cat>('cat');
  await play.until('the cat to ask', () => cat.curCatState === 2, 60);
  await play.closeAll();
  await touch(cat);
  await play.appears('vBagDialog');
  await play.tap('vBagDialog/喂食');
  await play.live({ seconds: 3 });
  expect([has(CARP), play.game.mgrPet.isTodayFedCat()]).toEqual([0, true]);

  // Day 2 has to come right after the day of the meal, because isYesterdayFedCat compares the
  // stored day with today - 1.
  morning(2);
  await play.closeAll();
  const box = actor<Cat>('catBox');
  // The stored day alone isn't enough: the box must also be visible before it can be tapped.
  await play.until('a box before the feet', () => play.game.mgrPet.isTodaySendCatBox() && box.opacity > 0, 60);
  await play.until('a sign over it', () => play.game.mgrHud.actionOf(box) !== undefined, 20);
  // The action is kept now, since the sign may be gone once the box is open. Running it again
  // later stands for a second tap.
  const open = play.game.mgrHud.actionOf(box)!.run;
  // A tap on the box opens the box, also when somebody nearby has something to say.
  play.world.touchMap({ x: box.rect.x + box.rect.width / 2, y: box.rect.y + box.rect.height / 2 });
  await play.appears('vGetCatItemDialog', 20);
  await play.closeAll();
  // The gold is read after the first opening, so a reward from that one isn't mistaken for a
  // second.
  const gold = play.gold;
  open();
  await play.live({ seconds: 1 });
  expect({ dialogs: play.dialogs(), opacity: box.opacity, gold: play.gold }).toEqual({ dialogs: [], opacity: 0, gold });
});
