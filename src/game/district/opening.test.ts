/*
 * Plays the opening of the district in a headless game, from the cement task to the planning
 * screen, and checks that the closed district keeps nobody inside after loading. Every test starts
 * from a fresh game in which the invitation has been heard. `player` acts through the game as a
 * townsman would, while bag, tasks and position are set directly where the way there doesn't
 * matter.
 */
import { beforeEach, expect, it } from 'vitest';
import { OPENING } from '#content/tables/district/district.story';
import { GUIDE } from '@/cfgIds';
import { newGame, type Play } from '@/headless';
import { hearInvitation } from '../../../test/hearInvitation';
import { onNoScreen, Townsman } from '../../../test/Townsman';

const CEMENT = 104003308;
const POSTBOX = 115001012;
/** The task to buy cement for 小盛 and 小兰. */
const BUY_CEMENT = 212_009_220;

let play: Play;
let player: Townsman;
/**
 * Reads `play` at each call, so it also answers for the game loaded later in a test.
 */
const inDistrict = () => play.game.mgrGame.getRolePos().y < -2950;
beforeEach(async () => {
  play = await newGame({ slot: 1, day: 58, hour: 9, gold: 100 });
  play.game.mgrGuide.forceFinishGuide(GUIDE.opening);
  player = new Townsman(onNoScreen(play));
  await hearInvitation(play);
});

it('ten bags of cement open the district, and 小盛 behind the gate offers to plan it', async () => {
  const { mgrPlot, mgrBag, mgrMapBuild, mgrGame } = play.game;
  mgrPlot.unlockNewTaskId(BUY_CEMENT);
  mgrBag.addItemAmount(CEMENT, 10, '');
  play.game.mgrTask.commitData('MSG_GOT_ITEM', 10, String(CEMENT));
  // Settling the purchase leads on to `OPENING`, which is settled further down, once the gate is
  // open.
  expect(mgrPlot.obtainTaskReward(BUY_CEMENT)).toBe(OPENING);
  await play.live({ seconds: 1 });
  play.closeAll();
  // Nine bags are one too few: the gate must refuse and stay closed.
  mgrBag.addItemAmount(CEMENT, -1, '');
  await player.ask('NewMapBlock1', '递水泥');
  expect([play.tips.at(-1), mgrMapBuild.isOpenNewMap()]).toEqual(['东西不够，先去凑一凑', false]);
  mgrBag.addItemAmount(CEMENT, 3, '');
  await player.ask('NewMapBlock1', '递水泥');
  // 9 + 3 = 12 bags, of which the gate takes exactly ten.
  expect([mgrBag.getItemAmount(CEMENT), mgrMapBuild.isOpenNewMap()]).toEqual([2, true]);
  await player.readStory();
  mgrPlot.obtainTaskReward(OPENING);
  expect(mgrBag.getItemAmount(POSTBOX)).toBe(1);
  await play.live({ seconds: 1 });
  play.closeAll();

  await player.walkTo('newDistrictBack');
  expect({ inDistrict: inDistrict(), onItsMap: mgrMapBuild.isStayInNewMap(), onWalkableGround: mgrGame.isWalkable(mgrGame.getRolePos()) }).toEqual({
    inDistrict: true,
    onItsMap: true,
    onWalkableGround: true,
  });
  await player.ask('NPCxiaosheng', '规划新区');
  await play.appears('vMapBuildScene', 30);
});

it('a player inside the closed district is moved to its gate', async () => {
  const { mgrGame, mgrRecord } = play.game;
  // Sets the position directly, since the gate is still closed in this game.
  mgrGame.setRolePos(mgrGame.getPathPointData('BuildingSubway')!);
  mgrRecord.forceRecord();
  // Starts again from the same storage, so the position saved above is the one loaded.
  play = await newGame({ storage: play.machine.storage });
  await play.tap('buttonContinue1');
  await play.appears('vHud', 60);
  await play.step(1);
  expect(inDistrict()).toBe(false);
});
