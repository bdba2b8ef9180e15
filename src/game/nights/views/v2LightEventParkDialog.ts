import { ParkNight } from '../ParkNight';

/** A bench in the park, for the two of them. */
export class v2LightEventParkDialog extends ParkNight {}
