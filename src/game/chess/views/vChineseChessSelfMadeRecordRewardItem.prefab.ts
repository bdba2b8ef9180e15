/*
 * Takes the shared rung unchanged as the layout of a prize.
 */
import { rung } from './rung';

export default rung;
