/*
 * Plays the whole way on which a vanished girlfriend is brought back after the flood: invitation,
 * parcel, memory, voices, dream and journey. The same test runs for two heroines; `ways` holds
 * what differs between them, including the last part of the journey as a function. The steps build
 * on each other, as the reward of each finished task has to be taken before the story goes on.
 * Figures are set down at their targets instead of being steered there, which keeps the long run
 * short. A second test checks that a girlfriend who stayed in town sets none of this off.
 */
import { expect, it } from 'vitest';
import { newGame, type Play } from '@/headless';
import { waitForInvitation } from '../../../test/hearInvitation';
import { onNoScreen, Townsman } from '../../../test/Townsman';

const [QIYUE, TINGER, YUYAN] = [4, 11, 18];
const AWAKE = 19_020_200;
const INVITATION = 'vSeriesTaskReceiveDialog';
/**
 * Looks the view up by name at each call, because a stage exists only once the story has opened
 * it.
 */
const viewOf = (name: string) => Reflect.get(globalThis, name);

/** Starts nine days after the flood. `lover`: id of the player's girlfriend, 0 for none. */
async function afterTheFlood(lover: number): Promise<Play> {
  const play = await newGame({ slot: 1, day: 100, hour: 9, fps: 20 });
  const { mgrCataclysm, mgrGameTimer, mgrLove } = play.game;
  mgrCataclysm._debugEnterStage(3);
  // The girlfriend has to be set before the clock jumps to day 109, so that the days after the
  // flood already count with her.
  if (lover) mgrLove._debugSetLoveStage(lover, 5);
  mgrGameTimer.setDayAndTime(109, 9 * 3600);
  // Lets whatever the new day opens come up first, so that `closeAll` catches it and the test
  // starts with a free screen.
  await play.live({ seconds: 3 });
  play.closeAll();
  return play;
}
/** Walks to a person or thing on a stage and taps the button that appears there. */
async function goTo(play: Play, view: string, who: string, place: string, button: string): Promise<void> {
  await play.appears(`${view}/noderockeClickRange`, 60);
  const stage = viewOf(view);
  // A field of the stage may be a node or a component on one, such as a button; `target.node ??
  // target` gets the node in both cases.
  const target = stage[place];
  stage[who].position = (target.node ?? target).position;
  // The button comes up only when the game has noticed that the figure is near, so some frames
  // must run before the tap.
  await play.live({ seconds: 0.5 });
  await play.tap(`${view}/${button}`);
}
async function readOn(play: Play): Promise<void> {
  await play.appears('vStoryDialog', 60);
  await new Townsman(onNoScreen(play)).readStory();
}

const ways = [
  {
    her: 'Guyuyan',
    npcId: YUYAN,
    title: '绳子系了两遍',
    parcel: '雨烟的包裹',
    shadow: 'NPCGuDaVuzShadow',
    places: 19_026_001,
    door: ['BuildingTrainStation', '去栖云乡找她'],
    // Leads her home past seven forks between two stages.
    async bringHome(play: Play) {
      const fork = 'vLoveGuyuyanBack4Dialog';
      await goTo(play, 'vLoveGuyuyanBack2Dialog', 'nodeRole', 'nodeGuyuyan', 'buttonPaoRole');
      await readOn(play);
      await play.appears('vLoveGuyuyanBack4ExplainDialog', 60);
      viewOf('vLoveGuyuyanBack4ExplainDialog').closeDialog(true);
      for (let i = 0; i < 7; i++) {
        await play.appears(`${fork}/noderockeClickRange`, 20);
        // `rightRoadIdx` is read anew at each fork. The road is chosen by a direct call, but the
        // prompt after it is tapped like a player would.
        viewOf(fork).selectRoad(viewOf(fork).rightRoadIdx);
        await play.appears('vPromptDialog', 2);
        await play.tap('vPromptDialog/确定');
        await play.until('light', () => !play.dialogs().includes('vBlackDescDialog'), 20);
      }
      await goTo(play, 'vLoveGuyuyanBack5Dialog', 'nodeRole', 'nodeDoor', 'buttonPao2');
      // Two stories follow each other at the door, and each call reads just one.
      await readOn(play);
      await readOn(play);
    },
  },
  {
    her: 'Qiyue',
    npcId: QIYUE,
    title: '没写价钱的包裹',
    parcel: '七月的包裹',
    shadow: 'NPCqiaoqiyueShadow',
    places: 19_026_261,
    door: ['BuildingHospital', '看七月的父亲'],
    // Sorts seven pictures by yes or no, between a stage and a closing story.
    async bringHome(play: Play) {
      const photos = 'vLoveQiyueBack3PlayDialog';
      await goTo(play, 'vLoveQiyueBack1Dialog', 'nodeRole', 'buttonPao', 'buttonPao');
      await readOn(play);
      for (let i = 0; i < 7; i++) {
        await play.appears(`${photos}/buttonYes`, 60);
        // Both fields are fetched again in each round, since `curRound` moves on. A picture index
        // of 0 calls for yes, any other for no.
        const { picIndexArr, curRound } = viewOf(photos);
        await play.tap(`${photos}/${picIndexArr[curRound] === 0 ? 'buttonYes' : 'buttonNo'}`);
        // After the first six answers the button comes back; after the seventh the dialog is gone
        // instead. Waiting for the button alone would hang at the end.
        await play.until('an answer', () => !play.dialogs().includes(photos) || play.shows(`${photos}/buttonYes`), 30);
      }
      await readOn(play);
    },
  },
] as const;

