/*
 * Ties the delivery paper to the behaviour that job tests share.
 */
import { delivery } from '../papers';
import { JobPaper } from './JobPaper';

export class vTestPaperDeliveryDialog extends JobPaper {
  protected readonly paper = delivery;
}
