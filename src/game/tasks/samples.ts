import type { Samples } from '@/play/samples';
import { prepareScene } from '@/play/samples';
import { game } from '@/zvframework/game';

/** The first day, between two steps of the main line. */
async function firstTasks(): Promise<void> {
  await prepareScene('town');
  game.mgrPlot.unlockNewTaskId(1053);
}

export default { scenes: { firstTasks } } satisfies Samples;