it.each(ways)(
  'after the flood the player fetches the parcel of $her, hears and dreams of her, and brings her home',
  async ({ her, npcId, title, parcel, shadow, places, door, bringHome }) => {
    const play = await afterTheFlood(npcId);
    const { mgrCataclysm3, mgrLove, mgrPlot, mgrGameTimer, mgrGame } = play.game;
    const hand = new Townsman(onNoScreen(play));
    // Takes the reward of the finished task, which lets the story go on. It fails here, at the
    // step that went wrong, if no task is finished.
    const next = async () => {
      // The task about waking up is finished as well, but leads to nothing.
      const done = mgrPlot.getAllNeedShowTaskIds().find(({ curTaskId }) => curTaskId !== AWAKE && mgrPlot.isTaskFinished(curTaskId));
      expect(done).toBeDefined();
      mgrPlot.obtainTaskReward(done!.curTaskId);
      await play.live({ seconds: 2 });
    };
    // Puts the player at the spot from which a building is reached, without the walk through town.
    const stand = (place: string) => {
      const { x, y } = mgrGame.getWayTo(place)!;
      play.world.role!.setPosition(x, y);
    };
    await waitForInvitation(play, title);
    await play.tap(`${INVITATION}/buttonAccept`);
    await play.live({ seconds: 2 });

    // Only the girlfriend's diary may be there: `[true, false]` in the run for the first heroine,
    // `[false, true]` for the second.
    expect(ways.map((way) => mgrCataclysm3.isDiaryLeft(way.npcId))).toEqual(ways.map((way) => way.npcId === npcId));
    stand('BuildingExpress');
    await hand.ask('BuildingExpress', parcel);
    // Turns the pages until the button for the memory shows, so the number of pages doesn't
    // matter.
    while (!play.shows('vLoveDiaryDialog/buttonMemory')) await play.tap('vLoveDiaryDialog/buttonNext');
    await play.tap('vLoveDiaryDialog/buttonMemory');
    // For the first heroine this gives `vLoveMemoryGuyuyan4Dialog` and `nodeGuyuyan`. In her
    // memory it is the heroine's figure that moves, not the player's.
    await goTo(play, `vLoveMemory${her}4Dialog`, `node${her}`, 'nodeNpc8', 'buttonPaoFinal');
    await readOn(play);
    await play.until('the end of her memory', () => play.dialogs().length === 0, 120);
    expect(mgrLove.isDisappeared(npcId)).toBe(true);
    await next();

    // The player begins with the last of the three places. The task card leads to the other two.
    const role = play.world.role!;
    const last = [...play.world.actorsMap.values()].findLast(({ interactiveName }) => interactiveName.startsWith(shadow))!;
    role.setPosition(last.x, last.y - 40);
    mgrPlot.showNext(places);
    for (let heard = 0; heard < 3; heard++) {
      if (heard > 0) mgrPlot.leadToTask(mgrPlot.getAllNeedShowTaskIds()[0]!.curTaskId);
      // From the second place on, the player has to walk there first, hence the long wait.
      await play.until('her voice', () => play.shows('交谈'), 90);
      // An immediate tap would still count for the place before.
      await play.step(1);
      await play.tap('交谈');
      await readOn(play);
    }
    await next();

    // Taken before the night, because the dream ends on the next day and both checks and clock
    // below count from here.
    const today = mgrGameTimer.getCurDayIndex();
    await play.pass({ hours: 13 });
    await play.appears('vPromptDialog', 60);
    await play.tap('vPromptDialog/确定');
    await goTo(play, `vLoveMemory${her}1Dialog`, 'nodeRole', 'nodeDoor', 'buttonPao');
    // The same stage is used twice: first she goes to the player and they talk, then she goes to
    // the door.
    await goTo(play, `vLoveMemory${her}2Dialog`, `node${her}`, 'nodeRole', 'buttonPaoRole');
    await readOn(play);
    await goTo(play, `vLoveMemory${her}2Dialog`, `node${her}`, 'nodeDoor', 'buttonPao');
    await play.until('the morning', () => mgrGameTimer.getCurDayIndex() === today + 1, 120);
    await play.live({ seconds: 5 });
    // Clears what the morning has opened, so that no dialog covers the next steps.
    play.closeAll();
    await next();

    mgrGameTimer.setDayAndTime(today + 1, 9 * 3600);
    await play.live({ seconds: 2 });
    stand(door[0]);
    await hand.ask(door[0], door[1]);
    await bringHome(play);
    await play.until('the end of the way', () => play.dialogs().length === 0, 60);
    // She is back, and the two are still a couple: vanishing must not have cost the player the
    // relationship.
    expect([mgrLove.isDisappeared(npcId), mgrLove.isInLoveWithNpc(npcId)]).toEqual([false, true]);
    await next();
  },
  180_000,
);

it('a player whose girlfriend is still in town gets no parcel of hers', async () => {
  const play = await afterTheFlood(TINGER);
  // Here the rejection is the success. `waitForInvitation` has to give up by itself before the 30
  // seconds of the test are over.
  await expect(waitForInvitation(play, '归来：')).rejects.toThrow('nobody asks');
}, 30_000);
