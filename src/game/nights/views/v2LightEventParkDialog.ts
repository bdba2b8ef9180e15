import { ParkNight } from '../ParkNight';

/** A night in the park, in her life. */
export class v2LightEventParkDialog extends ParkNight {}
