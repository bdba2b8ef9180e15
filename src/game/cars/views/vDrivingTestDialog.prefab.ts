/*
 * Builds the theory paper under the title of subject 1.
 */
import { theoryPaper } from '../theory/theoryPaper';

export default theoryPaper('科目一考试');
