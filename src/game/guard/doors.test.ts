import { expect, it } from 'vitest';
import { newGame } from '@/headless';
import { onNoScreen, Townsman } from '../../../test/Townsman';

const [SUBWAY, CARS, SWEEPER] = [221_003_010, 221_004_010, 223_111_010];
const [STATION, HOSPITAL, COMPANY, OFFICE] = ['BuildingSubway2', 'BuildingHospital', 'BuildingSecurityCompany', 'BuildingSanitation'];

it.each([
  { slot: 1, day: 31 },
  { slot: 2, day: 43 },
] as const)('安站长 leads the player of life $slot from the story of a goose to the first subway shift', async ({ slot, day }) => {
  const play = await newGame({ slot, day, hour: 9, gold: 400, fps: 20 });
  const { mgrPlot, mgrGameTimer, mgrBag } = play.game;
  expect(mgrPlot.isSeriesTaskCanStart(SUBWAY)).toBe(true);
  mgrPlot.unlockNewTaskId(SUBWAY);
  await play.step(1);
  play.closeAll();
  const somebody = new Townsman(onNoScreen(play));
  await somebody.ask(STATION, '鹅的事是真的？');
  await somebody.readStory();
  await play.step(1);
  mgrPlot.obtainTaskReward(SUBWAY);
  play.closeAll();

  await somebody.ask(STATION, '交安检报名费[300块]');
  await play.step(1);
  play.closeAll();
  expect(mgrBag.getItemAmount(2)).toBe(100);
  await somebody.ask(HOSPITAL, '入职体检');
  await somebody.readStory();
  await play.step(1);
  expect(mgrPlot.isTaskFinished(SUBWAY + 10)).toBe(true);
  play.closeAll();
  for (let i = 1; i <= 3; i++) {
    mgrGameTimer.setDayAndTime(day + i, 9 * 3600);
    play.game.mgrSubway.enterNextDay();
  }
  await play.step(1);
  play.closeAll();
  await somebody.ask(STATION, '领上岗证');
  await play.step(1);
  play.closeAll();
  await somebody.ask(STATION, '去安检');
  await play.appears('vSubwayCheckPreDialog/buttonSure');
});

it.each([
  { what: 'the car park', series: CARS, at: COMPANY, asks: '柱子写的？', offer: '去停车场', view: 'vSecurityParkingDialog', days: [51, 48] },
  { what: 'the sweeper', series: SWEEPER, at: OFFICE, asks: '车自己写的？', offer: '规划路线', view: 'vJinrenLaneDialog', days: [46, 34] },
])(
  'in both lives the job for $what is offered at its own door',
  async ({ series, at, asks, offer, view, days }) => {
    for (const slot of [1, 2] as const) {
      const play = await newGame({ slot, day: days[slot - 1]!, hour: 10, gold: 400, fps: 20 });
      play.game.mgrSecurityGuard.unlockSecurityGuardJob();
      expect(play.game.mgrPlot.isSeriesTaskCanStart(series)).toBe(true);
      play.game.mgrPlot.unlockNewTaskId(series);
      await play.step(1);
      play.closeAll();
      const somebody = new Townsman(onNoScreen(play));
      await somebody.ask(at, asks);
      await somebody.readStory();
      await play.step(1);
      play.closeAll();
      await somebody.ask(at, offer);
      await play.appears(view);
    }
  },
  60_000,
);
