/*
 * Ties the sorting paper to the behaviour that job tests share.
 */
import { sorting } from '../papers';
import { JobPaper } from './JobPaper';

export class vTestPaperExpressDialog extends JobPaper {
  protected readonly paper = sorting;
}
