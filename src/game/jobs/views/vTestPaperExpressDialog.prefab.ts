/*
 * Lays out the sorting test from the paper its dialog also uses.
 */
import { testPaper } from '@/kit/testPaper';
import { sorting } from '../papers';

export default testPaper(sorting);
