import { GAME_ROLE_DIF_RES_DB_ID } from '@/cfgIds';
import { drawSubject4, type Question } from '../theory/questions';
import { TheoryTest } from '../theory/TheoryTest';

/** The theory test of subject 4, about behaviour in traffic. Some questions have several right answers. */
export class vDrivingTest4Dialog extends TheoryTest {
  protected readonly subject = '科目四';
  protected readonly resultView = 'vDrivingTest4OverDialog';
  protected readonly portrait = GAME_ROLE_DIF_RES_DB_ID.kvAntiqueAskDialog_role;

  protected drawQuestions(count: number): Question[] {
    return drawSubject4(count);
  }
}
