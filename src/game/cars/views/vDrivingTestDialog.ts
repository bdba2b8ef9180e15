/*
 * Supplies the inherited theory test with what is particular to subject 1: title, result view,
 * portrait and questions. The number of questions comes from the caller of `drawQuestions`.
 */
import { GAME_ROLE_DIF_RES_DB_ID } from '@/cfgIds';
import { drawSubject1, type Question } from '../theory/questions';
import { TheoryTest } from '../theory/TheoryTest';

/** The theory test of subject 1, about signs and rules. */
export class vDrivingTestDialog extends TheoryTest {
  protected readonly subject = '科目一';
  protected readonly resultView = 'vDrivingTestOverDialog';
  protected readonly portrait = GAME_ROLE_DIF_RES_DB_ID.kvDrivingTestDialog_header;

  protected drawQuestions(count: number): Question[] {
    return drawSubject1(count);
  }
}
