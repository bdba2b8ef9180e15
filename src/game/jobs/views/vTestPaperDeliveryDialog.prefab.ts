/*
 * Lays out the delivery test from the paper its dialog also uses.
 */
import { testPaper } from '@/kit/testPaper';
import { delivery } from '../papers';

export default testPaper(delivery);
