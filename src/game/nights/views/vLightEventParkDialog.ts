import { ParkNight } from '../ParkNight';

/** A night in the park, in the son's life. */
export class vLightEventParkDialog extends ParkNight {}
