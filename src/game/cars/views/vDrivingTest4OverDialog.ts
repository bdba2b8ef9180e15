/*
 * Reports the score of subject 4. A simulation has its own finishing call and returns early, so
 * the coach congratulates only after a passed real test.
 */
import { game } from '@/zvframework/game';
import { PASS_MARK } from '../licence';
import { TheoryResult } from '../theory/TheoryResult';

export class vDrivingTest4OverDialog extends TheoryResult {
  protected report(score: number): void {
    const { bSimulation, bSimple = false } = this.context;
    if (bSimulation) {
      game.mgrDrivingTest.finishTest4Simulation(score);
      return;
    }
    game.mgrDrivingTest.finishTest(score, bSimple);
    if (score >= PASS_MARK) this.coach.say('四门都过了！证在我这儿，领了再走。', 'happy');
  }
}
