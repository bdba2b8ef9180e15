/*
 * Reports the score as a simulation or a real test; `bSimple` counts as false when the context
 * omits it.
 */
import { game } from '@/zvframework/game';
import { TheoryResult } from '../theory/TheoryResult';

export class vDrivingTestOverDialog extends TheoryResult {
  protected report(score: number): void {
    const { bSimulation, bSimple = false } = this.context;
    if (bSimulation) game.mgrDrivingTest.finishSimulation(score, bSimple);
    else game.mgrDrivingTest.finishTest(score, bSimple);
  }
}
