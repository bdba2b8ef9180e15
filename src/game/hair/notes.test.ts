/*
 * Plays three stretches of the barber's story in a game without a screen: the hunt for the notes,
 * the choice between a note and the door behind it, and the barber's timing during and after a
 * haircut. Each test starts a game of its own and keeps series tasks from starting, so that the
 * steps come in the order the test sets. Game time passes only through the calls on `play`, so the
 * waits between checks are part of what is tested.
 */
import { expect, it } from 'vitest';
import { newGame } from '@/headless';
import { ItemConst } from '@/zvframework/ItemConst';
import { onNoScreen, Townsman } from '../../../test/Townsman';

/**
 * The first step is the talk at the shop, the next five belong to the rows of `papers` in the same
 * order, and the last is the talk about the book.
 */
const STEPS = [42_320, 224_102_020, 224_102_030, 224_102_040, 42_321, 42_322, 224_102_070] as const;
/**
 * Each row holds the name of the actor on the map, the item it gives and the label to tap.
 */
const papers = [
  ['BuildingHairPaper1', 9014, '纸条1'],
  ['BuildingHairPaper2', 9015, '纸条2'],
  ['BuildingHairPaper3', 9016, '纸条3'],
  ['BuildingHairPaper4', 9017, '纸条4'],
  ['BuildingHair', ItemConst.ITEM_ID_HAIR_MAP, '杂志册'],
] as const;
const SALON = 'BuildingHairSalon';
/**
 * The last check also looks for this number among the barber's styles: the magazine and the style
 * it teaches share an id.
 */
const PAGE_SEVEN = ItemConst.ITEM_ID_HAIR_MAP;

it('four notes lead to a magazine, from which the barber learns a style that he shows at once', async () => {
  const play = await newGame({ slot: 2, day: 52, hour: 9, gold: 0 });
  const { mgrPlot, mgrBag, mgrGame, mgrHaircut, mgrWarehouse2 } = play.game;
  const { role, actorsMap } = play.world;
  const somebody = new Townsman(onNoScreen(play));
  Object.assign(mgrPlot, { isSeriesTaskCanStart: () => false });
  await play.closeAll();
  const near = (name: string) => {
    const { x, y } = mgrGame.getWayTo(name)!;
    role!.setPosition(x + 40, y);
  };
  // An actor that has faded to zero counts as gone, even if it is still in the map.
  const lies = (paper: string) => [...actorsMap.values()].some(({ name, opacity }) => name === paper && opacity > 0);
  const done = async (step: number) => {
    await play.live({ seconds: 2 });
    await play.closeAll();
    expect(mgrPlot.isTaskFinished(step)).toBe(true);
    mgrPlot.obtainTaskReward(step);
    await play.closeAll();
  };

  mgrPlot.unlockNewTaskId(STEPS[0]);
  near(SALON);
  await somebody.ask(SALON, '老师，什么东西掉了？');
  await somebody.readStory();
  await done(STEPS[0]);
  for (const [i, [name, itemId, label]] of papers.entries()) {
    near(name);
    await play.live({ seconds: 2 });
    expect(lies(name)).toBe(true);
    await play.tap(label);
    await play.until(label, () => mgrBag.getItemAmount(itemId) > 0, 10);
    await play.live({ seconds: 1 });
    // A note disappears when it is picked up; the magazine stays until the barber has it.
    expect(lies(name)).toBe(itemId === PAGE_SEVEN);
    // `STEPS[0]` was finished before the loop, so the first note (`i` = 0) ends `STEPS[1]` and the
    // magazine (`i` = 4) ends `STEPS[5]`.
    await done(STEPS[i + 1]!);
    // The player may put a note into the warehouse: it still counts.
    if (itemId !== PAGE_SEVEN) mgrWarehouse2.moveItemFromBagTowarehouse(itemId, 1);
  }
  near(SALON);
  await somebody.ask(SALON, '有人给你留了一本书');
  await somebody.readStory();
  await done(STEPS[6]);
  // True only while the magazine is still in the bag, so the talk before must not have used it up.
  expect(mgrHaircut.tryOpenHairStyleBook(PAGE_SEVEN)).toBe(true);
  await play.appears('vHaircutTonyLearnedDialog', 10);
  await play.tap('vHaircutTonyLearnedDialog/buttonSure');
  await play.live({ seconds: 2 });
  await play.tap('vHaircutSelectDialog/buttonClose');
  near('BuildingHair');
  await play.live({ seconds: 2 });
  expect([lies('BuildingHair'), mgrHaircut.getOwnedHairStyleArr().includes(PAGE_SEVEN)]).toEqual([false, true]);
}, 90_000);

it('a player who stands on a note picks it up instead of entering the door behind it', async () => {
  const play = await newGame({ slot: 1, day: 52, hour: 10 });
  const { mgrPlot, mgrBag, mgrHud, mgrPerform } = play.game;
  Object.assign(mgrPlot, { isSeriesTaskCanStart: () => false });
  Object.assign(mgrPerform, { isSeenToday: () => true });
  await play.closeAll();
  const { x, y } = play.world.allBuildings.BuildingHairPaper1![0]!;
  // `beside` is the distance to the left of the note: at 60 the button offers the door, at 5 the
  // note.
  const stand = async (beside: number, says: string) => {
    play.world.role!.setPosition(x - beside, y);
    await play.until(says, () => mgrHud.action?.says === says, 5);
  };
  await stand(60, '进去');
  await stand(5, '捡起来');
  // Just after a change, a tap on the large button still means what it showed before: the door.
  await play.step(0.7);
  await play.tap('buttonAction');
  await play.until('the note', () => mgrBag.getItemAmount(9014) > 0, 10);
}, 60_000);

it('the barber cuts for three seconds, looks at the result for three more, and stays inside in the rain', async () => {
  const play = await newGame({ slot: 1, day: 36, hour: 9, gold: 300 });
  const { mgrPlot, mgrGame, mgrHaircut, mgrHud, mgrWeather } = play.game;
  Object.assign(mgrPlot, { isSeriesTaskCanStart: () => false });
  await play.closeAll();
  const { role, actorsMap } = play.world;
  const { x, y } = mgrGame.getWayTo('NPCTony')!;
  role!.setPosition(x + 30, y - 10);
  await play.live({ seconds: 3 });
  const tony = [...actorsMap.values()].find(({ name }) => name === 'NPCTony')!;
  const does = () => tony.resNode?.spine?.getCurAnimation();
  const bHasTime = () => mgrHud.isOffered((name) => name === 'NPCTony');
  // Fails if the style is unknown to the barber, already worn or dearer than the 300 gold given
  // above.
  expect(mgrHaircut.doHaircut(124_001_003)).toBe(true);
  await play.live({ seconds: 2 });
  expect([does(), bHasTime()]).toEqual(['jianfa', false]);
  await play.live({ seconds: 2 });
  // Four seconds in, the cut is over, but he is still looking at the result and can't be spoken
  // to.
  expect([does(), bHasTime()]).toEqual(['idle', false]);
  await play.live({ seconds: 4 });
  // Eight seconds in, both spans of three seconds have passed.
  expect(bHasTime()).toBe(true);
  Object.assign(mgrWeather, { isRain: () => true });
  await play.live({ seconds: 2 });
  expect(tony.opacity).toBe(0);
}, 60_000);
