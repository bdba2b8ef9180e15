import { GAME_ROLE_DIF_RES_DB_ID } from '@/cfgIds';
import { drawSubject4, type Question } from '../theory/questions';
import { TheoryTest } from '../theory/TheoryTest';

/** How one behaves among others; some questions have several answers. */
export class vDrivingTest4Dialog extends TheoryTest {
  protected readonly subject = '科目四';
  protected readonly resultView = 'vDrivingTest4OverDialog';
  protected readonly portrait = GAME_ROLE_DIF_RES_DB_ID.kvAntiqueAskDialog_role;

  protected drawQuestions(count: number): Question[] {
    return drawSubject4(count);
  }
}
