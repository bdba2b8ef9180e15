import { game } from '@/zvframework/game';
import { TheoryResult } from '../theory/TheoryResult';

export class vDrivingTest4OverDialog extends TheoryResult {
  protected report(score: number): void {
    const { bSimulation, bSimple = false } = this.context;
    if (bSimulation) game.mgrDrivingTest.finishTest4Simulation(score);
    else game.mgrDrivingTest.finishTest(score, bSimple);
  }
}
