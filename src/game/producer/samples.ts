/*
 * Brings the producer's views and scenes into a state in which they can be shown. It replays the
 * manager's calls in the order of a real project and stops at the wanted step, so the data comes
 * from the game's own rules. Scenes prepare the town and begin a project of their own, while fills
 * keep a project that is already there.
 */
import { cfg } from '@/cfg';
import { prepareScene, type Samples } from '@/play/samples';
import { game } from '@/zvframework/game';
import { ProducerEventType, STAGE } from './flow';

const PERFECT = 100;
const CREW = [
  [1, 1],
  [2, 1],
  [3, 1],
  [4, 1],
  [5, 2],
  [8, 1],
  [9, 1],
] as const;

/** Plays a project up to a step. At 0 nothing is chosen yet; at 4, 6, 8 and 10 an event stage runs. */
function project(steps: number, typeId = 1, themeId = 1): void {
  const { mgrProducer } = game;
  // Without a level there is no job to begin work in; a producer who has one keeps the present
  // level.
  if (!mgrProducer.getLv()) mgrProducer.hire(PERFECT);
  mgrProducer.doBeginWork();
  // Each return leaves the project just before the next call. With 4 steps the crew is hired but
  // the hiring stage hasn't ended, so its events can run; 5 steps end it.
  if (steps < 1) return;
  mgrProducer.doChooseType(typeId);
  if (steps < 2) return;
  mgrProducer.doChooseTheme(themeId);
  if (steps < 3) return;
  mgrProducer.doChooseTalents([1, 2, 3]);
  if (steps < 4) return;
  mgrProducer.doHireInitial(CREW);
  if (steps < 5) return;
  mgrProducer.doStageEnd(STAGE.hire);
  if (steps < 6) return;
  mgrProducer.doDevPlan(3, 2);
  if (steps < 7) return;
  mgrProducer.doStageEnd(STAGE.dev);
  if (steps < 8) return;
  mgrProducer.doTestPlan([12, 22, 32, 42]);
  if (steps < 9) return;
  mgrProducer.doStageEnd(STAGE.test);
  if (steps < 10) return;
  mgrProducer.doOnlinePlan([12, 22, 32]);
}
/** Does the same, unless this life has a project already. */
const ready = (steps: number) => () => {
  // A project at another step is left as it is, not moved to the wanted one.
  if (!game.mgrProducer.getInfo()) project(steps);
};
const working = (steps: number) => async (): Promise<void> => {
  await prepareScene('town');
  project(steps);
  game.mgrDirector.openDialog('vProducerGameDialog', {}, true);
};

export default {
  views: {
    vProducerFlowEvent: () => ({ flowType: STAGE.hire }),
    vProducerAbortDialog: () => {
      // Looks for an ending that depends on an earlier answer, so that the dialog has an answer to
      // quote. If there is none, both values are undefined and the dialog falls back to 0.
      const end = Object.values(cfg.get_producer_event_db_map()).find(
        ({ type, requireEvent }) => type === ProducerEventType.abort && requireEvent.length > 0,
      );
      return { eventId: end?.id, chooseId: end?.requireEvent[1] };
    },
  },
  fills: {
    vProducerFlowEvent: ready(4),
    vProducerGameDialog: ready(0),
    vProducerFlowType: ready(0),
    vProducerFlowTheme: ready(1),
    vProducerFlowTalent: ready(2),
    vProducerFlowHireInitial: ready(3),
    vProducerFlowCommon: ready(4),
    vProducerFlowDevPlan: ready(5),
    vProducerFlowTestPlan: ready(7),
    vProducerFlowOnlinePlan: ready(9),
    vProducerFlowOnlineLine: ready(10),
    vProducerReviewDialog: ready(10),
    vProducerFinishDialog: ready(10),
    vProducerSumDialog: ready(10),
    // Needs only the job and no project.
    vProducerSuccessDialog: () => game.mgrProducer.hire(PERFECT),
  },
  scenes: {
    studioType: working(0),
    studioTheme: working(1),
    studioTalent: working(2),
    studioHiring: working(3),
    studioHire: working(4),
    studioPlan: working(5),
    studioDev: working(6),
    studioTesting: working(7),
    studioTest: working(8),
    studioLaunch: working(9),
    studioOnline: working(10),
  },
} satisfies Samples;
