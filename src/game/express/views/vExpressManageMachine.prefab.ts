/*
 * Uses the shared equipment card as it is for a machine.
 */
import { deviceCard } from './deviceCard';

export default deviceCard;
