import { expect, it, vi } from 'vitest';
import { newGame } from '@/headless';
import { readStory } from '../../../test/readStory';

const TINGER = 11;
const ROUND = 'vLoveMemoryTinger1Dialog';

it('the player takes a flower to fourteen doors in any order, and no door counts twice', async () => {
  const play = await newGame({ slot: 1, day: 95, hour: 10 });
  play.game.mgrPlot.isSeriesTaskCanStart = () => false;
  vi.spyOn(play.game.mgrPerform, 'isSeenToday').mockReturnValue(true);
  play.game.mgrLove._debugSetLoveStage(TINGER, 4);
  const town = play.world;
  const { x, y } = town.allNpcs.NPCTingEr![0]!;
  const tapHer = () => town.touchMap({ x, y: y + 40 });
  town.transmitToPos(x - 50, y);
  await play.settle();
  await play.step(1);
  // 婷儿 first tells what has happened.
  await play.tap('婷儿');
  await play.appears('vStoryDialog');
  await readStory(play);
  await play.live({ seconds: 2 });
  // The present step leads to 婷儿's house, so the large button means her door. A tap on 婷儿 still begins a talk with her.
  tapHer();
  await play.live({ seconds: 2 });
  await play.until('the choice', () => play.texts().includes('陪你送花'), 20);
  await play.tap('vStoryDialog/陪你送花');
  await readStory(play);
  await play.appears(`${ROUND}/noderockeClickRange`, 20);
  const view = Reflect.get(globalThis, ROUND);
  const count = () => view.labelTaskDesc.string;
  expect(count()).toBe('给居民们送花（0/14）');
  for (const door of [3, 3, 14, 1, 2, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13]) {
    expect(play.dialogs()).toEqual([ROUND]);
    view.nodeTinger.position = { x: view[`nodeNpc${door}`].x, y: -120 };
    await play.live({ seconds: 0.5 });
    await play.tap(`${ROUND}/buttonPao${door}`);
    await play.appears('vStoryDialog', 5);
    while (play.dialogs().includes('vStoryDialog')) await play.tap({ x: 512, y: 100 });
  }
  expect(count()).toBe('给居民们送花（14/14）');
  await play.until('the end', () => !play.dialogs().includes(ROUND), 30);
  await readStory(play);
  expect(play.dialogs()).toEqual([]);
}, 60_000);

it('no heroine asks for help with flowers or boxes while the town is being rebuilt', async () => {
  const play = await newGame({ slot: 1, day: 97, hour: 10 });
  const { GameProxy, mgrCataclysm2, mgrGameTimer, mgrLove } = play.game;
  for (const npcId of [4, TINGER, 18]) mgrLove._debugSetLoveStage(npcId, 4);
  const offered = () =>
    Object.values(play.table('fix_NPC_option_db')).flatMap((row) =>
      /^(陪你送花|帮你搬家)$/.test(row.name) && GameProxy.isOffered(row) ? row.name : [],
    );
  expect(offered().sort()).toEqual(['帮你搬家', '帮你搬家', '帮你搬家', '陪你送花']);
  mgrGameTimer.setData('mgrCataclysm2', { newStartDay: 97 });
  mgrCataclysm2.onLoad();
  expect(offered()).toEqual([]);
}, 60_000);
