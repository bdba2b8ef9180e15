/*
 * Headless games are started at a chosen day and hour, and the job board is judged by what a
 * player gets from it: texts on screen, tips, open dialogs and whether the role is being led. A
 * notice writes its texts when it is filled, so the helpers that move the clock close the board
 * and open it again before they read. Several checks lean on the order of the texts, in which a
 * notice's title comes before its pay, its fee, its opening time and its button.
 */
import { expect, it } from 'vitest';
import { newGame } from '@/headless';

it('in the first days the board shows three kinds of jobs, and says for each whether it can begin now', async () => {
  const play = await newGame({ slot: 2, day: 3, hour: 9, gold: 90 });
  const { mgrGameTimer, mgrOptions } = play.game;
  const notices = async (hour: number) => {
    mgrGameTimer.setDayAndTime(3, hour * 3600);
    play.closeAll();
    await play.open('vRecruitDialog');
    expect(await play.faults()).toEqual([]);
    const { nodeJob1, nodeJob2, nodeJob3, nodeJob4 } = play.view('vRecruitDialog');
    const told = play.texts().filter((text) => /现在就能干|点开工|今天干过了/.test(text));
    expect(told.length).toBe([nodeJob1, nodeJob2, nodeJob3, nodeJob4].filter(({ active }) => active).length);
    const open = told.filter((text) => text.startsWith('现在'));
    // The notice that opens at 10 has no button at 9 because it has no `leadsTo`. One with a path
    // point would show its button before opening time and upset this count.
    expect(play.texts().filter((text) => /^(去看看|走过去)$/.test(text)).length, 'a button only where one can begin').toBe(open.length);
    return told;
  };
  const NET_BAR = 503_001_220;
  expect(await notices(9)).toEqual(['现在就能干，19点前开工', '今天10点开工', '现在就能干，20点前开工', '现在就能干，20点前开工']);
  mgrOptions.use({ id: NET_BAR, once: 'day' });
  // At 20.2 a job that closes at 20 has -0.2 hours left, yet the third notice says it was done
  // today, since `tellWhen` asks that before it compares hours.
  expect(await notices(20.2)).toEqual(['明早7点开工', '明早10点开工', '今天干过了，明天再来', '明早7点开工']);
});

it("a notice doesn't lead the player to a workplace where no shift can begin any more today", async () => {
  const play = await newGame({ slot: 1, day: 16, hour: 11 });
  play.game.mgrPlot.isSeriesTaskCanStart = () => false;
  const taps = async (hour: number) => {
    play.game.mgrGameTimer.setDayAndTime(16, hour * 3600);
    play.closeAll();
    await play.open('vRecruitDialog');
    await play.step(1);
    if (!play.shows('vRecruitDialog/早餐摊')) await play.tap('vRecruitDialog/buttonRight');
    await play.step(1);
    // Emptied so that the last tip read below can only come from this tap.
    play.tips.length = 0;
    await play.tap('vRecruitDialog/早餐摊');
    return [play.tips.at(-1), play.world.role!.isLed];
  };
  // At 11 the handler refuses with the opening time and returns before it reaches `leadTo`, so
  // `isLed` stays false.
  expect(await taps(11)).toEqual(['明早7点开工', false]);
  expect((await taps(8))[1]).toBe(true);
});

it('on the first morning three jobs are open without a fee, and the restaurant says when it hires', async () => {
  const play = await newGame({ slot: 1, day: 1, hour: 8 });
  await play.open('vRecruitDialog');
  expect(await play.faults()).toEqual([]);
  // Each notice gives two texts here, the fee first. A share of 0.05 reads as 5%, and nothing is
  // kept while the job is still unused. The waiting job answers with its own text before its hours
  // are looked up.
  expect(play.texts().filter((text) => /^现在就能干|^明天|介绍费/.test(text))).toEqual([
    '苗姐收介绍费5%，头一回免',
    '现在就能干，19点前开工',
    '不收介绍费',
    '明天10点起招人',
    '不收介绍费',
    '现在就能干，20点前开工',
    '不收介绍费',
    '现在就能干，20点前开工',
  ]);
  // The guide would lead the player to the bricks.
  play.game.mgrGuide.cancelGuide();
  await play.tap('vRecruitDialog/餐厅跑堂');
  expect([play.tips.at(-1), play.dialogs()]).toEqual(['明天10点起招人', ['vRecruitDialog']]);
});

it('the board opens on the page with the crew notice for a player who is led to it', async () => {
  const play = await newGame({ slot: 1, day: 20, hour: 8, gold: 500 });
  const { mgrContracter } = play.game;
  mgrContracter.finishTest(1);
  for (const id of [1, 3, 4]) mgrContracter.invitedWorker(id);
  await play.open('vRecruitDialog');
  // A visible left button means that a page comes before this one, so the board did not open on
  // its first page.
  expect([play.shows('vRecruitDialog/buttonLeft'), play.shows('vRecruitDialog/带队搬砖')]).toEqual([true, true]);
});

