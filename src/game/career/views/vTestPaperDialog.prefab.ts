/*
 * Builds the paper's window from the questions in `paper`.
 */
import { testPaper } from '@/kit/testPaper';
import { paper } from '../paper';

export default testPaper(paper);