it('the crew notice says when to begin, and no notice leads to a workplace that closes before the player gets there', async () => {
  const play = await newGame({ slot: 1, day: 20, hour: 8, gold: 500 });
  const { mgrContracter, mgrGameTimer } = play.game;
  mgrContracter.finishTest(1);
  play.changeRow('job_agent_jobs_db', 10, { condition: '' });
  await play.standBeside('BuildingBank');
  const board = async (hour: number) => {
    mgrGameTimer.setDayAndTime(20, hour * 3600);
    play.closeAll();
    await play.open('vRecruitDialog');
    const view = play.view('vRecruitDialog');
    // The board can open on a later page, so it is turned back to the first before texts are
    // collected forwards.
    while (view.buttonLeft.node.active) view.onTouchButtonLeft();
    const texts = play.texts();
    while (view.buttonRight.node.active) {
      view.onTouchButtonRight();
      texts.push(...play.texts());
    }
    /** Returns when a job can begin, and the text of the button behind it, if there is one. */
    const tellOf = (job: string) => {
      // The button's label directly follows the opening time, so two texts are taken. Without a
      // button the second belongs to the next notice, and the filter drops it.
      const at = texts.findIndex((text, i) => i > texts.indexOf(job) && text.endsWith('开工'));
      return texts.slice(at, at + 2).filter((text) => /开工$|^(去看看|走过去)$/.test(text));
    };
    return { crew: tellOf('带队搬砖'), taxi: tellOf('小滴司机') };
  };
  expect(await board(9)).toEqual({ crew: ['现在就能干，15点前开工', '去看看'], taxi: ['现在就能干，19点前开工', '走过去'] });
  // At 18.98 the taxi job has 0.02 hours left until 19, about 1.2 minutes, so the length of the
  // way decides. The crew's limit of 15 has already passed.
  expect(await board(18.98)).toEqual({ crew: ['明早7点开工'], taxi: ['明早7点开工'] });
});

it('after the flood the board begins with town work, but no task sends the player to it while other jobs pay more', async () => {
  const play = await newGame({ slot: 1, day: 110, hour: 12 });
  const { mgrCataclysm, mgrHouseMoving, mgrOptions, mgrPlot, mgrStory } = play.game;
  mgrPlot.isSeriesTaskCanStart = () => false;
  mgrStory.playStory = () => null;
  mgrHouseMoving.unlockHouseMoving();
  mgrHouseMoving.isOffered = () => false;
  const isSentToWorks = () => mgrOptions.workToDo()?.tag === 'BuildingMaterialsFactory';
  // Has to be read before the stage changes, as the last comparison needs both answers.
  const before = isSentToWorks();
  mgrCataclysm._debugEnterStage(3);
  play.closeAll();
  await play.open('vRecruitDialog');
  const board = play.view('vRecruitDialog');
  const texts = play.texts();
  expect(texts.indexOf('清洁街道')).toBeLessThan(texts.indexOf('搬砖工'));
  while (board.buttonRight.node.active) {
    board.onTouchButtonRight();
    expect(await play.faults()).toEqual([]);
    texts.push(...play.texts());
  }
  expect([before, isSentToWorks()]).toEqual([true, false]);
  expect(texts.slice(texts.indexOf('建材厂帮工')).find((text) => text.startsWith('每小时'))).toBe('每小时60到120元');
  expect(texts).toContain('现在没人搬，手机会响');
  const spans = texts.flatMap((text) => [...text.matchAll(/^每小时(\d+)到(\d+)元$/g)].map(([, least, most]) => Number(most) - Number(least)));
  // Pay given as a single figure doesn't match the pattern. The 60 to 120 checked above adds a
  // span of 60, so the list is never empty, for which `Math.min` would return Infinity.
  expect(Math.min(...spans), 'what the town adds to bricks is part of both sums').toBeGreaterThan(0);
});

it('a swipe over a notice or beside it turns the page and opens nothing', async () => {
  const play = await newGame({ slot: 1, day: 12, hour: 11 });
  await play.open('vRecruitDialog');
  const { buttonLeft, buttonRight } = play.view('vRecruitDialog');
  const pulled: boolean[][] = [];
  // The first pull to the left reaches the last page, the second finds no further one and changes
  // nothing, and the third, begun beside the notices, turns back.
  for (const [from, way] of [
    ['vRecruitDialog/nodeJob1', -200],
    ['vRecruitDialog/nodeJob1', -200],
    [{ x: 500, y: 20 }, 200],
  ] as const) {
    await play.drag(from, { x: way, y: 0 });
    pulled.push([buttonLeft.node.active, buttonRight.node.active]);
  }
  expect([...pulled, play.dialogs()]).toEqual([[true, false], [true, false], [false, true], ['vRecruitDialog']]);
});
